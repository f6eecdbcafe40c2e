// Runs on the audio thread: turns the microphone's sound into PCM chunks of 16 kHz, mono, signed 16 bit,
// little-endian. The page starts it, asks for boundaries between utterances and flushes it at the end.

const OUTPUT_RATE = 16000
const BYTES_PER_SAMPLE = 2

class VoiceInputPCMProcessor extends AudioWorkletProcessor {
  constructor({ processorOptions } = {}) {
    super()
    const samples = Math.floor(processorOptions?.chunkSamples || 6400)
    this.chunkBytes = Math.min(16000, Math.max(1, samples)) * BYTES_PER_SAMPLE
    this.startChunk()
    this.resetResampler()
    this.enabled = false
    this.port.onmessage = ({ data }) => this.obey(data)
  }

  startChunk() {
    this.chunk = new DataView(new ArrayBuffer(this.chunkBytes))
    this.position = 0
  }

  resetResampler() {
    this.phase = 0
    this.sum = 0
    this.count = 0
  }

  obey({ type, id }) {
    if (type === 'start') {
      this.enabled = true
    } else if (type === 'boundary') {
      this.postTail()
      this.port.postMessage({ type, id })
    } else if (type === 'flush') {
      this.enabled = false
      if (this.count > 0) this.write(this.sum / this.count)
      this.postTail()
      this.resetResampler()
      this.port.postMessage({ type: 'flushed' })
    }
  }

  /** Each output sample is the mean of the input samples since the one before. */
  process([input]) {
    const samples = input?.[0]
    if (!this.enabled || !samples) return true
    for (const sample of samples) {
      this.sum += sample
      this.count++
      this.phase += OUTPUT_RATE
      if (this.phase >= sampleRate) {
        this.phase -= sampleRate
        this.write(this.sum / this.count)
        this.sum = 0
        this.count = 0
      }
    }
    return true
  }

  write(value) {
    const level = Math.min(1, Math.max(-1, value))
    this.chunk.setInt16(this.position, level * (level < 0 ? 32768 : 32767), true)
    this.position += BYTES_PER_SAMPLE
    if (this.position < this.chunkBytes) return
    this.post(this.chunk.buffer)
    this.startChunk()
  }

  postTail() {
    if (this.position > 0) this.post(this.chunk.buffer.slice(0, this.position))
    this.position = 0
  }

  /** The buffer belongs to the page from now on. */
  post(data) {
    this.port.postMessage({ type: 'pcm', data }, [data])
  }
}

registerProcessor('voice-input-pcm', VoiceInputPCMProcessor)

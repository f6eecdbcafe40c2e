// Makes the sample sound, a minute of calm breathing: `npx tsx sample-service/media/breathe` with ffmpeg on the
// path. Run it by hand after a change, listen to what came out, and check it in. `breathe.vtt` says what to do.
import { spawnSync } from 'node:child_process'
import { fileURLToPath } from 'node:url'

const SECONDS = 60
const BREATH = 12

// A chord grows for four seconds, stays for two and fades for six.
const CHORD = [130.8, 196, 261.6, 329.6].map((hertz, i) => `sin(2*PI*${hertz}*t)/${i + 1}`).join('+')
const VOLUME = 'if(lt(ld(0),4),ld(0)/4,if(lt(ld(0),6),1,(12-ld(0))/6))'
// A soft bell begins each breath.
const BELL = '0.1*exp(-1.5*ld(0))*min(1,60*ld(0))*sin(2*PI*523.2*t)'
const SOUND = `st(0,mod(t+${BREATH / 2},${BREATH}));0.02*(${CHORD})+0.13*pow(${VOLUME},2)*(${CHORD})+${BELL}`

const { status } = spawnSync(
  'ffmpeg',
  [
    ['-y', '-loglevel', 'error'],
    ['-f', 'lavfi', '-i', `aevalsrc='${SOUND}':s=24000:d=${SECONDS}`],
    ['-af', `afade=in:d=2,afade=out:st=${SECONDS - 4}:d=4`],
    ['-c:a', 'aac', '-b:a', '24k', '-ac', '1', '-movflags', '+faststart', 'breathe.m4a'],
  ].flat(),
  { cwd: fileURLToPath(new URL('.', import.meta.url)), stdio: 'inherit' },
)
process.exitCode = status ?? 1

// Stands in for the player library's DASH parser, a sixth of its weight: the service streams HLS only.
const refuse = (): never => {
  throw new Error('DASH streams are not supported')
}

export {
  refuse as addSidxSegmentsToPlaylist,
  refuse as generateSidxKey,
  refuse as parse,
  refuse as parseUTCTiming,
}

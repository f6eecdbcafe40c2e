// One program for the three layers of a portrait: 0 the body, 1 the head, 2 the eyelids. Body and head are
// cut from the same picture along a soft seam.

export const VERTEX_SHADER = `
precision highp float;

attribute vec3 a_position;
attribute vec2 a_uv;
uniform float u_layer, u_pitch, u_body, u_neck, u_smile, u_brow, u_split;
uniform vec2 u_pivot;
uniform vec3 u_mouth;
uniform vec4 u_eyes;
varying vec2 v_uv;

float bell(vec2 centre, vec2 radii) {
  vec2 d = (a_position.xy - centre) / radii;
  return exp(-dot(d, d));
}

vec2 breathe(vec2 p) {
  float anchor = 1.0 - smoothstep(u_split + 2.0, u_split + 94.0, p.y);
  float side = (p.x - 160.0) / 95.0;
  return vec2(p.x, p.y - u_body * anchor * (0.72 + 0.28 * exp(-side * side)));
}

vec2 express(vec2 p) {
  vec2 browRadii = vec2(18.0, 7.0), cornerRadii = vec2(11.0, 8.0), cheekRadii = vec2(19.0, 13.0);
  float brows = bell(u_eyes.xy - vec2(0.0, 19.0), browRadii) + bell(u_eyes.zw - vec2(0.0, 19.0), browRadii);
  float left = bell(u_mouth.xy - vec2(u_mouth.z, 0.0), cornerRadii);
  float right = bell(u_mouth.xy + vec2(u_mouth.z, 0.0), cornerRadii);
  float cheeks = bell(u_mouth.xy + vec2(-28.0, -18.0), cheekRadii) + bell(u_mouth.xy + vec2(28.0, -18.0), cheekRadii);
  p.x += 0.8 * u_smile * (right - left);
  p.y -= 0.85 * u_brow * brows + u_smile * (2.35 * (left + right) + 0.6 * cheeks);
  return p;
}

vec2 nod(vec2 p, float depth) {
  return vec2(p.x, u_pivot.y + (p.y - u_pivot.y) * cos(u_pitch) + depth * sin(u_pitch) + u_neck);
}

void main() {
  vec2 p = a_position.xy;
  if (u_layer < 0.5) p = breathe(p);
  else p = nod(express(p), a_position.z);
  gl_Position = vec4(p.x / 160.0 - 1.0, 1.0 - p.y / 180.0, 0.0, 1.0);
  v_uv = a_uv;
}
`

/**
 * Colours one layer at a time. For body and head `v_uv` is the place in the picture before any
 * movement, so the seam and the eyes stay fixed to the picture while the mesh moves. For the lids
 * it spans a single stage: stage 8 is column 1 of row 1, and a `u_eyeFrame` of 1.2 mixes a fifth
 * of stage 2 into stage 1. Fades scale the whole colour, alpha included, which suits premultiplied
 * textures. The 7, 3 and 20 follow from the lid constants in rig.ts, and the seam and eye numbers
 * match raster.ts, so change them together.
 */
export const FRAGMENT_SHADER = `
precision highp float;

uniform sampler2D u_skin, u_lids;
uniform float u_layer, u_split, u_eyeFrame, u_eyeClosure;
uniform vec2 u_gaze;
uniform vec4 u_eyes;
varying vec2 v_uv;

vec4 lid(float frame) {
  return texture2D(u_lids, (vec2(mod(frame, 7.0), floor(frame / 7.0)) + v_uv) / vec2(7.0, 3.0));
}

/* Around an eye the picture itself shifts: the eye looks aside, the lids stay. */
vec4 head(vec2 p) {
  vec2 radii = vec2(18.0, 14.0);
  float distance = min(length((p - u_eyes.xy) / radii), length((p - u_eyes.zw) / radii));
  float weight = 1.0 - smoothstep(0.7, 1.0, distance);
  vec4 colour = texture2D(u_skin, v_uv - u_gaze * weight / vec2(320.0, 360.0));
  return colour * (1.0 - smoothstep(u_split + 4.0, u_split + 26.0, p.y));
}

void main() {
  vec2 p = v_uv * vec2(320.0, 360.0);
  if (u_layer > 1.5) {
    float frame = floor(u_eyeFrame);
    vec4 colour = mix(lid(frame), lid(min(20.0, frame + 1.0)), u_eyeFrame - frame);
    gl_FragColor = colour * smoothstep(0.0, 0.12, u_eyeClosure);
  } else if (u_layer > 0.5) {
    gl_FragColor = head(p);
  } else {
    gl_FragColor = texture2D(u_skin, v_uv) * smoothstep(u_split - 6.0, u_split + 2.0, p.y);
  }
}
`

// Places are in the world; the colour is multiplied with its alpha already.
uniform vec4 vs_uniforms_vec4[4];
uniform vec4 posFixup;

attribute vec4 place;
attribute vec4 color;
attribute vec4 pixel;

varying vec4 tint;
varying vec4 at;

void main()
{
    vec4 p = vec4(place.xyz, 1.0);
    vec4 seen = vec4(dot(p, vs_uniforms_vec4[0]), dot(p, vs_uniforms_vec4[1]), dot(p, vs_uniforms_vec4[2]), dot(p, vs_uniforms_vec4[3]));
    tint = color;
    at = pixel;
    seen.y *= posFixup.y;
    seen.xy += posFixup.zw * seen.w;
    seen.z = seen.z * 2.0 - seen.w;
    gl_Position = seen;
}

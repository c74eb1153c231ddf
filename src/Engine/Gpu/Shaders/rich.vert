// As flat.vert, with what grey, flash, dissolve, outline and shaped masks need.
uniform vec4 vs_uniforms_vec4[4];
uniform vec4 posFixup;

attribute vec4 place;
attribute vec4 color;
attribute vec4 pixel;
attribute vec4 flash;
attribute vec4 outline;
attribute vec4 bounds;
attribute vec4 strength;
attribute vec4 cut;

varying vec4 tint;
varying vec4 at;
varying vec4 cover;
varying vec4 line;
varying vec4 edges;
varying vec4 amount;

void main()
{
    vec4 p = vec4(place.xyz, 1.0);
    vec4 seen = vec4(dot(p, vs_uniforms_vec4[0]), dot(p, vs_uniforms_vec4[1]), dot(p, vs_uniforms_vec4[2]), dot(p, vs_uniforms_vec4[3]));
    tint = color;
    at = vec4(pixel.xy, cut.xy);
    cover = flash;
    line = outline;
    edges = bounds;
    amount = strength;
    seen.y *= posFixup.y;
    seen.xy += posFixup.zw * seen.w;
    seen.z = seen.z * 2.0 - seen.w;
    gl_Position = seen;
}

// Lights the corners; fog grows with the distance along the view.
uniform vec4 vs_uniforms_vec4[11];
uniform vec4 posFixup;

#define camera vs_uniforms_vec4
#define across vs_uniforms_vec4[4]
#define up vs_uniforms_vec4[5]
#define along vs_uniforms_vec4[6]
#define depth vs_uniforms_vec4[7]
#define sunDirection vs_uniforms_vec4[8]
#define sunColor vs_uniforms_vec4[9]
#define shadeColor vs_uniforms_vec4[10]

attribute vec4 place;
attribute vec4 normal;
attribute vec4 pixel;
attribute vec4 color;

varying vec4 tint;
varying vec4 at;

void main()
{
    vec4 local = vec4(place.xyz, 1.0);
    vec4 p = vec4(dot(local, across), dot(local, up), dot(local, along), 1.0);
    vec3 facing = normalize(vec3(dot(normal.xyz, across.xyz), dot(normal.xyz, up.xyz), dot(normal.xyz, along.xyz)));
    vec3 light = shadeColor.rgb + sunColor.rgb * max(0.0, -dot(facing, sunDirection.xyz));
    vec4 seen = vec4(dot(p, camera[0]), dot(p, camera[1]), dot(p, camera[2]), dot(p, camera[3]));
    tint = vec4(color.rgb * light, color.a);
    at = vec4(pixel.xy, dot(p, depth), 0.0);
    seen.y *= posFixup.y;
    seen.xy += posFixup.zw * seen.w;
    seen.z = seen.z * 2.0 - seen.w;
    gl_Position = seen;
}

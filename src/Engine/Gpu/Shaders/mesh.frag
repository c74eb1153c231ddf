uniform vec4 ps_uniforms_vec4[4];
uniform sampler2D picture;

#define paint ps_uniforms_vec4[0]
#define fog ps_uniforms_vec4[1]
#define fogStart ps_uniforms_vec4[2].x
#define depthScale ps_uniforms_vec4[2].y
#define greyness ps_uniforms_vec4[2].z
#define cover ps_uniforms_vec4[3]

varying vec4 tint;
varying vec4 at;

void main()
{
    // The texture's colours are multiplied with their alpha.
    vec4 color = texture2D(picture, at.xy) * vec4(tint.rgb, 1.0) * tint.a;
    color = vec4(color.rgb * paint.rgb, color.a) * paint.a;
    float thick = fog.a * max(0.0, at.z - fogStart);
    color.rgb = mix(fog.rgb * color.a, color.rgb, exp(-thick * thick));
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), greyness);
    gl_FragColor = vec4(mix(color.rgb, cover.rgb * color.a, cover.a), color.a);
    if (depthScale > 0.0)
        gl_FragColor = vec4(vec3(at.z * depthScale), 1.0);
}

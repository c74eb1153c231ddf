uniform vec4 ps_uniforms_vec4[3];
uniform sampler2D picture;

#define paint ps_uniforms_vec4[0]
#define fog ps_uniforms_vec4[1]
#define fogStart ps_uniforms_vec4[2].x
#define depthScale ps_uniforms_vec4[2].y

varying vec4 tint;
varying vec4 at;

void main()
{
    // The texture's colours are multiplied with their alpha.
    vec4 color = texture2D(picture, at.xy) * vec4(tint.rgb, 1.0) * tint.a;
    color = vec4(color.rgb * paint.rgb, color.a) * paint.a;
    float thick = fog.a * max(0.0, at.z - fogStart);
    gl_FragColor = vec4(mix(fog.rgb * color.a, color.rgb, exp(-thick * thick)), color.a);
    if (depthScale > 0.0)
        gl_FragColor = vec4(vec3(at.z * depthScale), 1.0);
}

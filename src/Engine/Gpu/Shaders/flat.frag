uniform sampler2D picture;

varying vec4 tint;
varying vec4 at;

void main()
{
    gl_FragColor = texture2D(picture, at.xy) * tint;
}

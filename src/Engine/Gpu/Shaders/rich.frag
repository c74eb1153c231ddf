// OUTLINE and DISSOLVE are only defined where they are used: without a GPU, what is skipped costs its time all the same.
uniform sampler2D picture;
uniform sampler2D mask;

varying vec4 tint;
varying vec4 at;
varying vec4 cover;
varying vec4 line;
varying vec4 edges;
varying vec4 amount;

// A picture may share its texture with others: beyond its edges there is nothing.
vec4 look(vec2 place)
{
    vec2 inside = step(edges.xy, place) * step(place, edges.zw);
    return texture2D(picture, place) * inside.x * inside.y;
}

#ifdef DISSOLVE
float spot(vec2 cell)
{
    return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
}

float spots(vec2 place)
{
    vec2 cell = floor(place);
    vec2 part = fract(place);
    part = part * part * (3.0 - 2.0 * part);
    return mix(
        mix(spot(cell), spot(cell + vec2(1.0, 0.0)), part.x),
        mix(spot(cell + vec2(0.0, 1.0)), spot(cell + vec2(1.0, 1.0)), part.x),
        part.y);
}
#endif

void main()
{
    vec4 color = look(at.xy);

#ifdef OUTLINE
    vec2 width = amount.zw;
    vec2 slant = width * 0.7071;
    float near = max(
        max(max(look(at.xy + vec2(width.x, 0.0)).a, look(at.xy - vec2(width.x, 0.0)).a),
            max(look(at.xy + vec2(0.0, width.y)).a, look(at.xy - vec2(0.0, width.y)).a)),
        max(max(look(at.xy + slant).a, look(at.xy - slant).a),
            max(look(at.xy + vec2(slant.x, -slant.y)).a, look(at.xy + vec2(-slant.x, slant.y)).a)));
    color += vec4(line.rgb, 1.0) * line.a * near * (1.0 - color.a);
#endif

    float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    color.rgb = mix(color.rgb, vec3(grey), amount.x);
    // The cover's colour is multiplied with the graphic's alpha already: the tint of what glows has none.
    color = vec4(mix(color.rgb * tint.rgb, cover.rgb * color.a, cover.a), color.a * tint.a);

#ifdef DISSOLVE
    vec2 place = (at.xy - edges.xy) / (edges.zw - edges.xy);
    float left = spots(place * 9.0) * 0.7 + spots(place * 23.0) * 0.3;
    color *= smoothstep(amount.y * 1.1 - 0.1, amount.y * 1.1, left);
#endif

    gl_FragColor = color * texture2D(mask, at.zw).a;
}

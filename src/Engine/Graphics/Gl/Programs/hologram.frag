// Foil over the art: bands of three tints that wander with time and with the picture's place in the window, and fine glitter.
uniform vec4 firstTint = vec4(1.0, 0.45, 0.75, 1.0);
uniform vec4 secondTint = vec4(0.4, 0.85, 1.0, 1.0);
uniform vec4 thirdTint = vec4(0.85, 1.0, 0.45, 1.0);
uniform float strength = 0.6;

// Laid out like the picture; the foil shows where it is white, and everywhere without it.
uniform sampler2D mask;
uniform float bandWidth = 220.0;
uniform float speed = 0.15;

// How much the foil also shines on what lies behind the clear parts, up to the picture's rounded corners.
// The bands keep to the edges there: in the middle, where the face is, only the glitter shows.
uniform float shineThrough = 0.0;
uniform float corner = 0.0;

// How much the bands keep to the edges on the picture itself, where the art is a part of it.
uniform float sparesMiddle = 0.0;

float grain(vec2 cell)
{
    return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
}

float inside()
{
    vec2 size = vec2(textureSize(picture, 0));
    vec2 beyond = abs(uv * size - size * 0.5) - size * 0.5 + corner;
    return clamp(corner + 0.5 - length(max(beyond, 0.0)), 0.0, 1.0);
}

vec4 look()
{
    vec4 art = texture(picture, uv) * tint;
    vec2 pixel = uv * vec2(textureSize(picture, 0));
    float way = (pixel.x + pixel.y * 0.7) / bandWidth + (gl_FragCoord.x - gl_FragCoord.y) * 0.0015 - time * speed;

    float outward = smoothstep(0.24, 0.56, length((uv - vec2(0.5, 0.45)) * vec2(1.0, 0.9)));
    float amount = strength * texture(mask, uv).r * mix(1.0, outward, sparesMiddle);

    vec3 near = max(vec3(0.0), 1.0 - abs(fract(way + vec3(0.0, 0.3333, 0.6667)) - 0.5) * 3.0);
    vec3 foil = near.x * firstTint.rgb + near.y * secondTint.rgb + near.z * thirdTint.rgb;
    float sheen = 0.35 + 0.65 * pow(0.5 + 0.5 * sin(way * 10.7), 2.0);

    // The grains are as fine as the picture, but never finer than the pixels of the window, and fewer shine where they are coarse.
    float coarse = max(1.0, fwidth(pixel.x) * 0.5);
    float glitter = pow(0.5 + 0.5 * sin(grain(floor(pixel / (2.0 * coarse))) * 6.2832 + way * 20.0), 40.0 * coarse) * sheen * 0.5 / coarse;

    // Half of the foil colours the art, half shines over it.
    vec3 colored = art.rgb * mix(vec3(1.0), foil * 1.4, amount * 0.5);
    vec3 light = clamp(foil * sheen * 0.6 + glitter, 0.0, 1.0) * amount;
    vec3 behind = mix(vec3(glitter * amount), light, 0.08 + 0.92 * outward) * ((tint.a - art.a) * shineThrough * inside());
    return vec4(colored + light * (art.a - colored) + behind, art.a);
}

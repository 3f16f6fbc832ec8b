// The line runs outside the shape, so the picture needs an empty edge of that width (in its pixels).
uniform vec4 lineColor = vec4(0.0, 0.0, 0.0, 1.0);
uniform float lineWidth = 3.0;

vec4 look()
{
    vec4 color = texture(picture, uv);
    vec2 reach = lineWidth / vec2(textureSize(picture, 0));
    float near = color.a;
    for (int i = 0; i < 16; i++)
    {
        float angle = float(i) * 0.3926991;
        near = max(near, texture(picture, uv + reach * vec2(cos(angle), sin(angle))).a);
    }

    float line = near * lineColor.a * tint.a;
    color *= tint;
    return color + vec4(lineColor.rgb, 1.0) * line * (1.0 - color.a);
}

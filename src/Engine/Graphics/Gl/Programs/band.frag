// A plain band whose long edges are a pixel soft.
vec4 look()
{
    return tint * clamp((0.5 - abs(uv.y - 0.5)) / fwidth(uv.y), 0.0, 1.0);
}

// A soft round light; needs no picture.
vec4 look()
{
    float edge = max(0.0, 1.0 - length(uv * 2.0 - 1.0));
    return vec4(tint.rgb * edge * edge, 0.0);
}

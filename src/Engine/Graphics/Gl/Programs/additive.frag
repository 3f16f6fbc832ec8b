vec4 look()
{
    // No alpha: nothing of what lies behind is taken away.
    return vec4((texture(picture, uv) * tint).rgb, 0.0);
}

vec4 look()
{
    return texture(picture, uv) * tint;
}

uniform float _SpriteFade = 1.0;

vec4 look()
{
    return texture(picture, uv) * tint * clamp(_SpriteFade, 0.0, 1.0);
}

// In whole pictures, y up; speed is a second's way.
uniform vec2 offset = vec2(0.0);
uniform vec2 speed = vec2(0.0);

vec4 look()
{
    vec2 way = offset + speed * time;
    vec2 at = uv + vec2(way.x, -way.y);
    return textureGrad(picture, fract(at), dFdx(uv), dFdy(uv)) * tint;
}

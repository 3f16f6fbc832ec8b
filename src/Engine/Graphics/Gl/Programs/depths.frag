// The direction that a thing faces, and its distance.
in vec3 place;

vec4 look()
{
    vec3 facing = normalize(cross(dFdy(place), dFdx(place)));
    if (texture(picture, uv).a * tint.a < 0.5)
        discard;
    return vec4(facing, 1.0 / gl_FragCoord.w);
}

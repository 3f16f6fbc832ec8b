// Degrees around the colour wheel.
uniform float _ColorHSV_Hue_1 = 0.0;

vec4 look()
{
    vec4 color = texture(picture, uv) * tint;
    float angle = radians(_ColorHSV_Hue_1);
    vec3 axis = vec3(0.57735);
    vec3 turned = color.rgb * cos(angle) + cross(axis, color.rgb) * sin(angle) + axis * dot(axis, color.rgb) * (1.0 - cos(angle));
    return vec4(clamp(turned, 0.0, color.a), color.a);
}

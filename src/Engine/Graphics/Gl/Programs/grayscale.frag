uniform float amount = 1.0;
uniform float brightness = 1.0;

vec4 look()
{
    vec4 color = texture(picture, uv) * tint;
    float gray = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    return vec4(mix(color.rgb, vec3(gray), amount) * brightness, color.a);
}

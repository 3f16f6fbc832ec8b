// Far things fade into a colour. The depths are those of the camera whose picture this is.
uniform sampler2D depths;
uniform vec4 color = vec4(1.0);
uniform float begin = 10.0;
uniform float end = 50.0;

vec4 look()
{
    float share = color.a * smoothstep(begin, end, texture(depths, uv).a);
    return vec4(mix(texture(picture, uv).rgb, color.rgb, share), 1.0);
}

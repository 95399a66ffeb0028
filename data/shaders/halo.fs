// A soft light around something far away. uv.x runs across (-1 to 1), uv.y along (0 to 1).
in vec2 uv; in vec4 haze;
uniform vec3 lightColor; uniform vec3 dangerColor; uniform float halo;
out vec4 color;
void main() {
    float inside = max(1.0 - length(vec2(uv.x, uv.y * 2.0 - 1.0)), 0.0), power = inside * inside * halo * (1.0 - haze.a);
#ifdef DANGER
    vec3 light = dangerColor;
#else
    vec3 light = lightColor;
#endif
    color = vec4(light * light * power, power);
}

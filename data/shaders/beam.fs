// Laser beams, columns of light, halos: added to the picture. uv.x runs across (-1 to 1), uv.y along.
in vec2 uv; in vec4 haze;
uniform vec3 lightColor; uniform vec3 dangerColor; uniform float time; uniform float core; uniform float halo; uniform float fade;
out vec4 color;
void main() {
#ifdef DANGER
    vec3 light = dangerColor * dangerColor;
#else
    vec3 light = lightColor * lightColor;
#endif
    float x = abs(uv.x), middle = core > 0.0 ? 1.0 - smoothstep(core * 0.6, core, x) : 0.0;
    float around = (1.0 - x) * (1.0 - x) * halo * (0.85 + 0.15 * sin(uv.y * 3.0 - time * 40.0));
    float along = 1.0 - fade * clamp(uv.y, 0.0, 1.0);
    color = vec4((light * (around + middle) + vec3(middle)) * along, (middle + around * 0.6) * along) * (1.0 - haze.a);
}

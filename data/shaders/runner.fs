// A runner in black lacquer. Along the lines of light in his suit edge.x says how far the line is, in metres.
in vec3 normal; in vec3 toEye; in vec2 matter; in vec4 edge; in vec4 paint; in vec4 haze;
#include "film.glsl"
uniform samplerCube softSky;
uniform vec3 sunDir; uniform vec3 sunColor; uniform vec3 skyLight; uniform vec3 GeneralAmbientLight;
uniform vec3 suitColor; uniform vec3 _GlowColor;
out vec4 color;
void main() {
    vec3 n = normalize(normal), v = normalize(toEye);
    float graze = 1.0 - max(dot(n, v), 0.1), gloss = paint.a, away = length(toEye);
    vec3 base = suitColor * suitColor, light = _GlowColor * _GlowColor;
    vec3 mirror = textureLod(softSky, reflect(-v, n), 0.0).rgb; mirror *= mirror;
    float key = max(dot(n, sunDir) * 0.8 + 0.2, 0.0), shine = pow(max(dot(reflect(-v, n), sunDir), 0.0), 40.0);
    vec3 lit = base * (sunColor * key + skyLight * GeneralAmbientLight);
    lit += (0.035 + 0.4 * graze * graze * graze) * (mirror + sunColor * shine * 2.0) * gloss;
    float rim = graze * graze * graze * graze;
    lit += light * rim * 0.35;                                         // his light lies on his outline, before any sky
    float on = 0.0;
    if (matter.x > 1.5) {
        float line = abs(edge.x), soft = fwidth(edge.x), wide = 0.009 + soft * 0.7;
        on = (1.0 - smoothstep(wide - soft * 0.6, wide + soft * 0.6, line)) * smoothstep(0.0, 0.5, edge.y);
    }
    vec3 seen = mix(film(lit), _GlowColor, on);                        // exactly his colour, so that nobody takes him for another
    color = vec4(mix(seen, haze.rgb, haze.a * (1.0 - 0.6 * on)), clamp(on * 0.8 + rim * 0.15, 0.0, 1.0) * (1.0 - haze.a * 0.6));
}

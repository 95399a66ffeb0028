in vec3 normal; in vec3 toEye; in vec2 matter; in vec4 edge; in vec4 paint; in vec4 haze;
#include "film.glsl"
uniform samplerCube softSky;
uniform vec3 sunDir; uniform vec3 sunColor; uniform vec3 skyLight; uniform vec3 GeneralAmbientLight;
uniform vec3 _GlowColor; uniform vec3 dangerColor;
out vec4 color;
void main() {
    vec3 n = normalize(normal), v = normalize(toEye);
    float graze = 1.0 - max(dot(n, v), 0.1), gloss = paint.a, metal = matter.y;
    vec3 base = paint.rgb * paint.rgb;
    vec3 mirror = textureLod(softSky, reflect(-v, n), 0.0).rgb; mirror *= mirror;
    float key = max(dot(n, sunDir) * 0.8 + 0.2, 0.0);
    float shine = pow(max(dot(reflect(-v, n), sunDir), 0.0), 4.0 + 60.0 * gloss) * gloss;
    vec3 diffuse = sunColor * key + skyLight * GeneralAmbientLight * (0.75 + 0.45 * n.y) + vec3(0.16) * (1.0 - graze);   // last: a little light from the player
    vec3 lit = base * diffuse * (1.0 - 0.8 * metal);
    lit += mix(vec3(0.05 + 0.5 * graze * graze * graze), base * 1.5, metal) * (mirror * 1.4 + sunColor * shine * 2.0) * (0.25 + gloss);
    lit += sunColor * graze * graze * graze * 0.35;
    float e = min(min(edge.x, edge.y), min(edge.z, edge.w));
#ifdef CUT
    if (e < 0.0) discard;                                              // where another piece goes on
#endif
    lit += (base + 0.04) * diffuse * (1.0 - smoothstep(0.0, fwidth(e) * 1.3 + 0.0004, e)) * 0.45 * gloss;     // worn, bright edges
    float power = min(matter.x, 1.0);                                  // matter.x: 0 to 1 own light, 2 the stage's, 3 danger
    lit += (matter.x > 2.5 ? dangerColor * dangerColor * 2.5 + 0.1 : matter.x > 1.5 ? _GlowColor * _GlowColor * 1.7 + 0.02 : base * 3.0) * power;
    color = vec4(mix(film(lit), haze.rgb, haze.a), clamp(power, 0.0, 1.0) * (1.0 - haze.a));
}

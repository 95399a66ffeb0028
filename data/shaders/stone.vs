// Raw stone: rocks, pillars, what stands on the horizon. Its faces are flat, so the light at their corners is enough.
in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord; in vec4 vertexColor;
#include "place.glsl"
#include "haze.glsl"
#include "film.glsl"
uniform vec3 sunDir; uniform vec3 sunColor; uniform vec3 skyLight; uniform vec3 GeneralAmbientLight;
out vec4 shown;
void main() {
    vec3 away = placed(vec4(vertexPosition, 1.0)), n = normalize(placed(vec4(vertexNormal, 0.0)));
    vec4 haze = hazeAt(away, away.y + eye.y);
    float graze = 1.0 - max(dot(n, -normalize(away)), 0.1), rim = graze * graze * graze, power = min(vertexTexCoord.x, 1.0);
    haze.a *= 1.0 - 0.55 * power;                                      // light comes farther than what it shines on
    vec3 base = vertexColor.rgb * vertexColor.rgb;
    vec3 lit = base * (sunColor * max(dot(n, sunDir) * 0.8 + 0.2, 0.0) + skyLight * GeneralAmbientLight * (0.75 + 0.45 * n.y) + vec3(0.16) * (1.0 - graze) + 3.0 * power);
    lit += (0.02 + 0.17 * rim) * haze.rgb * haze.rgb + sunColor * rim * 0.35;      // dull stone shows no more of the sky than what lies behind it
    shown = vec4(mix(film(lit), haze.rgb, haze.a), power * (1.0 - haze.a));
    gl_Position = toPicture * vec4(away, 1.0);
}

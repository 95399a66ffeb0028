// A finish: a ground, a pattern of lines on it, and light that drifts through the lines. matter.y: 0 to 1 own metal, 2 dressed in the
// finish, 3 its fittings. matter.x: 0 to 1 own light, 2 the finish's. RICH ones shimmer or sparkle, which costs much.
in vec3 normal; in vec3 toEye; in vec2 matter; in vec4 edge; in vec4 paint; in vec4 haze; in vec3 spot; in vec2 slip; in vec4 light;
#include "film.glsl"
uniform samplerCube softSky;
uniform vec3 sunDir; uniform vec3 sunColor; uniform vec3 skyLight; uniform vec3 GeneralAmbientLight; uniform float time;
uniform sampler2D patternMap;     // r distance to the line, g drifting light, b tone, a a number for each piece
uniform float tiles;              // of the pattern in a metre
uniform vec3 groundColor; uniform vec3 secondColor; uniform vec3 lineColor; uniform vec3 trimColor;
uniform vec4 second;              // where the second colour shows: with the tone, along the item, at its edges, piece by piece
uniform vec4 body;                // gloss, metal, slope of the pieces, depth under glass in metres
uniform vec4 line;                // width, metal, light, light that soaks out beside it
uniform vec4 sheen;               // colours of a soap film: by the view, by the piece; light at flat angles; sparkle
uniform float shining;            // all light of the item
uniform float plain;              // how much of a bare hand is still skin, and of a grip still cord
uniform float _AnimatedTexBrightness; uniform float _ScrollXSpeed; uniform float _ScrollYSpeed; uniform vec2 _AnimatedTex;
out vec4 color;
vec3 rainbow(float at) { return 0.5 + 0.5 * cos(6.2832 * (at + vec3(0.0, 0.33, 0.67))); }
void main() {
    vec3 n = normalize(normal), v = normalize(toEye);
    float gloss = paint.a, metal = min(matter.y, 1.0), power = 0.0, glint = 0.0, facing = max(dot(n, v), 0.0);
    float e = min(min(edge.x, edge.y), min(edge.z, edge.w));
#ifdef CUT
    if (e < 0.0) discard;                                              // where another piece goes on
#endif
    vec3 base = paint.rgb * paint.rgb, own = light.rgb;
    if (matter.y > 2.5) { base = trimColor * trimColor * paint.r * 1.6; metal = 0.85; }
    else if (matter.y > 1.5) {
        vec2 at = (spot.xy - slip * body.w) * tiles;
        vec4 p = texture(patternMap, at);
        vec3 way = fract(p.a * vec3(7.13, 13.7, 29.3)) - 0.5;
        n = normalize(n + way * body.z);
        facing = max(dot(n, v), 0.0);
        float rim = 1.0 / (1.0 + max(e, 0.0) * 900.0);
        float share = clamp(dot(second, vec4(p.b, spot.z, rim, p.a)), 0.0, 1.0);
        base = mix(groundColor, secondColor, share); base *= base;
#ifdef RICH
        vec3 film_ = rainbow(facing * 1.1 + p.b * 0.35 + spot.z);
        base = mix(base, film_ * film_ * 0.8, sheen.x * (1.0 - 0.6 * facing));
        base = mix(base, pow(rainbow(p.a * 3.0), vec3(2.0)) * 0.6, sheen.y);
#endif
        float soft = fwidth(p.r) + 0.01, width = line.x;
        float on = width <= 0.0 ? 0.0 : (1.0 - smoothstep(width - soft, width + soft, p.r)) * width / (width + soft * 0.5);
        base = mix(base, lineColor * lineColor, on);
        base = mix(base, vec3(0.62, 0.68, 0.78), paint.r * 0.5);       // a ground edge shows the steel
        float skin = paint.g * plain * (1.0 - on * 0.9);               // lines stay, as ink does
        vec3 tint = base / (max(max(base.r, base.g), base.b) + 0.01);
        base = mix(base * (1.0 - 0.4 * paint.g * paint.b), paint.b > 0.5 ? vec3(0.022, 0.018, 0.027) : vec3(0.21, 0.18, 0.185) * mix(vec3(1.0), tint, 0.6), skin);
        gloss = mix(mix(body.x, 0.95, max(on * line.y, paint.r * 0.6)) * paint.a, 0.43 - 0.2 * paint.b, skin);
        metal = mix(body.y, 0.9, max(on * line.y, paint.r * 0.7)) * (1.0 - max(skin, paint.b));
#ifdef CHEAP
        const float flow = 0.5;
#else
        float flow = texture(patternMap, at * 0.31 * _AnimatedTex + vec2(_ScrollXSpeed, _ScrollYSpeed) * time * 0.045).g;
#endif
        float soak = (1.0 - p.r) * (1.0 - p.r);
        power = (on * line.z + soak * line.w) * mix(0.65, 0.15 + 1.7 * flow, min(_AnimatedTexBrightness, 1.0));
        float flat_ = 1.0 - facing;
        power *= 1.0 - skin;
        power += sheen.z * flat_ * flat_ * (0.5 + 0.8 * flow * _AnimatedTexBrightness) + light.a * 0.45 * flow * flow;
#ifdef RICH
        glint = sheen.w * pow(max(dot(normalize(way + 0.001), v) * 1.4 - 0.35, 0.0), 6.0);
        own = mix(own, rainbow(p.a * 3.0 + facing), max(sheen.y, sheen.x * 0.5) * (1.0 - light.a));
#endif
    }
    vec3 r = reflect(-v, n);
    float graze = 1.0 - max(facing, 0.1);
    vec3 mirror = textureLod(softSky, r, 0.0).rgb; mirror *= mirror;
    float key = max(dot(n, sunDir) * 0.8 + 0.2, 0.0);
    float spark = pow(max(dot(r, sunDir), 0.0), 4.0 + 60.0 * gloss) * gloss;
    vec3 diffuse = sunColor * key + skyLight * GeneralAmbientLight * (0.75 + 0.45 * n.y) + vec3(0.16) * (1.0 - graze);   // last: a little light from the player
    vec3 lit = base * diffuse * (1.0 - 0.8 * metal);
    lit += mix(vec3(0.05 + 0.5 * graze * graze * graze), base * 1.5, metal) * (mirror * 1.4 + sunColor * spark * 2.0 + glint) * (0.25 + gloss);
    lit += sunColor * graze * graze * graze * 0.3;
    lit += (base + 0.04) * diffuse * (1.0 - smoothstep(0.0, fwidth(e) * 1.3 + 0.0004, e)) * 0.45 * gloss;     // worn, bright edges
    if (matter.x > 0.0) { power = matter.x > 1.5 ? 1.0 : matter.x; if (matter.x < 1.5) own = base * 3.0; }
    power *= shining;
    lit += own * power * 1.7 + vec3(0.25) * max(power - 1.1, 0.0);
    color = vec4(mix(film(lit), haze.rgb, haze.a), clamp(power * 0.7, 0.0, 1.0) * (1.0 - haze.a));
}

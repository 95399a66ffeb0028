// Rock cut and polished to black lacquer, its cracks mended with light. Raw stone where it was not cut.
in vec3 normal; in vec3 toEye; in vec2 uv; in vec4 edge; in vec4 paint; in vec4 haze; in float glow; in vec3 mirror;
#include "film.glsl"
uniform sampler2D patternMap;     // r distance to the inlay line, g drifting light, b tone of the stone
uniform vec3 _GlowColor; uniform vec3 stoneColor; uniform vec3 sunDir; uniform vec3 sunColor;
uniform float time;
uniform float brightness;         // of the pattern
uniform float drift;              // tiles per second that the moving light drifts along
uniform vec2 tiles;               // per metre, along and across
uniform float movingLight;        // 1 on, 0 off
uniform float lineWidth;
out vec4 color;                   // a: how much of this pixel shines
void main() {
    vec3 n = normalize(normal), v = normalize(toEye), light = _GlowColor * _GlowColor; float polish = paint.a;
    vec3 r = reflect(-v, n); float graze = 1.0 - max(dot(n, v), 0.0); graze *= graze * graze;
#ifdef CHEAP
    vec3 sky = haze.rgb * haze.rgb * 0.8; const float flow = 0.45;
#else
    vec3 sky = mirror * mirror;
    float flow = texture(patternMap, uv * tiles * vec2(0.37, 1.0) - vec2(time * drift, 0.0)).g;
#endif
    vec4 inlay = texture(patternMap, uv * tiles);

    float sun = max(dot(mix(n, r, polish), sunDir), 0.0), spark = sun * sun; spark *= spark; spark *= spark; spark *= spark; spark *= spark;
    vec3 raw = stoneColor * (0.6 + 0.8 * inlay.b) * (mix(sky, vec3(dot(sky, vec3(0.33))), 0.5) * 2.2 + sunColor * sun * 0.45 + 0.02);
    vec3 black = (stoneColor * 0.08 + light * 0.014) * (0.2 + 1.6 * inlay.b) + sky * (0.03 + 0.15 * graze) * (0.35 + 1.1 * inlay.b);
    black += sunColor * spark * (0.08 + 0.25 * graze);
    vec3 lit = mix(raw, black, polish);

    float soft = fwidth(inlay.r) + 0.004, width = lineWidth * (0.5 + flow);
    float line = (1.0 - smoothstep(width - soft, width + soft, inlay.r)) * width / (width + soft * 0.7);
    float soak = 1.0 - inlay.r; soak *= soak * soak * 0.05;            // light under the lacquer
    float e = min(min(edge.x, edge.y), min(edge.z, edge.w));
    float pixel = fwidth(e), half_ = max(0.045, pixel * 0.8);          // never thinner than a pixel: far platforms keep their outline
    float rim = (1.0 - smoothstep(half_, half_ + pixel, e)) + 0.10 / (1.0 + e * e * 22.0);
    float moving = mix(0.7, 0.25 + 1.5 * flow, movingLight);
    float power = (line + soak) * moving * paint.r * brightness * glow + rim * paint.g * (0.8 + 0.5 * glow) + paint.b * (1.2 + 0.8 * glow);
    lit += light * power * 1.6 + vec3(0.30) * max(power - 1.0, 0.0);
    color = vec4(mix(film(lit), haze.rgb, haze.a), clamp(power * 0.6, 0.0, 1.0) * (1.0 - haze.a * 0.7));
}

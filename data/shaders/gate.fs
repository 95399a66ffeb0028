// The gate is a small eclipse in the next stage's colour. Its dark middle carries the running time.
in vec2 uv; in vec4 haze;
uniform sampler2D patternMap;     // only its drifting light (green) is used
uniform vec3 _GlowColor; uniform float time;
out vec4 color;
void main() {
    float r = length(uv), turn = atan(uv.y, uv.x) / 6.2831853;
    vec3 light = _GlowColor * _GlowColor;
#ifdef RAYS                           // around the disc, added to the picture
    float x = r * 1.9 - 1.0; if (x < 0.0) discard;
    float ray = textureLod(patternMap, vec2(turn * 11.0, time * 0.02), 0.0).g;
    float a = (exp(-x * 14.0) * 0.5 + exp(-x / (0.03 + 0.55 * ray * ray))) * (1.0 - smoothstep(0.6, 0.9, x)) * (1.0 - haze.a);
    color = vec4(light * a * 0.8, a * 0.25);
#else
    float twist = turn + 0.88 * (1.0 - r) * (1.0 - r);                 // threads of light are drawn inwards
    float ray = textureLod(patternMap, vec2(twist * 8.0, r * 0.35 + time * 0.11), 0.0).g;
    float inner = smoothstep(0.50, 1.0, r), crown = inner * inner * (0.10 + 1.9 * ray * ray) + smoothstep(0.93, 0.985, r) * 1.3;
    vec3 c = light * (0.006 + crown) + vec3(0.5) * max(crown - 0.9, 0.0);
    color = vec4(mix(sqrt(c / (c + 0.5)) * 1.12, haze.rgb, haze.a), clamp(crown * 0.6, 0.0, 1.0) * (1.0 - haze.a));
#endif
}

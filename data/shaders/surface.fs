// Rock cut and polished to black lacquer, its cracks mended with light. Raw stone where it was not cut.
// LIVING patterns also sway, beat and shine from within; in DEEP ones all that lies below the lacquer. In broad floors (TIDE) light
// rises and falls where it lies, which takes no second look-up.
in vec3 normal; in vec3 toEye; in vec2 uv; in vec4 edge; in vec4 paint; in vec4 haze; in float glow; in vec3 mirror;
#include "film.glsl"
uniform sampler2D _AnimatedTex;   // r distance to the inlay line, g drifting light, b tone of the stone, a when a place has its turn to beat
uniform vec3 _GlowColor; uniform vec3 stoneColor; uniform vec3 sunDir; uniform vec3 sunColor;
uniform float time;
uniform vec2 tiles;               // per metre, along and across
uniform float lineWidth;
uniform float held;               // how much of a line stays at flat angles, up to 1
uniform float soaked;             // light under the lacquer around the lines
uniform float mirrored;           // sky in the lacquer at flat angles
uniform vec2 drift;               // tiles per second that the moving light drifts
// What the player tunes. Each is 1 when the pattern is as it was drawn.
uniform float _AnimatedTexBrightness; uniform float _AnimatedTexTiling; uniform float _ScrollXSpeed; uniform float _ScrollYSpeed;
uniform float _AnimatedTexTrigger;    // moving light: 1 on, 0 off
#ifdef LIVING
uniform vec3 skyCorona;
uniform float _AnimatedTexColor;  // 0 the stage's light, 10 the eclipse's
uniform vec2 stream;              // tiles of moving light in one tile of the inlay
uniform vec2 sway;                // how far the moving light pushes the inlay, in tiles
uniform vec4 beat;                // share of the light that beats, waves in a tile along and across, beats per second
uniform vec2 veil;                // light in the stone itself: where both layers shine, and where the moving one does
uniform float depth;              // metres below the lacquer
#else
const vec2 stream = vec2(0.37, 1.0);
#endif
out vec4 color;                   // a: how much of this pixel shines
void main() {
    vec3 n = normalize(normal), v = normalize(toEye), light = _GlowColor * _GlowColor; float polish = paint.a;
    vec3 r = reflect(-v, n); float graze = 1.0 - max(dot(n, v), 0.0); graze *= graze * graze;
    vec2 at = uv * tiles;
#ifdef DEEP
    // Where the look goes on below the surface: the same way, told in the texture's own directions.
    vec3 right = dFdx(toEye), up = dFdy(toEye), a = cross(up, n), b = cross(n, right), below = v * (depth / max(dot(n, v), 0.3));
    vec2 slide = (dFdx(at) * dot(below, a) + dFdy(at) * dot(below, b)) / dot(right, a);
    at += slide;
#else
    const vec2 slide = vec2(0.0);
#endif
#ifdef CHEAP
    vec3 sky = haze.rgb * haze.rgb * 0.8; const float flow = 0.45;
    vec4 inlay = texture(_AnimatedTex, at);
#else
    vec3 sky = mirror * mirror;
#ifdef LIVING
    float flow = texture(_AnimatedTex, (at + slide * 2.0) * stream * _AnimatedTexTiling - fract(time * drift * vec2(_ScrollXSpeed, _ScrollYSpeed))).g;
    vec4 inlay = texture(_AnimatedTex, at + sway * (flow - 0.5));
#elif defined(TIDE)
    vec4 inlay = texture(_AnimatedTex, at, -3.0 * held);
    float flow = abs(fract(inlay.g * 1.5 - time * drift.x) * 2.0 - 1.0); flow *= flow * (2.4 - 1.6 * flow);
#else
    float flow = texture(_AnimatedTex, at * stream * _AnimatedTexTiling - fract(time * drift * vec2(_ScrollXSpeed, _ScrollYSpeed))).g;
    vec4 inlay = texture(_AnimatedTex, at, -3.0 * held);
#endif
#endif

    float sun = max(dot(mix(n, r, polish), sunDir), 0.0), spark = sun * sun; spark *= spark; spark *= spark; spark *= spark; spark *= spark;
    vec3 raw = stoneColor * (0.6 + 0.8 * inlay.b) * (mix(sky, vec3(dot(sky, vec3(0.33))), 0.5) * 2.2 + sunColor * sun * 0.45 + 0.02);
    vec3 black = (stoneColor * 0.08 + light * 0.014) * (0.2 + 1.6 * inlay.b) + sky * (0.03 + mirrored * graze) * (0.35 + 1.1 * inlay.b);
    black += sunColor * spark * (0.08 + 0.25 * graze) * min(mirrored * 7.0, 1.0);
    vec3 lit = mix(raw, black, polish);

    float soft = fwidth(inlay.r) + 0.004, width = lineWidth * (0.5 + flow);
    width = max(width, soft * held);
    float line = (1.0 - smoothstep(width - soft, width + soft, inlay.r)) * width / (width + soft * (0.7 - 0.6 * held));
    float soak = 1.0 - inlay.r; soak *= soak * soak * soaked;
    float e = min(min(edge.x, edge.y), min(edge.z, edge.w));
    float pixel = fwidth(e), half_ = max(0.045, pixel * 0.8);          // never thinner than a pixel: far platforms keep their outline
    float rim = (1.0 - smoothstep(half_, half_ + pixel, e)) + 0.10 / (1.0 + e * e * 22.0);
    float moving = mix(0.7, 0.25 + 1.5 * flow, _AnimatedTexTrigger);
    float shine = (line + soak) * moving;
#if defined(LIVING) && !defined(CHEAP)
    float turn = fract(inlay.a + dot(at, beat.yz) - time * beat.w * _ScrollXSpeed), pulse = turn * turn * (1.0 - turn) * 6.75;
    shine *= 1.0 + beat.x * _AnimatedTexTrigger * (pulse * 2.2 - 1.0);
    shine += flow * dot(veil, vec2(inlay.g * pulse, flow));
    shine *= min(e * 1.4, 1.0);                                        // a dark seam keeps the outline alone
    light = mix(light, skyCorona * skyCorona, _AnimatedTexColor * 0.1 * min(shine, 1.0));
#endif
    float power = shine * paint.r * _AnimatedTexBrightness * glow + rim * paint.g * (0.8 + 0.5 * glow) + paint.b * (1.2 + 0.8 * glow);
    lit += light * power * 1.6 + vec3(0.30) * max(power - 1.0, 0.0);
    color = vec4(mix(film(lit), haze.rgb, haze.a), clamp(power * 0.6, 0.0, 1.0) * (1.0 - haze.a * 0.7));
}

// Paints one side of the sky. Four colours make the whole picture, so only their shares are worked out here, and another
// stage's colours cost nothing. With TINTED the colours are mixed at once. What differs from sky to sky stands in data/look/skies.jsonc.
// Clouds cost most: where a cloud can't be, none is worked out.
in vec3 dir; out vec4 color;
uniform vec3 skyDirection; uniform float detail;
uniform vec3 skyZenith; uniform vec3 skyHorizon; uniform vec3 skyDeep; uniform vec3 skyCorona;
uniform float skyGlow;            // how fast the light of the horizon fades upwards
uniform float skyStars;           // how many
uniform vec4 skyArch;             // the arch of dust: which way it leans (x, y), how far it is from there, half its width
uniform float skyArchLight;
uniform vec4 skyBanks;            // clouds on the horizon: how high the farthest, how much lower each nearer one, how uneven, how many around
uniform vec2 skyWalls;            // how much higher they tower at both sides, and all around but for a gap at the eclipse
uniform float skyCeiling;         // clouds overhead: how much they cover
uniform float skyCurtains;        // light that hangs from the night
uniform vec2 skySea;              // the sea of cloud: how small its waves, how much of it is lit
const vec4 zenith = vec4(1, 0, 0, 0), horizon = vec4(0, 1, 0, 0), deep = vec4(0, 0, 1, 0), corona = vec4(0, 0, 0, 1);

float hash(vec3 p) { p = fract(p * 0.3183099 + 0.1); p *= 17.0; return fract(p.x * p.y * p.z * (p.x + p.y + p.z)); }
float noise(vec3 x) {
    vec3 i = floor(x), f = fract(x); f = f * f * (3.0 - 2.0 * f);
    return mix(mix(mix(hash(i), hash(i + vec3(1,0,0)), f.x), mix(hash(i + vec3(0,1,0)), hash(i + vec3(1,1,0)), f.x), f.y),
               mix(mix(hash(i + vec3(0,0,1)), hash(i + vec3(1,0,1)), f.x), mix(hash(i + vec3(0,1,1)), hash(i + vec3(1,1,1)), f.x), f.y), f.z);
}
float fbm(vec3 p) { float s = 0.0, a = 0.5; for (int i = 0; i < 5; i++) { s += a * noise(p); p = p * 2.03 + 7.1; a *= 0.5; } return s; }

// All but the sea of cloud.
vec4 above(vec3 d, vec3 sun, vec2 around, float toward, float facing, vec4 band) {
    float toSun = max(dot(d, sun), 0.0), away = length(d - sun);
    vec4 c = mix(zenith, band, exp(-max(d.y, 0.0) * skyGlow));
    c += corona * (0.16 * pow(toSun, 5.0) + 0.12 * pow(toSun, 40.0));

    if (detail > 0.5) {                                                // stars
        vec3 cell = d * 170.0; float r = hash(floor(cell));
        float star = step(1.0 - 0.0035 * skyStars, r) * (1.0 - smoothstep(0.08, 0.42, length(fract(cell) - 0.5)));
        c += corona * star * smoothstep(0.05, 0.5, d.y) * (0.35 + 0.65 * fract(r * 8531.0));
    }
    // the arch of dust that spans the eclipse
    float off = dot(d, normalize(vec3(sun.x + skyArch.x, skyArch.y, sun.z))) - skyArch.z;
    float lanes = smoothstep(skyArch.w, 0.0, abs(off)) * (0.15 + 0.85 * noise(vec3(off * 150.0, 0.0, 3.0))) * (0.45 + 0.75 * noise(d * 6.0));
    c += mix(band, corona, 0.55) * lanes * 0.42 * skyArchLight * smoothstep(0.0, 0.25, d.y) * detail;

    if (skyCurtains > 0.0 && d.y > 0.0) {                              // each step looks a little higher up the same curtain
        float light = 0.0, rays = 0.25 + 0.75 * noise(vec3(around * 34.0, 4.0));
        for (int i = 0; i < 32; i++) {
            float up = float(i) / 32.0; vec2 p = d.xz * (1.0 + 0.9 * up) / (d.y + 0.06);
            float fold = p.x * 0.21 + p.y * 0.05 + 1.1 * noise(vec3(p * 0.28, 2.0)) + 0.16 * noise(vec3(p * 1.3, 3.0));
            light += exp(-abs(fract(fold) - 0.5) * 34.0) * (1.0 - up) * (1.0 - up);
        }
        light = light * rays * 0.30; light /= 1.0 + light;                  // never as bright as the eclipse
        c += (corona * 0.5 + horizon * 0.7) * light * 0.85 * skyCurtains * smoothstep(0.03, 0.16, d.y) * smoothstep(0.1, 0.5, away);
    }

    // corona: a hard thin ring and long streamers around the black disc
    if (detail > 0.0 && toSun > 0.0) {
        vec3 side = normalize(cross(sun, vec3(0, 1, 0))), top = cross(side, sun);
        vec2 q = vec2(dot(d, side), dot(d, top)); vec2 a = q / max(length(q), 1e-4);
        float x = max(away - 0.118, 0.0), wide = fbm(vec3(a * 1.7, 1.0)), fine = noise(vec3(a * 13.0, 4.0));
        float streams = exp(-x / (0.012 + 0.22 * pow(wide, 2.6) * (0.5 + fine)));
        float crown = (0.62 * streams + 0.55 * exp(-x * 90.0)) * detail;
        c += corona * crown * (1.0 - 0.35 * dot(c, vec4(0.1, 0.62, 0.1, 0.95)));
    }

    if (skyCeiling > 0.0 && d.y > 0.0) {                               // it opens around the eclipse
        vec2 up = d.xz / (d.y + 0.16); up += 0.6 * vec2(noise(vec3(up * 0.7, 5.0)), noise(vec3(up * 0.7, 6.0)));
        float f = fbm(vec3(up * 0.9, 9.0)), g = fbm(vec3(up * 0.9 + normalize(sun.xz) * 0.14, 9.0));
        float cover = smoothstep(0.80 - 0.62 * skyCeiling, 0.98 - 0.62 * skyCeiling, f) * smoothstep(0.17, 0.62, away) * smoothstep(0.02, 0.16, d.y);
        vec4 cloud = mix(deep * 1.2 + zenith * 0.3, band * 0.62, facing * 0.45 + 0.9 * (0.55 - f)) + (corona * 0.45 + band * 0.6) * clamp((f - g) * 3.4, 0.0, 1.0) * (0.25 + facing);
        c = mix(c, cloud, cover * 0.93);
    }

    // cloud banks standing on the horizon, far to near
    float tower = skyWalls.x * smoothstep(0.12, 0.8, 1.0 - toward * toward) + skyWalls.y * smoothstep(0.02, 0.22, 1.0 - toward);
    float highest = skyBanks.x + 0.55 * skyBanks.z + 1.45 * tower;
    for (int i = 0; i < 5 && d.y < highest; i++) {
        float k = float(i);
        float lumps = fbm(vec3(around * (skyBanks.w + 2.2 * k), k * 9.0)) - 0.42;
        float height = skyBanks.x - skyBanks.y * k + lumps * (skyBanks.z - 0.03 * k) + tower * (1.0 - 0.19 * k) * (0.75 + lumps);
        float relief = 0.0;
        if (tower > 0.01) {                                            // tall clouds need a shape of their own
            vec3 on = vec3(around * (4.0 + k), d.y * 5.0 + k * 3.0); float f = fbm(on);
            height += (f - 0.5) * 0.30 * tower;
            relief = clamp((f - fbm(on + vec3(sun.x, 0.6, sun.z) * 0.10)) * 4.0 + 0.22, 0.0, 1.0) * min(tower * 4.0, 1.0);
        }
        float inside = smoothstep(0.0, 0.005 + 0.006 * k, height - d.y);
        float crest = exp(-max(height - d.y, 0.0) * (30.0 + 8.0 * k));
        vec4 bank = mix(band * 0.80, deep * 1.1, 0.12 + 0.17 * k) + (band * 0.30 + corona * 0.30 * facing) * crest * (1.0 - 0.14 * k);
        bank += (band * 0.45 + corona * 0.16 * facing) * relief;
        c = mix(c, bank, inside * (0.75 + 0.05 * k));
    }
    return c;
}

void main() {
    vec3 d = normalize(dir), sun = skyDirection;
    vec2 around = normalize(d.xz + 1e-5);
    float toward = dot(around, normalize(sun.xz)), facing = toward * 0.5 + 0.5; facing *= facing;   // the eclipse side of the horizon is brighter
    vec4 band = horizon * (0.55 + 0.6 * facing), c = vec4(0.0);
    if (d.y > -0.16) c = above(d, sun, around, toward, facing, band);
    if (d.y < 0.0) {                                                   // the sea of cloud, which soon hides all else
        vec2 floorAt = d.xz / (-d.y + 0.09); floorAt += 0.5 * vec2(noise(vec3(floorAt * 0.8, 5.0)), noise(vec3(floorAt * 0.8, 6.0)));
        float f = fbm(vec3(floorAt * skySea.x, 2.0)), g = fbm(vec3(floorAt * skySea.x + sun.xz * 0.16, 2.0));
        vec4 puff = mix(deep * 1.9 + zenith * 0.4, band * 0.75, facing);
        vec4 sea = mix(deep * 0.8, puff, smoothstep(0.78 - 0.44 * skySea.y, 1.22 - 0.44 * skySea.y, f)) + corona * clamp((f - g) * 2.6, 0.0, 1.0) * 0.5 * facing;
        c = mix(c, sea, smoothstep(0.0, 0.16, -d.y));
    }
#ifdef TINTED
    color = vec4(c.x * skyZenith + c.y * skyHorizon + c.z * skyDeep + c.w * skyCorona, 1.0);
#else
    color = c * 0.5 + (hash(d * 913.0) - 0.5) / 200.0;                 // half, so that shares above 1 fit; the grain hides banding
#endif
}

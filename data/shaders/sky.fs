// Drawn behind everything, so only uncovered pixels cost anything. The sky itself was painted once by sky_paint.fs.
in vec3 dir; in vec2 fromDisc; uniform samplerCube sky;
uniform vec3 skyZenith; uniform vec3 skyHorizon; uniform vec3 skyDeep; uniform vec3 skyCorona; out vec4 color;
void main() {
    vec4 c = textureLod(sky, dir, 0.0) * 2.0;
    vec3 light = c.x * skyZenith + c.y * skyHorizon + c.z * skyDeep + c.w * skyCorona;
    float away = length(fromDisc), crown = max(c.w - 0.16, 0.0);
    float shine = crown * crown * clamp((0.8 - away) * 2.6, 0.0, 0.78);
    float disc = clamp((0.1192 - away) * 416.7, 0.0, 1.0);             // the eclipse's edge stays sharp at any size
    float ring = smoothstep(0.108, 0.1175, away) * disc;
    color = mix(vec4(light, shine), vec4(skyCorona * ring * 0.35 + vec3(0.012, 0.012, 0.02), ring * 0.2), disc);
}

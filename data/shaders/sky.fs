// Drawn behind everything, so only uncovered pixels cost anything. The sky itself was painted once by sky_paint.fs.
in vec3 dir; uniform samplerCube sky; uniform vec3 skyDirection; uniform vec3 lookAhead;
uniform vec3 skyZenith; uniform vec3 skyHorizon; uniform vec3 skyDeep; uniform vec3 skyCorona; out vec4 color;
void main() {
    vec4 c = textureLod(sky, dir, 0.0) * 2.0;
    color.rgb = c.x * skyZenith + c.y * skyHorizon + c.z * skyDeep + c.w * skyCorona;
    float ahead = max(dot(skyDirection, lookAhead), 0.0); const float soft = 0.0012; // the eclipse's edge stays sharp at any size
    float away = length(dir * ahead - skyDirection) * sqrt(ahead) + step(ahead, 0.0); // measured in the picture: the disc stays round up to its edges
    float crown = max(c.w - 0.16, 0.0) * 1.25;
    color.a = clamp(crown * crown * 0.5, 0.0, 1.0) * (1.0 - smoothstep(0.5, 0.8, away));
    float disc = 1.0 - smoothstep(0.118 - soft, 0.118 + soft, away);
    float ring = smoothstep(0.108, 0.1175, away) * disc;
    color = mix(color, vec4(skyCorona * ring * 0.35 + vec3(0.012, 0.012, 0.02), ring * 0.2), disc);
}

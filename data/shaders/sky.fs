// Drawn behind everything, so only uncovered pixels cost anything. The sky itself was painted once by sky_paint.fs.
in vec2 at; in vec3 beside; flat in vec2 disc; uniform sampler2D sky;
uniform vec3 skyZenith; uniform vec3 skyHorizon; uniform vec3 skyDeep; uniform vec3 skyCorona; out vec4 color;
void main() {
    vec4 c = textureLod(sky, at, 0.0) * 2.0;
    vec3 light = c.x * skyZenith + c.y * skyHorizon + c.z * skyDeep + c.w * skyCorona;
    float away = length(beside.xy / beside.z - disc), crown = max(c.w - 0.16, 0.0);
    float shine = crown * crown * clamp((0.8 - away) * 2.6, 0.0, 0.78);
    float dark = clamp((0.1192 - away) * 416.7, 0.0, 1.0);             // the eclipse's edge stays sharp at any size
    float ring = smoothstep(0.108, 0.1175, away) * dark;
    color = mix(vec4(light, shine), vec4(skyCorona * ring * 0.35 + vec3(0.012, 0.012, 0.02), ring * 0.2), dark);
}

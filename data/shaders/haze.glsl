// Far things melt into exactly the sky behind them; low things drown in the sea of cloud.
uniform float hazePerMetre;
uniform float seaHeight;
uniform samplerCube softSky;
uniform vec3 skyDirection;
vec4 hazeAt(vec3 away, float height) {
    float sink = clamp((seaHeight + 45.0 - height) / 90.0, 0.0, 1.0);
    float dark = 1.0 - smoothstep(0.11, 0.15, length(normalize(away) - skyDirection));     // what stands before the black disc is no paler than it
    return vec4(texture(softSky, away).rgb * (1.0 - 0.95 * dark), max(1.0 - exp(-length(away) * hazePerMetre), sink * sink * (3.0 - 2.0 * sink)));
}

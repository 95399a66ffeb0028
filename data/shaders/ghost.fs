// Runners of light: bright where their surface turns away, so that the way behind them stays clear.
in vec3 normal; in vec3 toEye; in vec2 matter; in vec4 edge; in vec4 paint; in vec4 haze;
uniform vec3 ghostColor; uniform float _Transparency; uniform float time;
out vec4 color;
void main() {
    float facing = abs(dot(normalize(normal), normalize(toEye)));
    float rim = pow(1.0 - facing, 2.5) + 0.08;
    float e = min(min(edge.x, edge.y), min(edge.z, edge.w));
    rim += (1.0 - smoothstep(0.0, fwidth(e) * 1.2 + 0.002, e)) * 0.12;
    float band = matter.x > 1.5 ? 0.8 : 0.0;
    float far = 1.0 + length(toEye) * 0.03;   // a small figure has to shine more to be seen
    float power = (rim + band) * far * _Transparency * (1.0 - haze.a);
    color = vec4(ghostColor * ghostColor * power * 1.6, min(power * 0.5, 1.0));
}

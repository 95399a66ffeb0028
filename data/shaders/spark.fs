// A small light, white in its middle while it is young.
in vec2 uv; in float age; uniform vec3 _GlowColor; out vec4 color;
void main() {
    float a = max(1.0 - dot(uv, uv), 0.0); a *= a * (1.0 - age);
    color = vec4(_GlowColor * _GlowColor * a * 1.6 + vec3(a * a * (1.0 - age)), a * 0.7);
}

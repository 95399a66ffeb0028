in vec2 uv; in float strength; uniform vec3 sunColor; out vec4 color;
void main() { float a = (1.0 - abs(uv.x)) * (1.0 - uv.y * uv.y) * strength; color = vec4(sunColor * 0.4 * a, a * 0.1); }

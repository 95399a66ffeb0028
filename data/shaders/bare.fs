in vec3 normal;
out vec4 color;
void main() { color = vec4(vec3(0.5 + 0.5 * dot(normalize(normal), vec3(0.3, 0.9, -0.3))), 1.0); }

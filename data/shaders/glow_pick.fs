// A quarter of the screen's size; keeps only what the picture's alpha calls light.
in vec2 uv; uniform sampler2D picture; uniform vec2 texel; out vec4 color;
vec3 pick(vec2 offset) { vec4 c = texture(picture, uv + offset * texel); return c.rgb * c.a; }
void main() { color = vec4((pick(vec2(-1, -1)) + pick(vec2(1, -1)) + pick(vec2(-1, 1)) + pick(vec2(1, 1))) * 0.25, 1.0); }

in vec3 vertexPosition; uniform float upsideDown; out vec2 uv;
void main() { uv = vertexPosition.xy * 0.5 + 0.5; uv.y = mix(uv.y, 1.0 - uv.y, upsideDown); gl_Position = vec4(vertexPosition.xy, 0.0, 1.0); }

in vec3 vertexPosition; uniform vec3 lookAhead; uniform vec3 lookRight; uniform vec3 lookUp; out vec3 dir;
void main() { dir = lookAhead + vertexPosition.x * lookRight + vertexPosition.y * lookUp; gl_Position = vec4(vertexPosition.xy, 0.0, 1.0); }

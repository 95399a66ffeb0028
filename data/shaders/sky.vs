in vec3 vertexPosition; uniform vec3 lookAhead; uniform vec3 lookRight; uniform vec3 lookUp; uniform vec3 skyDirection;
out vec3 dir;
out vec2 fromDisc;                // how far the eclipse's middle is, measured in the picture: the disc stays round up to its edges
void main() {
    dir = lookAhead + vertexPosition.x * lookRight + vertexPosition.y * lookUp; gl_Position = vec4(vertexPosition.xy, 0.999999, 1.0);
    float ahead = dot(skyDirection, lookAhead); vec3 away = (dir * ahead - skyDirection) * sqrt(max(ahead, 0.0));
    fromDisc = ahead > 0.0 ? vec2(dot(away, normalize(lookRight)), dot(away, normalize(lookUp))) : vec2(9.0);
}

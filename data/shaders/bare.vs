// For ./bench alone: the yardstick for how fast this machine draws. It stays as it is, or old figures lose their meaning.
in vec3 vertexPosition; in vec3 vertexNormal;
#include "place.glsl"
out vec3 normal;
void main() {
    normal = vertexNormal;
    gl_Position = toPicture * place * vec4(vertexPosition, 1.0);
}

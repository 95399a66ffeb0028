in vec3 vertexPosition; in vec2 vertexTexCoord;
#include "place.glsl"
out vec2 uv; out float age;
void main() {
    uv = vertexTexCoord; age = place[0].w;
    gl_Position = toPicture * vec4((place * vec4(vertexPosition, 1.0)).xyz, 1.0);
}

// Things that are not ridden: hazards, cases, rocks, hands, knives. One mesh may mix materials.
in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord; in vec4 vertexTangent; in vec4 vertexColor;
#include "place.glsl"
#include "haze.glsl"
out vec3 normal; out vec3 toEye; out vec2 matter; out vec4 edge; out vec4 paint; out vec4 haze;
void main() {
    vec3 away = (place * vec4(vertexPosition, 1.0)).xyz;
    toEye = -away; normal = mat3(place) * vertexNormal;
    matter = vertexTexCoord; edge = vertexTangent; paint = vertexColor;
    haze = hazeAt(away, away.y + eye.y);
    gl_Position = toPicture * vec4(away, 1.0);
}

// Things that are not ridden: hazards, cases, rocks, hands, knives. One mesh may mix materials.
in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord; in vec4 vertexTangent; in vec4 vertexColor;
#include "place.glsl"
#include "haze.glsl"
out vec3 normal; out vec3 toEye; out vec2 matter; out vec4 edge; out vec4 paint; out vec4 haze;
void main() {
    vec3 away = placed(vec4(vertexPosition, 1.0));
    toEye = -away; normal = placed(vec4(vertexNormal, 0.0));
    matter = vertexTexCoord; edge = vertexTangent; paint = vertexColor;
#ifdef CUT                                                             // the player's own hands
    haze = vec4(0.0);
#else
    haze = hazeAt(away, away.y + eye.y);
#endif
    gl_Position = toPicture * vec4(away, 1.0);
}

// Everything that can be ridden. Values that change slowly (haze, glow) are worked out at the corners: meshes are cut every few metres.
in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord;
in vec4 vertexTangent;            // distance in metres to the up to four edges of this face
in vec4 vertexColor;              // r pattern, g edge light, b constant light, a polish (1 black lacquer, 0 raw stone)
#include "place.glsl"
#include "haze.glsl"
uniform vec4 _GlowPoints[8];      // unused slots lie at 9999
uniform float _GlowCachedStartDistSqr;
uniform float _GlowBgDistanceMultiplier;
out vec3 normal; out vec3 toEye; out vec2 uv; out vec4 edge; out vec4 paint; out vec4 haze; out float glow; out vec3 mirror;
void main() {
    vec3 away = (place * vec4(vertexPosition, 1.0)).xyz, world = away + eye;
    toEye = -away; normal = mat3(place) * vertexNormal;
    uv = vertexTexCoord; edge = vertexTangent; paint = vertexColor;
    float near = 0.0;
    for (int i = 0; i < 8; i++) { vec3 p = world - _GlowPoints[i].xyz; near += 1.0 / (1.0 + dot(p, p) * 0.006); }
    glow = 1.0 / (1.0 + max(dot(away, away) - _GlowCachedStartDistSqr, 0.0) * _GlowBgDistanceMultiplier) + near * 1.1;
    paint.b *= 1.0 - 0.8 * paint.r * paint.g / (1.0 + dot(away, away) * 0.0012);   // speed lanes shine ahead, and underfoot show what they are made of
    haze = hazeAt(away, world.y);
#ifndef CHEAP
    vec3 n = normalize(normal);
    mirror = texture(softSky, mix(n, reflect(normalize(away), n), paint.a)).rgb;   // so soft that the corners are enough
#endif
    gl_Position = toPicture * vec4(away, 1.0);
}

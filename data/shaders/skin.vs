// Knives, gloves and cases in their finish. The pattern lies where a corner was modelled, so it stays in place when a hand bends.
in vec3 vertexPosition; in vec3 vertexNormal; in vec2 vertexTexCoord; in vec4 vertexTangent; in vec4 vertexColor;
#include "place.glsl"
#include "haze.glsl"
uniform vec3 lightColor; uniform vec3 _GlowColor;
uniform float _AnimatedColor;     // turns the light's colour, ten is once around
uniform float _StageLight;        // 1: the light takes the stage's colour
uniform vec4 line;                // as in skin.fs
uniform vec4 along;               // from a place in metres to its share of the way along the item
out vec3 normal; out vec3 toEye; out vec2 matter; out vec4 edge; out vec4 paint; out vec4 haze;
out vec3 spot;                    // two ways over the surface in metres, and the way along the item from 0 to 1
out vec2 slip;                    // how far these two turn towards the eye: what lies under glass moves by it
out vec4 light;                   // and how much more of it a finish with little light gets, so that the colour which a player chose is seen
vec3 turned(vec3 c, float angle) {
    const vec3 grey = vec3(0.57735); float s = sin(angle), d = cos(angle);
    return max(c * d + cross(grey, c) * s + grey * dot(grey, c) * (1.0 - d), 0.0);
}
vec3 coloured(vec3 c, float wanted) {
    float strong = max(max(c.r, c.g), c.b), pale = min(min(c.r, c.g), c.b) / (strong + 0.001);
    vec3 pure = clamp(abs(mod(wanted * 0.6 + vec3(0.0, 4.0, 2.0), 6.0) - 3.0) - 1.0, 0.0, 1.0);
    return mix(turned(c, wanted * 0.6283), pure * strong, pale * clamp(min(wanted, 10.0 - wanted), 0.0, 1.0));   // white has nothing to turn
}
#ifdef BONES
const float middle = 0.018;       // of what the pattern is wound around
#else
const float middle = 0.0;
#endif
void main() {
    vec3 away = placed(vec4(vertexPosition, 1.0));
    toEye = -away; normal = placed(vec4(vertexNormal, 0.0));
    matter = vertexTexCoord; edge = vertexTangent; paint = vertexColor;
#ifdef CUT                        // the player's own hands
    haze = vec4(0.0);
#else
    haze = hazeAt(away, away.y + eye.y);
#endif
    spot = vec3(vertexPosition.yz + (vertexPosition.x - middle) * vertexNormal.yz, clamp(dot(vec4(vertexPosition, 1.0), along), 0.0, 1.0));
    slip = vec2(dot(normalize(toEye), placed(vec4(0.0, 1.0, 0.0, 0.0))), dot(normalize(toEye), placed(vec4(0.0, 0.0, 1.0, 0.0))));
    light.rgb = coloured(mix(lightColor * lightColor, _GlowColor * _GlowColor, _StageLight), _AnimatedColor);
    light.a = max(_StageLight, clamp(min(_AnimatedColor, 10.0 - _AnimatedColor), 0.0, 1.0)) * max(0.8 - line.z, 0.0);
    gl_Position = toPicture * vec4(away, 1.0);
}

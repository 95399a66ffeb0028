// Gates, beams and columns of light: flat things made of light.
in vec3 vertexPosition; in vec2 vertexTexCoord;
#include "place.glsl"
#include "haze.glsl"
out vec2 uv; out vec4 haze;
void main() {
    vec3 away = (place * vec4(vertexPosition, 1.0)).xyz;
    uv = vertexTexCoord; haze = vec4(texture(softSky, away).rgb, 1.0 - exp(-length(away) * hazePerMetre));
    gl_Position = toPicture * vec4(away, 1.0);
}

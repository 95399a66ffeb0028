// The interface: flat triangles in pixels from the top left corner, or standing in the world.
in vec3 vertexPosition;
in vec2 vertexTexCoord; // texels
in vec4 vertexColor;
uniform sampler2D picture;
out vec2 texel;
out vec4 color;
#ifdef IN_WORLD
#include "place.glsl"
#else
uniform vec2 screenSize;
#endif

void main()
{
    texel = vertexTexCoord / vec2(textureSize(picture, 0));
    color = vertexColor;
#ifdef IN_WORLD
    gl_Position = toPicture * vec4((place * vec4(vertexPosition, 1)).xyz, 1);
#else
    gl_Position = vec4(vertexPosition.xy / screenSize * vec2(2, -2) + vec2(-1, 1), 0, 1);
#endif
}

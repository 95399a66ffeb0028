// The interface: flat triangles in pixels from the top left corner.
in vec3 vertexPosition;
in vec2 vertexTexCoord;
in vec4 vertexColor;
uniform vec2 screenSize;
uniform vec2 textureSize;
out vec2 texel;
out vec4 color;

void main()
{
    texel = vertexTexCoord / textureSize;
    color = vertexColor;
    gl_Position = vec4(vertexPosition.xy / screenSize * vec2(2, -2) + vec2(-1, 1), 0, 1);
}

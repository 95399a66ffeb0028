in vec2 texel;
in vec4 color;
uniform sampler2D picture;
out vec4 result;

void main() { result = texture(picture, texel, -0.5) * color; } // small pictures stay crisp

// A soft round blur of both sizes of light, joined into one small picture: the screen then pays for one look-up only.
in vec2 uv;
uniform sampler2D picture;        // near light, a quarter of the screen
uniform sampler2D light;          // wide light, an eighth
uniform vec2 texel; out vec4 color;
vec3 around(sampler2D t, vec2 a, vec2 b) { return texture(t, uv + a).rgb + texture(t, uv - a).rgb + texture(t, uv + b).rgb + texture(t, uv - b).rgb; }
void main() {
    vec3 near = around(picture, texel * vec2(1.5, 0.5), texel * vec2(-0.5, 1.5)) * 0.25;
    vec3 wide = around(light, texel * vec2(5.0, 2.0), texel * vec2(-2.0, 5.0)) * 0.25;
    color = vec4(near * 0.6 + wide, 1.0);
}

// Light around what shines, in one small picture: a soft round blur, and a wide one pulled away from one point of the picture, as
// shafts from the eclipse, longer with speed.
in vec2 uv; uniform sampler2D picture; uniform vec2 texel; uniform vec2 center; uniform float reach; out vec4 color;
void main() {
    vec2 a = texel * vec2(1.5, 0.5), b = texel * vec2(-0.5, 1.5);
    vec3 near = texture(picture, uv + a).rgb + texture(picture, uv - a).rgb + texture(picture, uv + b).rgb + texture(picture, uv - b).rgb;
    vec2 p = uv, stride = (center - p) * reach / 10.0, around = vec2(5.0, 2.0);
    vec3 wide = vec3(0.0); float weight = 0.5, sum = 0.0;
    for (int i = 0; i < 10; i++) {
        wide += (texture(picture, p + around * texel).rgb + texture(picture, p - around * texel).rgb) * weight;
        sum += weight * 2.0; weight *= 0.88; p += stride; around = vec2(-around.y, around.x);
    }
    color = vec4(near * 0.15 + wide / sum, 1.0);
}

// Pulls the light away from one point of the picture: shafts from the eclipse, longer with speed.
in vec2 uv; uniform sampler2D picture; uniform vec2 center; uniform float reach; out vec4 color;
void main() {
    vec2 p = uv, stride = (center - p) * reach / 9.0;
    vec3 light = vec3(0.0); float weight = 1.0, sum = 0.0;
    for (int i = 0; i < 9; i++) { light += texture(picture, p).rgb * weight; sum += weight; weight *= 0.87; p += stride; }
    color = vec4(light / sum, 1.0);
}

in vec2 uv; uniform sampler2D picture; uniform sampler2D light;
uniform vec4 grade;               // glow, contrast, saturation, vignette
uniform vec3 shadowTint; out vec4 color;
uniform vec3 shadedEdges;         // how much of the upper and the lower edge is darkened (one over its share of the height), and how dark
vec3 look(vec2 p) {
#ifdef SCALED
    vec3 c = texture(picture, p).rgb;
#else
    vec3 c = texelFetch(picture, ivec2(gl_FragCoord.xy), 0).rgb;      // one to one: cheaper than a filtered look-up
#endif
#ifdef SMOOTH                         // soften stairs: look along the edge, not across it
    vec2 t = 1.0 / vec2(textureSize(picture, 0)); const vec3 w = vec3(0.3, 0.59, 0.11);
    float a = dot(texture(picture, p + t * vec2(-0.5, -0.5)).rgb, w), b = dot(texture(picture, p + t * vec2(0.5, -0.5)).rgb, w);
    float d = dot(texture(picture, p + t * vec2(-0.5, 0.5)).rgb, w), e = dot(texture(picture, p + t * vec2(0.5, 0.5)).rgb, w);
    float low = min(min(a, b), min(d, e)), high = max(max(a, b), max(d, e));
    if (high - low > 0.045) {
        vec2 way = vec2((d + e) - (a + b), (a + d) - (b + e)); way /= max(min(abs(way.x), abs(way.y)), 0.02 + high * 0.06);
        way = clamp(way, -5.0, 5.0) * t;
        vec3 near = 0.5 * (texture(picture, p + way * 0.1667).rgb + texture(picture, p - way * 0.1667).rgb);
        vec3 wide = 0.5 * near + 0.25 * (texture(picture, p + way * 0.5).rgb + texture(picture, p - way * 0.5).rgb);
        float l = dot(wide, w); c = l < low || l > high ? near : wide;
    }
#endif
    return c;
}
void main() {
    vec3 c = look(uv), g = texture(light, uv).rgb * grade.x;
    c = c + g - c * g;                                                // light never clips to flat colour
    c *= (1.0 - grade.y) + c * (3.0 * grade.y - 2.0 * grade.y * c);
    float l = dot(c, vec3(0.3, 0.59, 0.11));
    vec2 q = uv - 0.5; float dark = 1.0 - l, edge = 1.0 - dot(q, q) * grade.w;
    edge *= 1.0 - clamp(1.0 - min((1.0 - uv.y) * shadedEdges.x, uv.y * shadedEdges.y), 0.0, 1.0) * shadedEdges.z;
    color = vec4((c * grade.z + (l * (1.0 - grade.z) + shadowTint * (dark * dark))) * edge, 1.0);
}

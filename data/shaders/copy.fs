in vec2 uv; uniform sampler2D picture; out vec4 color;
#ifdef SCALED
void main() { color = texture(picture, uv); }
#else
void main() { color = texelFetch(picture, ivec2(gl_FragCoord.xy), 0); }  // one to one: cheaper than a filtered look-up
#endif

// Where a vertex lies. Places are counted from the eye, so that they stay exact far from the middle of the world.
#if defined(PLACES)
in mat4 place;
#elif defined(BONES)
uniform mat4 place; uniform vec4 bones[72];   // three rows a bone
in vec4 vertexTexCoord2;                      // two bones, and the second one's share of 255
mat4 bone(float number) { int i = int(number) * 3; return transpose(mat4(bones[i], bones[i + 1], bones[i + 2], vec4(0.0, 0.0, 0.0, 1.0))); }
#define place (place * (bone(vertexTexCoord2.x) * (1.0 - vertexTexCoord2.z / 255.0) + bone(vertexTexCoord2.y) * (vertexTexCoord2.z / 255.0)))
#else
uniform mat4 place;
#endif
uniform mat4 toPicture;
uniform vec3 eye;

// Where a vertex lies. Places are counted from the eye, so that they stay exact far from the middle of the world.
#ifdef PLACES
in mat4 place;
#else
uniform mat4 place;
#endif
uniform mat4 toPicture;
uniform vec3 eye;

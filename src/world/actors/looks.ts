/** Which looks are seen beside a player. */
const FIRST_MOUNT = 10;
const FIRST_GUARD = 11;
const PLAIN_BODIES = [101, 201];

export const hasMount = (look: number) => look >= FIRST_MOUNT;

export const hasGuard = (skin: number) => skin >= FIRST_GUARD && !PLAIN_BODIES.includes(skin);

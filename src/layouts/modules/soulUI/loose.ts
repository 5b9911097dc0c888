/**
 * Lists one skin, the circle behind the orbs of `refiningUIUI`.
 */
export const looseSkins = ['soulUI/circle.png'] as const;

/**
 * Lists one skin, the background that `tavernUI` has as its scene.
 */
export const looseSkins = ['searchUI/img_bg.jpg'];

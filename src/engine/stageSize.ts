/**
 * The size of the stage in design pixels, and how many of the page's pixels one of them is, for those who compute with
 * it and must not load the renderer.
 */
export const stageSize = { width: 720, height: 1280, scale: 1 };

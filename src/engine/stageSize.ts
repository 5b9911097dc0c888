/**
 * The size of the stage in design pixels, and how many pixels one of them takes on the page (`scale`) and on the screen
 * (`density`), for those who compute with it and must not load the renderer.
 */
export const stageSize = { width: 720, height: 1280, scale: 1, density: 1 };

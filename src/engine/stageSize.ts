/** The size of the stage in design pixels, for those who compute with it and must not load the renderer. */
export const stageSize = { width: 720, height: 1280 };

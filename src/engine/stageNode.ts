import { Container } from 'pixi.js';

/** The stage in the display tree, scaled to the screen; `Stage.root` is its control. */
export const stageNode = new Container({ label: 'stage', isRenderGroup: true });

import { Container } from 'pixi.js';

/** The stage in the display tree, in design pixels; `Stage.root` is its control. */
export const stageNode = new Container({ label: 'stage', isRenderGroup: true });

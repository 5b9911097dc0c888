import { Control } from './Control';

/** An empty place that code fills: item cells, skeletons, effects. */
export class Sprite extends Control {}

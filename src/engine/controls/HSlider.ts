import { ProgressBar } from './ProgressBar';

/** A bar with a knob that the player drags. */
export class HSlider extends ProgressBar {}

import { View } from './View';

/** The root of a pop-up's layout; it behaves like every other root. */
export class Dialog extends View {}

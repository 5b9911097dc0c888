import type { Control } from '../../src/engine/controls/Control';

/** Tells a control that it was tapped, without a stage or a pointer. */
export const tap = (target: Control) => target.notify('tap', { target, x: 0, y: 0, stop() {} });

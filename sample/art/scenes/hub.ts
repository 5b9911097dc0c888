import type { BackdropLook } from '../land/backdrop';
import type { Enamel } from '../parts/palette';

/** The hour and the colour of the hub's rows, by the `actid` of their events. */
export const hubLooks: Record<string, [BackdropLook['hour'], Enamel]> = {
  1: ['noon', 'azure'],
  3: ['dusk', 'red'],
  4: ['dawn', 'red'],
  5: ['night', 'plum'],
  6: ['dusk', 'red'],
  7: ['noon', 'jade'],
  8: ['dusk', 'plum'],
  9: ['dawn', 'gold'],
  10: ['dusk', 'gold'],
  11: ['dawn', 'jade'],
  12: ['noon', 'jade'],
  13: ['night', 'azure'],
  14: ['night', 'gold'],
};

/** What the player holds in the hand. `mobile` can be switched, to try a phone's ways on a laptop. */
export const device = {
  mobile: matchMedia('(pointer: coarse)').matches && navigator.maxTouchPoints > 0,
};

let mobile: boolean | undefined;

/** What the player holds in the hand. */
export const device = {
  /** A phone or a tablet. It can be switched, to try their ways on a laptop. */
  get mobile(): boolean {
    mobile ??= matchMedia('(pointer: coarse)').matches && navigator.maxTouchPoints > 0;
    return mobile;
  },

  set mobile(value: boolean) {
    mobile = value;
  },
};

let mobile: boolean | undefined;

/** The kind of device. */
export const device = {
  /** A phone or a tablet. Settable, to try their behaviour on a laptop. */
  get mobile(): boolean {
    mobile ??= matchMedia('(pointer: coarse)').matches && navigator.maxTouchPoints > 0;
    return mobile;
  },

  set mobile(value: boolean) {
    mobile = value;
  },
};

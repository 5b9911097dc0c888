/**
 * Gives the paths of the four posters; bg_sclb serves two pages.
 */
export const looseSkins = ['bg_sclb', 'bg_xslb', 'bg_sjlb', 'bg_sglb'].map(
  (name) => `giftpackageUI/${name}.png`,
);

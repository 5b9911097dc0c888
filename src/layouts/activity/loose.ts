/** The hub's pictures, by `actid`: only those in view are fetched. */
export const looseSkins = [1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14].map(
  (actid) => `activityUI/d${actid}.png`,
);

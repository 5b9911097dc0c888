/**
 * Lists the backdrop that `cityUIUI` stretches over the whole screen.
 */
export const looseSkins = ['cityUI/img_bg.jpg'];

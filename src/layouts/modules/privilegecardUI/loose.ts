/**
 * Lists the posters behind the titles of the two card pages.
 */
export const looseSkins = ['privilegecardUI/img_yktq.png', 'privilegecardUI/img_zsktq.png'];

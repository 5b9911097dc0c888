import { button, list, page, part, row } from './kit';

export const functionCellUI = part(row(button('btn_open', '', 'second', { width: 200, labelSize: 22 })));

/** Every page of the game by its name. */
export const functionsUI = page('全部功能', list('list', functionCellUI));

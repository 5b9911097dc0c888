import { emblem, page, text } from './kit';

/** Stands for a page that isn't there yet. */
export const placeholderUI = page(
  '敬请期待',
  { justify: 'center' },
  emblem('', 'asian-lantern', 'red', 150),
  text('lb_title', 'big'),
  text('lb_name', 'note'),
);

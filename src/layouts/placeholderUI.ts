import type { Entry } from '../formats/layout';
import { page } from './frames/page';

/** Stands for a page that isn't there yet. */
export const placeholderUI = page(
  '敬请期待',
  {
    type: 'Label',
    props: {
      var: 'lb_title',
      x: 60,
      y: 500,
      width: 600,
      fontSize: 48,
      color: '#9a2e2a',
      align: 'center',
      bold: true,
    },
  },
  {
    type: 'Label',
    props: { var: 'lb_name', x: 60, y: 580, width: 600, fontSize: 24, color: '#8a5a34', align: 'center' },
  },
) satisfies Entry;

/** The door to the battlefield: a banner for each bracket of levels. */
import {
  at,
  button,
  change,
  goldTitle,
  line,
  list,
  PAGE_WIDTH,
  page,
  part,
  picture,
  row,
  stack,
  text,
} from '../../kit';

export const BRACKET = { width: PAGE_WIDTH, height: 212 };

export const kfenterRowUI = part(
  stack(
    { name: 'box_a', ...BRACKET },
    picture('img_bz', '', BRACKET.width, BRACKET.height),
    at(172, 116, text('lb_num', 'light', { width: 250 })),
    at(424, 124, button('btn_jr', '进入', 'grand')),
  ),
);

const caption = (name: string, words: string) => change(goldTitle(words, 26), { name });

export const kfenterUI = page(
  '跨服战场',
  row(
    { ground: 'lacquer', height: 76 },
    line({ width: 250 }, caption('img_jsrs', '击败人数'), text('lb_rs', 'lightName')),
    line({ justify: 'end' }, caption('img_djs', '本场剩余'), text('lb_time', 'lightName')),
  ),
  list('list_a', kfenterRowUI, { repeatY: 4, gap: 20 }),
);

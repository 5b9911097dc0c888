/*
 * Lays out the legion's log as a page with a banner, a list of entries and three tabs. The list
 * repeats one card, whose badge is picked from the table of kinds.
 */
import {
  badges,
  banner,
  card,
  column,
  goldTitle,
  list,
  onHills,
  page,
  richText,
  tabs,
  text,
  words,
} from '../kit';

/**
 * Each kind maps to an icon and a colour. `as const` keeps the keys and pairs as literals, so a
 * misspelt kind can be caught by the compiler.
 */
export const logBadges = {
  joined: ['shaking-hands', 'jade'],
  left: ['exit-door', 'grey'],
  appointed: ['gold-crown', 'red'],
  money: ['two-coins', 'gold'],
  hero: ['war-helmet', 'plum'],
  skill: ['thread-bound-book', 'azure'],
  allotted: ['lacquer-box', 'red'],
} as const;

export const logRowUI = card(
  { name: 'box_nr', gap: 16 },
  badges('box_kind', logBadges),
  column({ gap: 0 }, richText('lb_nr', 'value'), text('lb_time', 'note', { align: 'left' })),
);

export const leaguelogUIUI = page(
  '公会日志',
  banner(
    { skin: 'leaguelogUI/banner.png' },
    goldTitle('公会纪事', 44),
    words('谁来过，谁出过力，都记着', 'light'),
  ),
  onHills(list('list_nr', logRowUI, { empty: '还没有记录' })),
  tabs('btn_yq', ['人 事', '捐 献', '仓 库']),
);

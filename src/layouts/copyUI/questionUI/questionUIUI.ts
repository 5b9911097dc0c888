import {
  at,
  button,
  card,
  column,
  type Enamel,
  emblem,
  foot,
  hidden,
  holder,
  page,
  picture,
  progress,
  row,
  stack,
  stage,
  text,
} from '../../kit';

export const CAMP = { width: 720, height: 488, feetX: 380, feetY: 440 };
export const campSkin = (type: number) => `questionUI/camp${type}.jpg`;

const MARK = 84;

const camp = <N extends string>(name: N, type: number) =>
  at(18, 16 + (type - 1) * 92, picture(name, `questionUI/btn_${type}.png`, MARK));

const skill = <K extends 1 | 2 | 3>(k: K, icon: string, enamel: Enamel) =>
  card(
    { height: 112 },
    emblem('', icon, enamel, 76),
    column({ align: 'start', gap: 2 }, text(`lb_bt${k}`, 'name'), text(`lb_sm${k}`)),
    stack(
      button(`btn_jh${k}`, '激活', 'second', 'small'),
      hidden(button(`btn_sj${k}`, '升级', 'main', 'small')),
    ),
  );

/** A master in camp, the five camps down the side, and below what the chosen one teaches. */
export const questionUIUI = page(
  '问道',
  { gap: 10 },
  stage(
    '',
    at(0, 0, picture('img_camp', '', CAMP.width, CAMP.height)),
    at(CAMP.feetX, CAMP.feetY, holder('spr_card')),
    at(CAMP.feetX, CAMP.feetY, holder('spr_light')),
    at(0, 0, hidden(picture('img_xzk', 'questionUI/img_xzk.png', MARK + 24))),
    camp('btn_jin2', 1),
    camp('btn_mu2', 2),
    camp('btn_shui2', 3),
    camp('btn_huo2', 4),
    camp('btn_tu2', 5),
    at(
      556,
      20,
      row({ ground: 'lacquer', width: 148, height: 78, pad: [0, 0, 6, 0] }, picture('img_name', '', 96, 56)),
    ),
  ),
  row({ height: 48 }, text('lb_lv', 'name', { width: 160 }), progress('pgb_jd1', { figures: 'lb_jd' })),
  skill(1, 'straight-sword', 'red'),
  skill(2, 'checked-shield', 'azure'),
  skill(3, 'heart-plus', 'jade'),
  foot(button('btn_sl', '送礼', 'main', 'wide'), button('btn_qc', '切磋', 'grand', 'wide')),
);

/** What lies over the shooter's map. */
import {
  at,
  button,
  change,
  column,
  hidden,
  list,
  medal,
  part,
  picture,
  progress,
  row,
  SCREEN,
  stack,
  text,
} from '../../kit';

/** The pad's own size; it is shown larger. */
export const PAD = 116;

export const fpsSupplyUI = part(
  row(
    { name: 'box_dy', ground: 'plate', width: 116, height: 64, pad: [4, 14, 4, 8], gap: 0 },
    picture('img_zd', '', 48),
    text('lb_sl', 'light', { align: 'right' }),
  ),
);

export const fpsWeaponUI = part(
  stack(
    { name: 'box_wq', ground: 'lacquer', width: 116, height: 116, pad: [4, 0, 12, 0] },
    picture('img_zb', '', 80),
    at(0, 76, text('lb_zds', 'light', { align: 'center', width: 116 })),
    at(-2, -4, picture('selectBox_xz', 'FPSUI/xz.png', 120)),
  ),
);

export const FPSUIUI = {
  ...part(
    column(
      SCREEN,
      at(
        8,
        56,
        row(
          { name: 'img_d', ground: 'plate', width: 140, height: 60, gap: 4 },
          picture('img_bz', 'FPSUI/bz.png', 46),
          text('lb_hp', 'gold', { align: 'center' }),
        ),
      ),
      at(4, 128, medal('btn_tp', '离开', 'exit-door', 'plum')),
      at(596, 130, list('list_dy', fpsSupplyUI, { repeatY: 4, width: 116 })),
      at(596, 446, list('list_wq', fpsWeaponUI, { repeatY: 4, width: 116 })),
      at(28, 960, change(picture('btn_fx', 'FPSUI/fx.png', PAD), { scaleX: 1.9, scaleY: 1.9 })),
      at(520, 1070, button('btn_sq', '拾取', 'grand')),
      at(250, 1010, hidden(progress('pgb_jd', { width: 220 }))),
      at(110, 1212, progress('pgb_hp', { tone: 'life', width: 500 })),
    ),
  ),
  type: 'View',
} as const;

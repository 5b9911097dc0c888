import type { NamedIn } from '../../formats/layout';
import { stars } from '../generalUI/parts';
import { at, button, column, field, heading, holder, part, picture, SCREEN, text } from '../kit';
import { piece } from '../kit/piece';

const child = [
  picture('img_black', 'publicUI/img_bd.png', SCREEN.width, SCREEN.height, { sizeGrid: '5,5,5,5' }),
  picture('', 'recruitUI/sky1.jpg', SCREEN.width, SCREEN.height, { x: 0, y: 0 }),
  at(0, 726, picture('', 'popupUI/d9.png', SCREEN.width, 68, { sizeGrid: '15,15,15,15' })),
  at(360, 500, holder('spr_light')),
  at(106, 110, picture('img_type', 'popupUI/ipbt1.png', 508, 170)),
  at(220, 636, picture('', 'detailsUI/stand.png', 280, 93)),
  at(360, 672, holder('spr_card')),
  at(192, 732, part(stars('list_xx', 56, 'center'))),
  at(60, 732, text('lb_zz', 'gold', { width: 600, height: 56, fontSize: 34, align: 'center' })),
  at(
    140,
    800,
    part(
      column(
        { ground: 'card', width: 440, pad: [12, 28, 28, 28] },
        heading('属 性', 384),
        field('lb_sm', '生命', 'gain'),
        field('lb_gj', '攻击', 'gain'),
        field('lb_fy', '防御', 'gain'),
      ),
    ),
  ),
  at(240, 1052, button('btn_qr', '确 认', 'grand', 'wide')),
] as const;

/** A hero in rays of light, after a step of its training that is worth a celebration. */
export const improveUIUI = piece<'Dialog', NamedIn<(typeof child)[number]>>('Dialog', '', SCREEN, { child });

/** The main city: its picture with six building spots, what stands on a spot, and the two pop-ups. */
import {
  at,
  button,
  column,
  cost,
  field,
  foot,
  hidden,
  holder,
  line,
  part,
  picture,
  popup,
  row,
  SCREEN,
  stack,
  text,
} from '../../kit';
import { overlay } from '../../mainUI/parts';

/**
 * Shared by the holders in the city and the trees from `building`, so that coordinates inside a
 * tree count from the corner in `spots`.
 */
export const SPOT = { width: 206, height: 195 };
/**
 * Larger than its spot: a house starts at x -27 and y -39, so it juts out 27 at either side, 39
 * above and 16 below.
 */
export const HOUSE = { width: 260, height: 250 };

/** The corner of each building's spot, by the building's number. */
export const spots = {
  1: [305, 184],
  2: [515, 530],
  3: [0, 793],
  4: [284, 436],
  5: [14, 530],
  6: [450, 817],
} as const;

/**
 * Building 3 gives `cityUI/house3.png`. The number isn't checked, so a picture must exist for each
 * one passed.
 */
export const houseSkin = (building: number) => `cityUI/house${building}.png`;

/**
 * The type of `building` admits only the keys of `spots`, so a number without a corner doesn't
 * compile.
 */
const spot = <N extends string>(name: N, building: keyof typeof spots) =>
  at(spots[building][0], spots[building][1], holder(name, SPOT.width, SPOT.height));

/**
 * Spots run from the lowest on the screen to the highest, as later children lie on top. The box
 * with the time left ends 276 below a spot's corner: for building 5 that is 530 + 276 = 806, past
 * the top of building 3 at 793. Keep this order when a spot moves.
 */
export const cityUIUI = overlay(
  '',
  picture('bg', 'cityUI/img_bg.jpg', SCREEN.width, SCREEN.height),
  holder('spr_houses', SCREEN.width, SCREEN.height),
  // What hangs below a building lies over the next one.
  spot('spr_wxmj', 6),
  spot('spr_clfb', 3),
  spot('spr_xfdt', 5),
  spot('spr_xx', 2),
  spot('spr_qyd', 4),
  spot('spr_xm', 1),
);

/**
 * `plaque`: where the name board stands, beside the building and never beyond the screen's edge. `raise`: the mark of a
 * possible upgrade, at the building's other side.
 */
const building = (type: number, plaque: number, raise = 8) =>
  part(
    stack(
      SPOT,
      at(
        (SPOT.width - HOUSE.width) / 2,
        SPOT.height - HOUSE.height + 16,
        picture('img_house', houseSkin(type), HOUSE.width, HOUSE.height),
      ),
      at(
        0,
        0,
        stack(
          { name: 'box_city', ...SPOT },
          at(plaque, 14, picture('', 'cityUI/plaque.png', 46, 146)),
          at(
            plaque + 7,
            26,
            text('lb_name', 'light', {
              width: 32,
              height: 122,
              wordWrap: true,
              fontSize: 24,
              leading: 0,
              align: 'center',
            }),
          ),
          at(
            plaque - 12,
            156,
            row(
              { ground: 'plate', width: 70, height: 34, pad: 0 },
              text('lb_lv', 'light', { align: 'center' }),
            ),
          ),
          at(71, 100, hidden(picture('img_wjs', 'cityUI/img_wjs.png', 64))),
          at(55, 6, hidden(picture('img_kjs', 'cityUI/img_kjs.png', 96, 84))),
          at(raise, 6, hidden(picture('img_ksj', 'cityUI/img_ksj.png', 80, 78))),
          at(
            0,
            176,
            hidden(
              stack(
                { name: 'box_sjz', width: SPOT.width, height: 100 },
                at(
                  15,
                  0,
                  row(
                    { ground: 'plate', width: 176, height: 38, gap: 2, pad: [0, 10, 0, 10] },
                    picture('img_sjz', 'cityUI/img_sjz.png', 34),
                    text('lb_time', 'lightGain', { align: 'center' }),
                  ),
                ),
                at(41, 40, button('btn_js', '加速', 'grand', 'small')),
              ),
            ),
          ),
        ),
      ),
      at(plaque + 26, 4, hidden(picture('img_hdts', 'publicUI/img_ts.png', 28))),
    ),
  );

/**
 * The board covers x 224 to 270, right of the house's middle, and the level's plate, 212 to 282,
 * shares its centre of 247. `img_hdts` follows the board but is no child of `box_city`, so hiding
 * that box leaves it in view.
 */
export const xmUI = building(1, 224);
/**
 * With the board at the left, from -26 to 20, the upgrade mark has to move: its usual place, 8 to
 * 88, would cover part of the board.
 */
export const xxUI = building(2, -26, 120);
/**
 * This spot begins at the screen's left edge, so a board at a negative x would be cut off.
 */
export const clfbUI = building(3, 216);
export const qydUI = building(4, -32, 120);
export const xfdtUI = building(5, 172);
// Beside the portal's five signs.
export const wxmjUI = building(6, 212, -52);

/**
 * Both pop-ups use this one object, in the size the house has in the city. Its skin is empty until
 * a path such as `houseSkin` makes is set on `img_house`.
 */
const portrait = stack(
  { ground: 'sunk', ...HOUSE, pad: 0 },
  picture('img_house', '', HOUSE.width, HOUSE.height),
);

/**
 * `lb_sjq` and `lb_sjh` stand side by side in the colours used elsewhere for a present value and a
 * gain.
 */
export const lvupUIUI = popup(
  '建筑升级',
  row(
    { gap: 20 },
    portrait,
    column(
      { gap: 20 },
      text('lb_name', 'big'),
      line(
        { justify: 'center' },
        text('lb_sjq', 'value', { fontSize: 30 }),
        text('lb_sjh', 'gain', { fontSize: 30 }),
      ),
      field('lb_time', '消耗时间：'),
    ),
  ),
  foot(button('btn_sj', '开工', 'grand', 'wide')),
);

/**
 * `btn_js` is also the name of the button on a building's spot; they are separate objects, each
 * found in its own tree.
 */
export const speedupUIUI = popup(
  '加速升级',
  portrait,
  cost('lb_num', { caption: '本次加速升级需要消耗', icon: 'img_yb' }),
  foot(button('btn_js', '加 速', 'grand', 'wide')),
);

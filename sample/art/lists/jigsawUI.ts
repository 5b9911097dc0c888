/** The jigsaws: their pieces, the board that they lie on, and the buttons that choose one. */
import { BOARD, MAP_BUTTON, PIECE, pieceSkin } from '../../../src/layouts/modules/jigsawUI/jigsawUIUI';
import { FRAGMENTS, MAPS } from '../../../src/protocol/travel';
import { fill, glowing, line, outline, placed, roundedBox, within } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { writeGold } from '../kit/text';
import { area } from '../parts/area';
import { cell } from '../parts/cell';
import { icon } from '../parts/icon';
import { goldRim, rays } from '../parts/ornament';
import { lacquerBox } from '../parts/panel';
import { choice, type Picture, type Pictures, roundFace } from '../picture';
import { drawJigsaw, drawPiece, jigsaws, pieceShape } from '../scenes/jigsaws';

/**
 * The same side goes in as width and height, so such a picture cannot come out oblong by mistake.
 */
const square = (side: number, draw: Picture['draw']): Picture => ({ width: side, height: side, draw });

/**
 * A strip of the jigsaw itself serves as the button's ground, so the button changes along with the
 * picture it opens.
 */
const mapButton = (map: number): Picture => ({
  ...MAP_BUTTON,
  draw(ctx, { width, height }) {
    const shape = roundedBox(2, 2, width - 4, height - 8, 12);
    // Scales the jigsaw to the button's full width and lifts it by 22; the clip drops what reaches
    // past the shape.
    within(ctx, shape, () =>
      placed(ctx, { y: -22, stretchX: width / BOARD.picture }, () => drawJigsaw(ctx, map)),
    );
    // A thin veil over the picture, under rim and title, so the gold letters stand out from it.
    fill(ctx, shape, withAlpha('#2A1430', 0.3));
    outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 2.4);
    // Maps count from 1 while the list counts from 0, hence map - 1.
    writeGold(ctx, jigsaws[map - 1].name, width / 2, height / 2, 38, { align: 'center', spread: 4 });
  },
});

/**
 * The side is enlarged by a knob at both ends, so a piece with knobs sticking out is not cut off.
 * Whoever places a piece must allow for that margin.
 */
const piece = (map: number, fragment: number) =>
  square(PIECE.side + 2 * PIECE.knob, (ctx) => drawPiece(ctx, map, fragment));

/**
 * The four buttons stand for maps 1 to 4 in this order. The last entry makes one picture for every
 * pairing of map and fragment, named by pieceSkin.
 */
export default {
  'jigsawUI/btn_dt.png': mapButton(1),
  'jigsawUI/btn_pl.png': mapButton(2),
  'jigsawUI/btn_tt.png': mapButton(3),
  'jigsawUI/btn_df.png': mapButton(4),
  'jigsawUI/selectBox1.png': {
    width: MAP_BUTTON.width + 20,
    height: MAP_BUTTON.height + 16,
    draw(ctx, { width, height }) {
      // The picture is 20 wider than the button, and the frame is set in by 9, so when centred it
      // runs one unit outside the button at left and right.
      const frame = roundedBox(9, 9, width - 18, height - 18, 14);
      // The broad red line with its glow goes first; the thin gold one then runs along its middle
      // and leaves red at both sides.
      glowing(ctx, '#FFC94A', 6, () => line(ctx, frame, '#BC3430', 7));
      line(ctx, frame, '#FFE894', 2.5);
    },
  },
  'jigsawUI/selectBox2.png': choice(),
  'jigsawUI/img_lbsl.png': roundFace(undefined, 'danger'),
  'jigsawUI/img_d1.png': square(100, (ctx) => cell(ctx, 3, 2, 94, 0)),
  'jigsawUI/img_bg.png': square(BOARD.picture + 2 * BOARD.rim, (ctx, { width, height }) => {
    lacquerBox(ctx, area(2, 2, width - 4, height - 4), 14);
    // Steps past the rim, so the shapes of the pieces can be drawn in the picture's own measures;
    // without it the slots would lie under the frame.
    placed(ctx, { x: BOARD.rim, y: BOARD.rim }, () => {
      // Faint outlines of all the slots show where pieces belong on the empty board.
      for (const fragment of FRAGMENTS) line(ctx, pieceShape(fragment), withAlpha('#F4C868', 0.4), 1.5);
    });
  }),
  'jigsawUI/img_whole.png': square(400, (ctx) => {
    // Rays first, then chest, then words, so the light stays behind both.
    rays(ctx, 200, 190, [190, 140], 0.8);
    icon(ctx, 'open-treasure-chest', 200, 176, 190, ['#D8862E', '#FFE894', '#BC3430']);
    writeGold(ctx, '已集齐', 200, 316, 56, { align: 'center', spread: 4 });
  }),
  ...Object.fromEntries(
    MAPS.flatMap((map) => FRAGMENTS.map((fragment) => [pieceSkin(map, fragment), piece(map, fragment)])),
  ),
} satisfies Pictures;

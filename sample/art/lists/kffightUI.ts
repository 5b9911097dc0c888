/** What lies over the battlefield. */
import { CELL } from '../../../src/formats/walkGrid';
import { MAP_PICTURE } from '../../../src/layouts/copyUI/kffightUI/bosses';
import { Sheet } from '../../data/Sheet';
import { drawMap } from '../../maps/picture';
import { outlineOf, planOf } from '../../maps/plan';
import { placed } from '../kit/brush';
import type { Hour } from '../land/backdrop';
import type { Cut } from '../land/hills';
import { digits, lamp, type Picture, type Pictures } from '../picture';

/** The very map that is walked on, made small. */
const overview: Picture = {
  ...MAP_PICTURE,
  stretched: true,
  draw(ctx, { width }) {
    // The first row of the battle table alone decides which map is shown; later rows are not
    // looked at.
    const id = new Sheet('sample/tables/kf_battle_config.tsv').rows[0].cells.map_id;
    // The exclamation mark takes for granted that the map table has a row with this id. Without
    // one, reading the cells throws while the picture is being drawn.
    const row = new Sheet('sample/tables/map.tsv').rows.find(({ cells }) => cells.id === id)!.cells;
    const outline = outlineOf(row);
    // The map is drawn in its own full measure and shrunk by the picture's width over the map's
    // width: a map 3200 wide in a picture 320 wide gets 0.1.
    placed(ctx, { stretchX: width / (outline.cols * CELL) }, () =>
      drawMap(ctx, planOf(outline), row['~hour'] as Hour, row['~hills'] as Cut, outline.seed),
    );
  },
};

export default {
  'kffightUI/map.jpg': overview,
  'kffightUI/bz.png': { ...lamp('#FF6A55', '#B01E28'), width: 22, height: 22 },
  'kffightUI/sz.png': digits('gold', { glyphs: '0123456789', cell: 26, height: 38 }),
} satisfies Pictures;

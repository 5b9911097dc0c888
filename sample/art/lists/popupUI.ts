/** Pop-ups that every part of the game shares: rewards, power gained, toasts, ways to get something. */
import { crestTitle, rewardBand } from '../frames';
import { placed } from '../kit/brush';
import { darkPlate, digits, goldWords, type Pictures, solidPlate } from '../picture';
import { stand } from '../scenes/heroes';
import { houses } from '../scenes/houses';
import { placePoster } from '../scenes/places';

const glyphs = '0123456789';

const [, , , pavilion] = houses;

/** A teacher before the pavilion, over every help text. */
const help = placePoster({ hour: 'noon', seed: 66 }, (ctx) => {
  placed(ctx, { x: 36, stretchX: 0.84 }, pavilion);
  stand(ctx, { who: '1250', x: -70, y: 4, scale: 0.38, flip: true });
});

export default {
  'popupUI/help.png': help,
  'popupUI/bg1.png': rewardBand('恭喜获得'),
  'popupUI/ipbt1.png': crestTitle('升星成功'),
  'popupUI/ipbt2.png': crestTitle('提升成功'),
  'popupUI/ipbt3.png': crestTitle('封神成功'),
  'popupUI/d9.png': { ...darkPlate, width: 720, height: 33 },
  'popupUI/img_sxd.png': solidPlate,
  'popupUI/img_zld.png': { ...solidPlate, width: 398, height: 112 },
  'popupUI/img_zl.png': goldWords('战力', 38),
  'popupUI/img_sz.png': digits('gold', { glyphs, cell: 30, height: 52 }),
  'popupUI/img_sz2.png': digits('heal', { glyphs, cell: 26, height: 44 }),
  'popupUI/img_jia.png': digits('heal', { glyphs: '+', cell: 26, height: 44 }),
} satisfies Pictures;

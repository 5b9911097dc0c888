/** The hall of fight souls. */
import { goldWords, medal, type Pictures, plaque, thing } from '../picture';

const dans = [
  ['青铜', 'round-shield', 'earth'],
  ['白银', 'crossed-swords', 'grey'],
  ['黄金', 'laurels-trophy', 'gold'],
  ['铂金', 'winged-sword', 'jade'],
  ['钻石', 'cut-diamond', 'azure'],
  ['王者', 'crown', 'red'],
] as const;

const BOX = { size: 84 };

export default {
  'fightsoulUI/img_success.png': plaque('连胜达成', { width: 452, height: 124, size: 60, spread: 8 }),
  'fightsoulUI/img_hb1.png': thing('trophy-cup', '#F4C040', { size: 48 }),
  'fightsoulUI/img_hb2.png': thing('trophy-cup', '#CDBBA8', { size: 48 }),
  'fightsoulUI/img_box1.png': thing('locked-chest', '#C08A52', BOX),
  'fightsoulUI/img_box2.png': thing('locked-chest', '#7FA8D8', BOX),
  'fightsoulUI/img_box3.png': thing('locked-chest', '#E0584A', BOX),
  'fightsoulUI/img_box4.png': thing('open-treasure-chest', '#F4C868', BOX),
  'fightsoulUI/img_box5.png': thing('open-treasure-chest', '#9FD8FF', BOX),
  ...Object.fromEntries(
    dans.flatMap(([name, sign, enamel], index) => [
      [`fightsoulUI/a${index + 1}.png`, goldWords(name, 34)],
      [`fightsoulUI/b${index + 1}.png`, medal(sign, enamel, '', 120)],
    ]),
  ),
} satisfies Pictures;

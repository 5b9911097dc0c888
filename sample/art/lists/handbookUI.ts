/** The collection of heroes: cards by quality, marks of factions. */
import { heroCard } from '../frames';
import { faction, type Pictures, ribbon, seared } from '../picture';

export default {
  'handbookUI/bt.png': ribbon('英雄图鉴'),
  'handbookUI/img_jh.png': seared('已激活'),
  ...Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map((rank) => [`handbookUI/card${rank}.png`, heroCard(rank)])),
  ...Object.fromEntries(
    [0, 1, 2, 3, 4].map((index) => [`handbookUI/sx${index + 1}.png`, faction(index, 40)]),
  ),
} satisfies Pictures;

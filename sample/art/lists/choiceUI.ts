/** Choosing the first hero. */
import { cloud } from '../land/sky';
import { darkBar, faction, greatFace, type Picture, type Pictures, plaque, starFace } from '../picture';
import { jadeDisc } from '../scenes/moonGate';

/** Where a hero waits to be chosen: a jade disc on two clouds. */
const stand: Picture = {
  width: 480,
  height: 160,
  draw: (ctx) => {
    jadeDisc(ctx, 240, 64);
    cloud(ctx, 142, 102, 0.95, '#FFF8EA', 1, '#E2A445');
    cloud(ctx, 342, 104, 0.9, '#FFF8EA', 1, '#E2A445');
  },
};

export default {
  'choiceUI/bt.png': plaque('选择英雄'),
  'choiceUI/stand.png': stand,
  'choiceUI/input_mz.png': darkBar,
  'choiceUI/btn_jr.png': greatFace('进入游戏'),
  'choiceUI/faction2.png': faction(1, 44),
  'choiceUI/faction4.png': faction(3, 44),
  'choiceUI/faction5.png': faction(4, 44),
  'choiceUI/xx1.png': starFace(),
  'choiceUI/xx2.png': starFace(false),
} satisfies Pictures;

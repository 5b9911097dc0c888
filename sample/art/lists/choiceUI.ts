/** Choosing the first hero. */
import { darkBar, faction, greatFace, type Pictures, plaque, starFace } from '../picture';
import { cloudStand } from '../scenes/moonGate';

export default {
  'choiceUI/bt.png': plaque('选择英雄'),
  'choiceUI/stand.png': cloudStand,
  'choiceUI/input_mz.png': darkBar,
  'choiceUI/btn_jr.png': greatFace('进入游戏'),
  'choiceUI/faction2.png': faction(1, 44),
  'choiceUI/faction4.png': faction(3, 44),
  'choiceUI/faction5.png': faction(4, 44),
  'choiceUI/xx1.png': starFace(),
  'choiceUI/xx2.png': starFace(false),
} satisfies Pictures;

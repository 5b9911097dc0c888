/** Choosing the first hero. */
import { darkPlate, greatFace, type Pictures, plaque, starFace } from '../picture';

export default {
  'choiceUI/bt.png': plaque('选择英雄'),
  'choiceUI/input_mz.png': darkPlate,
  'choiceUI/btn_jr.png': greatFace('进入游戏'),
  'choiceUI/xx1.png': starFace(),
  'choiceUI/xx2.png': starFace(false),
} satisfies Pictures;

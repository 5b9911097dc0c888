/** Choosing the first hero. */
import { darkBar, faction, greatFace, type Pictures, plaque, starFace } from '../picture';
import { cloudStand } from '../scenes/moonGate';

/**
 * The faction drawing counts from 0 and its file from 1, so faction1 holds index 0. The second
 * star differs from the first by the false passed to it.
 */
export default {
  'choiceUI/bt.png': plaque('选择英雄'),
  'choiceUI/stand.png': cloudStand,
  'choiceUI/input_mz.png': darkBar,
  'choiceUI/btn_jr.png': greatFace('进入游戏'),
  ...Object.fromEntries(
    [0, 1, 2, 3, 4].map((index) => [`choiceUI/faction${index + 1}.png`, faction(index, 44)]),
  ),
  'choiceUI/xx1.png': starFace(),
  'choiceUI/xx2.png': starFace(false),
} satisfies Pictures;

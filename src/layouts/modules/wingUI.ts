import { at, row } from '../kit';
import { companionScreen, levelPage, starLine, wearButton } from './companions';

export const mainUIUI = companionScreen('羽翼', 'spr_wing', { hour: 'night', seed: 28, lake: true }, [
  '升 阶',
  '技 能',
  '锐 化',
]);

export const wingUIUI = levelPage(
  '升星经验',
  wearButton('btn_pd', '佩戴'),
  at(140, 534, row({ ground: 'plate', width: 384, pad: [4, 12, 4, 12] }, starLine())),
);

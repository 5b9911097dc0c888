import { at, medal, page, picture, stage, tabs } from '../../kit';
import { godPennant, namePlate } from '../parts';

/** A hero on its stage, above the pages that tell about it. */
export const detailsUIUI = page(
  '英雄详情',
  stage(
    'spr_card',
    namePlate,
    at(636, 16, picture('img_sx', '', 70)),
    at(647, 92, godPennant),
    at(14, 384, medal('btn_sjyl', '升星预览', 'star-formation', 'gold')),
    at(124, 384, medal('btn_ysyl', '元神形态', 'spiral-bloom', 'azure')),
    at(492, 384, medal('btn_hq', '获取途径', 'treasure-map', 'jade')),
    at(602, 384, medal('btn_xz', '下阵', 'vertical-banner', 'red')),
  ),
  tabs('tab_btn', ['属性技能', '仙缘效果', '培养天赋', '元神属性']),
);

import { at, page, round, stage, tabs } from '../../kit';
import { godPennant, namePlate } from '../parts';

/** The hero in training on its stage, above the page of one of five tabs. */
export const mainUIUI = page(
  '英雄养成',
  stage(
    'spr_card',
    namePlate,
    at(552, 18, godPennant),
    at(14, 416, round('btn_zuo', 'previous')),
    at(648, 416, round('btn_you', 'next')),
  ),
  tabs('tab_btn', ['升级', '培养', '灵魂', '资质', '魔神']),
);

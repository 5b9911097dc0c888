/*
 * Builds the mount screen and its levelling page from shared companion templates.
 */
import { companionScreen, levelPage, wearButton } from './companions';

export const mainUI = companionScreen('坐骑', 'spr_mount', { hour: 'noon', seed: 22 }, ['升 级', '技 能']);

export const mountsUIUI = levelPage('升级经验', wearButton('btn_cq', '乘骑'));

/** The last page before the game. */
import { darkBar, greatFace, lamp, medal, type Pictures } from '../picture';
import { lampValley } from '../scenes/lampValley';

/**
 * The last three lamps differ in nothing but their two colours, so they can take each other's
 * place without anything moving.
 */
export default {
  'loginUI/img_bg.jpg': lampValley,
  'loginUI/btn_notice.png': medal('scroll-unfurled', 'plum', '公告', 72),
  'loginUI/btn_xf.png': darkBar,
  'loginUI/btn_ksyx.png': greatFace('开始游戏'),
  'loginUI/img_ztw.png': lamp('#B9AFB4', '#5C5258'),
  'loginUI/img_ztx.png': lamp('#82E85A', '#1C7A40'),
  'loginUI/img_zth.png': lamp('#FF6A3A', '#C8261E'),
} satisfies Pictures;

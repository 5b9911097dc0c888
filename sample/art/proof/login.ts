/** The first page. */
import { type Context, placed } from '../kit/brush';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { area } from '../parts/area';
import { button } from '../parts/button';
import { functionMedallion } from '../parts/medallion';
import { lacquerBox } from '../parts/panel';
import { lamp } from '../picture';
import { lampValley } from '../scenes/lampValley';
import { logo } from '../scenes/logo';

/**
 * Paints the login page over a valley that fills the whole canvas and so has to come first. Logo,
 * notice medallion, server box and start button follow from top to bottom, and the notes are set
 * as centred lines at the foot.
 */
const notes = [
  '抵制不良游戏，拒绝盗版游戏。 注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。 合理安排时间，享受健康生活。',
  '本游戏适合18周岁以上的用户使用',
];

export function login(ctx: Context) {
  lampValley.draw(ctx, area(0, 0, 720, 1280), 'normal');
  // The logo is drawn from its own origin and then moved; 140 + 440 + 140 = 720 centres it.
  placed(ctx, { x: 140, y: 88 }, () => logo().draw(ctx, area(0, 0, 440, 224), 'normal'));
  functionMedallion(ctx, 54, 92, 34, 'plum', 'scroll-unfurled', '公告', { size: 18 });
  lacquerBox(ctx, area(150, 968, 420, 62), 31);
  // Sits inside the server box, so it must be drawn after it.
  placed(ctx, { x: 176, y: 990 }, () => lamp('#FF6A3A', '#C8261E').draw(ctx, area(0, 0, 20, 20), 'normal'));
  write(ctx, '128服  青岚初晓', 212, 1000, 25, '#FFF6E0');
  write(ctx, '选择服务器', 544, 1000, 19, '#F6C66E', { align: 'right' });
  button(ctx, area(218, 1052, 284, 92), '开始游戏', {
    tone: 'grand',
    size: 42,
    face: font.title,
    spread: 6,
    radius: 30,
    strokeWidth: 8,
  });
  notes.forEach((note, index) => {
    write(ctx, note, 360, 1186 + index * 26, 17, '#E9D7C4', { align: 'center', face: font.body });
  });
}

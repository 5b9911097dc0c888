/** Fills what the screens of the fight-soul hall share: cups, a dan, an opponent. */
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { fightsoulFoeUI } from '../../layouts/copyUI/fightsoulUI/fightsoulmainUIUI';
import { cupSkins, danSkin } from '../../layouts/copyUI/fightsoulUI/parts';
import type { StruckFigthSoulEnemy } from '../../protocol/fightSoul';
import { showHead, showVip } from '../../social/showPerson';

const UNLIT = 0.4;

/**
 * Lights the first cups and dims the rest: with `lit` 2 and five cups, indexes 0 and 1 are lit and
 * the other three fade to 0.4. The children have to be Images, as the cast checks nothing.
 */
export function showCups(box: Control, lit: number) {
  box.children.forEach((cup, index) => {
    (cup as Image).skin = index < lit ? cupSkins.lit : cupSkins.dark;
    cup.alpha = index < lit ? 1 : UNLIT;
  });
}

export function showDan(badge: Image, name: Image, dan: number) {
  badge.skin = danSkin(dan);
  name.skin = `fightsoulUI/a${dan}.png`;
}

/**
 * Asks for just these six controls, so the hall's cells and the revenge rows can share it. The
 * power is written in full; a caller who wants it shortened sets fc_num afterwards.
 */
export function showOpponent(
  cell: Pick<
    LayoutOf<typeof fightsoulFoeUI>,
    'img_head' | 'img_vipd' | 'list_cup' | 'lb_lv' | 'lb_name' | 'fc_num'
  >,
  { head, vip, lv, name, power, cup }: StruckFigthSoulEnemy,
) {
  showHead(cell.img_head, head);
  showVip(cell.img_vipd, vip);
  showCups(cell.list_cup, cup);
  cell.lb_lv.text = `Lv.${lv}`;
  cell.lb_name.text = name;
  cell.fc_num.text = power;
}

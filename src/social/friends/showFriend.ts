/** Fills the rows of the friends' pages. */

import { levelText } from '../../core/values/levelText';
import { StringUtils } from '../../core/values/StringUtils';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import type { StruckFriendInfo } from '../../protocol/friends';
import { showHeadOf, showOnline, showVip } from '../showPerson';

interface PersonCard {
  img_head: Image;
  img_vipd: Control;
  lb_name: Label;
  lb_lv: Label;
  lb_zx?: Label;
}

type Who = Pick<StruckFriendInfo, 'iconId' | 'vip' | 'lv' | 'is_online'>;

export function showCard(row: PersonCard, name: string, who: Who) {
  showHeadOf(row.img_head, who.iconId);
  showVip(row.img_vipd, who.vip);
  row.lb_name.text = name;
  row.lb_lv.text = levelText(who.lv);
  if (row.lb_zx) showOnline(row.lb_zx, who.is_online);
}

export function showFriend(row: PersonCard & { fc_num: Label; fc_dw: Label }, friend: StruckFriendInfo) {
  showCard(row, friend.nickname, friend);
  const digits = StringUtils.getNewNumberLabel(friend.fight);
  row.fc_num.text = digits;
  row.fc_dw.text = StringUtils.getNumberLabel(friend.fight).slice(digits.length);
}

/** Fills what the rows of other players share: head, VIP level, level, whether they are there. */
import { LanguageManager } from '../core/data/LanguageManager';
import { GameConfig } from '../core/GameConfig';
import type { Control } from '../engine/controls/Control';
import type { Image } from '../engine/controls/Image';
import type { Label } from '../engine/controls/Label';
import { FashionModel } from '../growth/fashion/FashionModel';
import { ink } from '../layouts/kit/look';

const ONLINE = 46;
const OFFLINE = 47;

/** `head`: the number of the picture itself; 1 and 2 are the plain heads of the sexes. */
export function showHead(picture: Image, head: number) {
  picture.skin = `${GameConfig.iconPath}head/${head}.png`;
}

/** `look`: the body look that somebody wears, 0 for none; where their sex isn't told, it may be a picture's number. */
export function showHeadOf(picture: Image, look: number, sex = 0) {
  picture.skin = FashionModel.instance.headPath(look, sex);
}

/** Fills a `vipTag`, which is away at level 0. */
export function showVip(tag: Control, level: number) {
  tag.visible = level > 0;
  tag.getChildAt<Label>(0).text = `VIP${level}`;
}

export function showOnline(label: Label, state: number) {
  label.text = LanguageManager.getLang(state === 1 ? ONLINE : OFFLINE);
  label.color = state === 1 ? ink.gain : ink.faint;
}

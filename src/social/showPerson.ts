/** Fills what the rows of other players share: head, VIP level, level, whether they are there. */
import { LanguageManager } from '../core/data/LanguageManager';
import type { Control } from '../engine/controls/Control';
import type { Image } from '../engine/controls/Image';
import type { Label } from '../engine/controls/Label';
import { FashionModel } from '../growth/fashion/FashionModel';
import { ink } from '../layouts/kit/look';

const ONLINE = 46;
const OFFLINE = 47;

/** `head`: the number of a head picture, or a body look. */
export function showHead(picture: Image, head: number) {
  picture.skin = FashionModel.instance.headPath(head, 0);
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

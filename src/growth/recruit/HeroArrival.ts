import { assign } from '../../basics/assign';
import type { GeneralBaseVo } from '../../config/heroes';
import { Effect } from '../../core/effects/Effect';
import { SoundManager } from '../../core/effects/SoundManager';
import { SpineEnum } from '../../core/effects/SpineEnum';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GeneralModel } from '../../heroes/GeneralModel';
import { showStarList } from '../../heroes/showHero';
import { SCREEN } from '../../layouts/kit/look';
import type { openshowUI, recruitshowUI } from '../../layouts/popupUI/recruitUI/results';
import { BURST, EffectChain, GATHERING } from './EffectChain';
import { RecruitModel } from './RecruitModel';

type View = LayoutOf<typeof recruitshowUI> | LayoutOf<typeof openshowUI>;

/**
 * How much is made of a hero, from a number of stars on: the size of the rays, the lanterns that rise, and the
 * milliseconds for which the dais stays empty.
 */
const rarities = [
  { stars: 0, rays: 0, lamps: 0, suspense: 0 },
  { stars: 4, rays: 1.8, lamps: 7, suspense: 0 },
  { stars: 6, rays: 3, lamps: 20, suspense: 800 },
];
export const GREAT = rarities[2].stars;

const HERO_SCALE = 1.4;
/** Milliseconds. The name and the stars count from when the hero steps out of the light. */
const times = { FLASH: 520, ENTER: 420, NAME: 260, FIRST_STAR: 520, NEXT_STAR: 130, LAMP: 5200 };
const LAMP = 128;

/** Fills a `heroTitle`. */
export function showHeroTitle(view: Pick<View, 'img_name' | 'img_pz' | 'list_xx'>, hero: GeneralBaseVo) {
  view.img_name.skin = hero.nameSkin;
  view.img_pz.visible = hero.quality > 1;
  view.img_pz.skin = `detailsUI/${hero.rawQuality}.png`;
  showStarList(view.list_xx, GeneralModel.instance.getStarList(hero.id));
}

/** A hero steps out of the light onto the dais, and the stars are counted out. The rarer, the grander. */
export class HeroArrival {
  private readonly _card: CardGeneralRender;
  private readonly _light = new EffectChain();

  constructor(private readonly _view: View) {
    this._card = new CardGeneralRender().standOn(_view.spr_card, HERO_SCALE);
  }

  /** Takes the next hero of the queue, and answers who that is. */
  start(): GeneralBaseVo | undefined {
    const view = this._view;
    const hero = GeneralModel.instance.baseVos.get(RecruitModel.instance.normalGenerals.pop() ?? 0);
    view.spr_card.alpha = 0;
    view.box_who.alpha = 0;
    if (!hero) return undefined;
    const rarity = rarities.filter(({ stars }) => hero.star >= stars).length - 1;
    const { suspense } = rarities[rarity];
    for (const [index, sky] of view.img_d1.children.entries()) sky.visible = index === rarity;
    showHeroTitle(view, hero);
    const saying = GeneralModel.instance.skillVos.get(hero.skill_id)?.name;
    view.lb_motto.text = saying ? `「${saying}」` : '';
    this._card.dataSource = hero;
    if (suspense) {
      view.img_d1.alpha = 0.3;
      this._light.play([GATHERING], { parent: view.spr_burst, scale: 2.4 });
      timer.once(suspense, this, this._enter, [hero, rarity]);
    } else this._enter(hero, rarity);
    return hero;
  }

  stop() {
    const { spr_card, box_who, img_flash, spr_rays, spr_lamps, list_xx } = this._view;
    timer.clearAll(this);
    for (const moved of [spr_card, box_who, img_flash]) Tween.clearAll(moved);
    for (const lamp of [...spr_lamps.children]) lamp.destroy();
    for (const star of list_xx.children) Effect.removeEffect('starup', star);
    Effect.removeEffect('light', spr_rays);
    img_flash.visible = false;
    this._light.clear();
    this._card.stopEeffect();
  }

  private _enter(hero: GeneralBaseVo, rarity: number) {
    const { img_d1, spr_card, spr_rays, spr_burst, box_who, img_flash, list_xx } = this._view;
    const { rays, lamps } = rarities[rarity];
    SoundManager.playCue(rarity ? 'success' : 'upgrade');
    img_d1.alpha = 1;
    this._light.play([BURST], { parent: spr_burst, scale: 1.6 + rarity * 0.6 });
    Tween.to(spr_card.scale(0.6), { alpha: 1, scaleX: 1, scaleY: 1 }, times.ENTER, ease.backOut);
    Tween.to(box_who, { alpha: 1 }, times.ENTER, ease.quadOut, undefined, times.NAME);
    for (const [index, star] of list_xx.children.entries()) {
      star.alpha = Number(index >= hero.star);
      if (index < hero.star)
        timer.once(times.FIRST_STAR + index * times.NEXT_STAR, this, this._lightStar, [star], {
          replace: false,
        });
    }
    if (!rarity) return;
    assign(img_flash, { visible: true, alpha: 0.45 * rarity });
    Tween.to(img_flash, { alpha: 0 }, times.FLASH, ease.quadOut);
    Effect.addEffect('light', spr_rays.scale(rays));
    for (let index = 0; index < lamps; index++) this._releaseLamp(index / lamps);
    timer.once(times.ENTER, this, this._showOff);
  }

  private _lightStar(star: Control) {
    star.alpha = 1;
    Effect.addEffect('starup', star, 0, 0, false);
  }

  private _showOff() {
    this._card.changePlay(SpineEnum.SKILL, false);
    timer.once(this._card.getPlayTime(), this, this._rest);
  }

  private _rest() {
    this._card.changePlay(SpineEnum.WAIT);
  }

  /** `across`: where it rises, from 0 at the left to 1 at the right. */
  private _releaseLamp(across: number) {
    const lamp = this._view.spr_lamps.addChild(new Image().size(LAMP, LAMP));
    const near = 0.45 + Math.random() * 0.6;
    lamp.skin = 'recruitUI/lamp.png';
    lamp.scale(near).pos(across * (SCREEN.width - LAMP / 2), 560 + Math.random() * 380);
    Tween.to(lamp, { y: 0 }, times.LAMP / near, ease.sineIn);
    Tween.to(lamp, { alpha: 0 }, times.LAMP / near, ease.quintIn, Handler.create(lamp, lamp.destroy));
  }
}

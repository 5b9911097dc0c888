/*
 * Fills and shows a popup for one success, passed as a kind and what it is about: either a
 * StruckGeneral or a training reply. Both are brought to one hero, one record and three figures
 * before drawing. A second flushData may come while the popup stands, so the star effects of the
 * earlier one are removed there as well as in unSubscribe.
 */
import type { GeneralBaseVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Effect } from '../../core/effects/Effect';
import { SoundManager } from '../../core/effects/SoundManager';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GeneralModel } from '../../heroes/GeneralModel';
import { type Success, SuccessKind } from '../../heroes/Success';
import { showStarList } from '../../heroes/showHero';
import { GoodsModel } from '../../items/GoodsModel';
import { improveUIUI } from '../../layouts/popupUI/improveUIUI';
import { SoulForm } from '../../protocol/heroes';
import { StruckGeneral } from '../../protocol/records';

const texts = { DEIFIED: 49, CONGRATULATIONS: 280, ATTACK_FORM: 281, DEFENCE_FORM: 282 };
const effects = { RAYS: 'light', NEW_STAR: 'starup' };
const scales = { HERO: 1, RAYS: 2 };

const model = GeneralModel.instance;

/** Celebrates a hero's new star, culture level, soul form or deifying. A newer success replaces the one shown. */
export class UpgradePanelMoudle extends screen(improveUIUI) {
  private readonly _card = new CardGeneralRender().standOn(this.view.spr_card, scales.HERO);

  constructor() {
    super();
    this.view.spr_light.scale(scales.RAYS);
    this.onTap(this.view.btn_qr, this.hide);
  }

  override flushData([kind, about]: Success) {
    const { view } = this;
    const isHero = about instanceof StruckGeneral;
    // A reply names its hero only by id, which is looked up among the detailed heroes and then in
    // the goods list.
    const hero = isHero
      ? about
      : (model.getDetailedByID(about.id) ?? GoodsModel.install.goodslist.get(about.id));
    const record = model.recordOf(hero ?? { goods_id: 0 });
    // The first three entries of info have to be attack, defence and hp, in this order; further
    // ones are ignored.
    const [att, def, hp] = isHero
      ? [about.att, about.def, about.hp]
      : about.info.map(({ add_num }) => add_num);
    view.img_type.skin = `popupUI/ipbt${kind}.png`;
    view.lb_gj.text = att;
    view.lb_fy.text = def;
    view.lb_sm.text = hp;
    this._card.dataSource = hero;

    const isStar = kind === SuccessKind.STAR;
    // A star is told by the row of stars, everything else by the headline, so the one not in use
    // is emptied.
    view.lb_zz.text = isStar ? '' : headline(record, about);
    showStarList(view.list_xx, isStar ? model.getStarList(record.id) : []);
    this._putOutStars();
    // Star 5 sits at index 4. For star 0 the index is -1, star is undefined and no effect is
    // added.
    const star = view.list_xx.children[record.star - 1];
    if (isStar && star) Effect.addEffect(effects.NEW_STAR, star, 0, 0, false);
    Effect.addEffect(effects.RAYS, view.spr_light);
    SoundManager.playCue('success');
    // A soul form's power arrives before its hero does, and its notice would cover the face.
    UIManager.hide(UIEnum.POWER_UP);
    this.show();
  }

  protected override unSubscribe() {
    Effect.removeEffect(effects.RAYS, this.view.spr_light);
    this._putOutStars();
    this._card.stopEeffect();
  }

  private _putOutStars() {
    for (const star of this.view.list_xx.children) Effect.removeEffect(effects.NEW_STAR, star);
  }
}

function headline({ name }: GeneralBaseVo, { isGod, state, streng }: Partial<StruckGeneral>): string {
  // Anything but ATTACK picks the defence text here, but the text is used only if state is set.
  const form = state === SoulForm.ATTACK ? texts.ATTACK_FORM : texts.DEFENCE_FORM;
  // Parts that do not apply are empty, so the name may end the line; a streng of 3 adds +3 after
  // it.
  return [
    LanguageManager.getLang(texts.CONGRATULATIONS),
    isGod ? LanguageManager.getLang(texts.DEIFIED) : '',
    name,
    state ? LanguageManager.getLang(form) : '',
    streng ? `+${streng}` : '',
  ].join('');
}

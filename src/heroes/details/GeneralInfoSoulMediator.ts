/*
 * Compares the two soul forms of the hero that GENERALPANEL_INFO_SOUL hands over and sends the
 * player's choice. `_present` keeps the hero, draws what the tables and the hero itself tell, and
 * asks the server for the attributes, which arrive later in `onRspd10903`. A first choice and a
 * change both end in `_choose`, which sends the form and closes the screen. The buttons and the
 * request all work on the one stored hero.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showAttributes } from '../../core/screens/show';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { effectLineUI, evolutionUIUI } from '../../layouts/generalUI/evolutionUIUI';
import { ink } from '../../layouts/kit/look';
import { Rqst10903, Rqst10904, Rspd10903, SOUL_FORM_LEVEL, SoulForm } from '../../protocol/heroes';
import { StruckGeneral } from '../../protocol/records';
import { GeneralModel } from '../GeneralModel';
import { HeroPlace } from '../HeroPlace';
import { soulLines } from './soulLines';

/**
 * Merged into the interface in EventEnum, so the event and its argument are typed beside the
 * screen that listens for it.
 */
declare module '../../core/EventEnum' {
  interface EventArgs {
    GENERALPANEL_INFO_SOUL: [hero: StruckGeneral];
  }
}

const model = GeneralModel.instance;

const EffectLine = rowOf(effectLineUI, (row, line: string) => {
  row.lb_ys.text = line;
});

/** A hero's two soul forms side by side: the first choice is free, every change costs an item. */
export class GeneralInfoSoulMediator extends screen(evolutionUIUI) {
  private readonly _card = this.view.spr_card.addChild(new HeroPlace());
  private readonly _cardAtt = this.view.spr_gj.addChild(new HeroPlace());
  private readonly _cardDef = this.view.spr_fy.addChild(new HeroPlace());
  private readonly _attackLines = rows(this.view.list_ys1, EffectLine);
  private readonly _defenceLines = rows(this.view.list_ys2, EffectLine);
  private _hero = new StruckGeneral();

  constructor() {
    super();
    const { view } = this;
    this._cardAtt.light = 'attack';
    this._cardDef.light = 'defence';
    view.lb_locked.text = `元神达到${SOUL_FORM_LEVEL}阶后可选择形态`;
    // Heard from construction on, since this event opens the screen; a listener added in
    // `subscribe` would come too late for the first one.
    MessageManager.on(EventEnum.GENERALPANEL_INFO_SOUL, this, this._present);
    ClientSocket.addRspd(Rspd10903, this, this.onRspd10903);
    this.onTap(view.btn_xz1, this._choose, SoulForm.ATTACK);
    this.onTap(view.btn_xz2, this._choose, SoulForm.DEFENCE);
    this.onTap(view.btn_zh, this._convert);
    this.onTap(view.lb_hq, this.onGainHandler);
  }

  protected override subscribe() {
    // Of all that is drawn here only the price depends on the goods the player owns, so the rest
    // stays as it is.
    this.hear(EventEnum.OWNED_UPDATE, this._drawPrice);
    // A higher VIP level makes the whole team stronger.
    this.hear(EventEnum.UPDATE_VIP, this._ask);
  }

  protected override unSubscribe() {
    // Empties the three cards on closing; `_drawForms` fills them again for the next hero.
    for (const place of [this._card, this._cardAtt, this._cardDef]) place.showHero();
  }

  onRspd10903({ att_list, def_list }: Rspd10903) {
    showAttributes(this.view.list_sx1, att_list);
    showAttributes(this.view.list_sx2, def_list);
  }

  private _present(hero: StruckGeneral) {
    this._hero = hero;
    this._drawForms();
    this._drawChoice();
    this._drawPrice();
    // A blank reply clears both lists, so the attributes of the hero shown before do not stand
    // there until the answer comes.
    this.onRspd10903(new Rspd10903());
    this._ask();
    this.show();
  }

  private _ask() {
    new Rqst10903(this._hero.id).send();
  }

  private _drawForms() {
    const record = model.recordOf(this._hero);
    this._card.showHero(record);
    for (const [place, title] of [
      [this._cardAtt, '攻击形态'],
      [this._cardDef, '防御形态'],
    ] as const) {
      // The empty list keeps star marks off the two forms. The title has to follow, because
      // `showHero` writes the hero's name into the same label.
      place.showHero(record, []);
      place.lb_name.text = title;
    }
    // No level is passed, so both lists show the effects of the highest level, whatever the hero
    // has reached.
    this._attackLines.array = soulLines(record, SoulForm.ATTACK);
    this._defenceLines.array = soulLines(record, SoulForm.DEFENCE);
  }

  private _drawChoice() {
    const { view } = this;
    const { state, soul_lv } = this._hero;
    // The first two boxes mark the form in use. Of the other three parts exactly one is visible:
    // the change once a form is chosen, the choice without a form from SOUL_FORM_LEVEL on, and the
    // locked text below that level.
    view.box_gj.visible = state === SoulForm.ATTACK;
    view.box_fy.visible = state === SoulForm.DEFENCE;
    view.box_conversion.visible = state !== SoulForm.NONE;
    view.box_choice.visible = state === SoulForm.NONE && soul_lv >= SOUL_FORM_LEVEL;
    view.lb_locked.visible = !view.box_conversion.visible && !view.box_choice.visible;
  }

  private _drawPrice() {
    const { spr_item, lb_sl } = this.view;
    const { soulchange } = model.config;
    const owned = GoodsModel.install.getGoodsCount(soulchange);
    showGoods(spr_item, [soulchange]);
    // A change costs one item, so owning 3 reads 3/1; the colour turns to `short` only at 0.
    lb_sl.text = `${owned}/1`;
    lb_sl.color = owned ? ink.gain : ink.short;
  }

  private onGainHandler() {
    GoodsTool.showPath(model.config.soulchange);
  }

  private _convert() {
    // The price is checked here and not in `_choose`, which also serves the free first choice. The
    // form is then swapped: attack becomes defence, and otherwise attack is asked for.
    if (TipManager.checkGoods(model.config.soulchange, 1))
      this._choose(this._hero.state === SoulForm.ATTACK ? SoulForm.DEFENCE : SoulForm.ATTACK);
  }

  private _choose(form: number) {
    // The screen closes without waiting for a reply, and the stored hero keeps its old state.
    new Rqst10904(this._hero.id, form).send();
    this.hide();
  }
}

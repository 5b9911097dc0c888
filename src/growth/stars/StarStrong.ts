import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showGoods } from '../../items/cells/strip';
import { starupUIUI } from '../../layouts/modules/roleUI/starUI/starmainUIUI';
import { ALL_MAPS, Rqst13400, Rqst13401 } from '../../protocol/stars';
import { showStepPrice } from '../role/showStepPrice';
import { StarFigure } from './StarFigure';
import { StarModel } from './StarModel';

const AT_THE_TOP = 235;

const model = StarModel.instance;

/** One constellation in large, and the button that lights its next star. */
export class StarStrong extends screen(starupUIUI) {
  /** The element that is shown. */
  private _page = 0;
  private readonly _figures: StarFigure[] = [];
  private _currentMdr: StarFigure | undefined;

  protected override subscribe() {
    this.hear(EventEnum.START_STRONG, this._lit);
    this.hear(EventEnum.OWNED_UPDATE, this.updateSelectBtn);
    this.onTap(this.view.btn_dl, this.update);
    this.restDuring([Rqst13401], [this.view.btn_dl]);
  }

  override flushData(element: number) {
    this._page = element;
    this._figures[element] ??= new StarFigure(element, this.view);
    this._currentMdr = this._figures[element];
    this._currentMdr.light(model.currentOf(element)?.lv ?? 0);
    this._currentMdr.show();
    this.updateSelectBtn();
  }

  override hide() {
    this._currentMdr?.hide();
    this._currentMdr = undefined;
    super.hide();
    // The maps that are seen again.
    if (this.container.onStage) new Rqst13400(ALL_MAPS).send();
  }

  private _lit(element: number) {
    if (element !== this._page) return;
    this.flushData(element);
    const star = model.currentOf(element)?.lv ?? 0;
    this._currentMdr?.flash(star);
    SoundManager.playCue(star ? 'upgrade' : 'success');
  }

  private updateSelectBtn() {
    const { view } = this;
    const [current, next] = [model.currentOf(this._page), model.nextOf(this._page)];
    if (!current) return;
    const item = model.starConfigVo.starmap_item_id;
    showGoods(view.spr_item, [item]);
    view.lb_name.text = current.name;
    view.lb_lv.text = model.stepText(current);
    view.lb_kz1.text = model.counterText(current);
    view.lb_qsh.text = `${current.restraint_ratio / 100}%`;
    showStepPrice(view.lb_sl, item, next && current.cost);
    view.box_after.visible = view.img_yl.visible = !!next;
    view.btn_dl.label = !next
      ? LanguageManager.getLang(AT_THE_TOP)
      : next.rank > current.rank
        ? '突破'
        : '点亮';
    if (!next) return;
    view.lb_kz2.text = model.counterText(next);
    view.lb_hsh.text = `${next.restraint_ratio / 100}%`;
  }

  private update() {
    const current = model.currentOf(this._page);
    if (current && TipManager.checkGoods(model.starConfigVo.starmap_item_id, current.cost))
      new Rqst13401(this._page).send();
  }
}

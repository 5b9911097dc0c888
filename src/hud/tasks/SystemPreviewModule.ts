import { UserModel } from '../../account/player/UserModel';
import type { SystemPreviewVo } from '../../config/player';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { tintCard, tints } from '../../core/screens/show';
import { Handler } from '../../engine/Handler';
import { GoodsLacquerRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { previewCellUI, previewUIUI } from '../../layouts/modules/previewUIUI';
import { Rqst14801 } from '../../protocol/tasks';

const OPENS_AT = 343;
const NOT_IN_ORDER = 265;

const user = UserModel.instance;

/** The preview whose reward is the next to be claimed. */
const nextId = () => user.systemPreviewID || 1;

/** A description begins with the function's name and a colon. */
function partsOf(explan: string): [name: string, slogan: string] {
  const colon = explan.indexOf('：');
  return [explan.slice(0, Math.max(0, colon)), explan.slice(colon + 1)];
}

/** Whether the level is reached, the server decides. */
function claim({ id }: SystemPreviewVo) {
  if (id > nextId()) TipManager.install.showTip(NOT_IN_ORDER);
  else new Rqst14801(id).send();
}

const PreviewCell = rowOf(previewCellUI, (cell, preview: SystemPreviewVo) => {
  const isClaimed = preview.id < nextId();
  const isReached = preview.lv <= user.level;
  cell.img_tb.skin = preview.skin;
  const [name, slogan] = partsOf(preview.explan);
  cell.lb_name.text = name;
  cell.lb_desc.text = slogan.replace('，', '\n');
  tintCard(cell.img_bg, isReached && !isClaimed ? tints.GREEN : undefined);
  cell.lb_lv.text = preview.lv + LanguageManager.getLang(OPENS_AT);
  cell.btn_ylq.visible = isClaimed;
  cell.img_dd.visible = !isClaimed && !isReached;
  cell.btn_klq.visible = !isClaimed && isReached;
  cell.btn_klq.listen('tap', undefined, claim, [preview]);
});

/** The functions that open at higher levels. Each brings a reward, and these are claimed in their order. */
export class SystemPreviewModule extends screen(previewUIUI) {
  override showBg = true;
  private readonly _previews = rows(this.view.list_1, PreviewCell);

  constructor() {
    super();
    this._previews.array = [...user.systemPreviewVos.values()].sort((a, b) => a.id - b.id);
    this._previews.selectEnable = true;
    this._previews.selectHandler = Handler.create(this, this.onSelectHandler);
    this.onTap(this.view.btn_lq, this._claimChosen);
  }

  protected override subscribe() {
    this.hear(EventEnum.SYSTEMPREVIEW_UPDATE, this.updateView);
    // With all claimed nothing is chosen, and the last one stays in view.
    const last = this._previews.array.at(-1);
    if (last) this._drawDetail(last);
    this.updateView();
  }

  updateView() {
    const list = this._previews;
    const index = nextId() - 1;
    list.selectedIndex = index < list.length ? index : -1;
    list.scrollTo(Math.max(0, Math.min(index, list.length - 1) - list.repeatX));
    list.refresh();
    this.onSelectHandler();
  }

  onSelectHandler() {
    const preview = this._previews.selectedItem;
    this.view.btn_lq.visible = preview?.id === nextId();
    if (!preview) return;
    this.view.btn_lq.gray = preview.lv > user.level;
    this._drawDetail(preview);
  }

  private _drawDetail({ skin, explan, reward }: SystemPreviewVo) {
    this.view.img_gn.skin = skin;
    [this.view.lb_gnmc.text, this.view.lb_gnms.text] = partsOf(explan);
    showGoods(this.view.list_item, reward, { form: GoodsLacquerRender });
  }

  private _claimChosen() {
    if (this._previews.selectedItem) claim(this._previews.selectedItem);
  }
}

import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import type { UIBase } from '../../core/screens/UIBase';
import { tavernUI } from '../../layouts/modules/searchUI/searchUIUI';
import { Rqst13700, SEALED } from '../../protocol/tavern';
import { Assist } from '../../world/Assist';
import { SceneModel } from '../../world/SceneModel';
import { SearchCardMediator } from './SearchCardMediator';
import { SearchModel } from './SearchModel';
import { SearchRecruitMediator } from './SearchRecruitMediator';

const model = SearchModel.instance;

/** The tavern. It opens on the cards, or on the seals while a hero waits for one. */
export class SearchModule extends screen(tavernUI) {
  private readonly _cardMdr = new SearchCardMediator(this.view);
  private readonly _recruitMdr = new SearchRecruitMediator(this.view);
  /** The state that follows a seal leaves the player with the storage. */
  private _isRefresh = false;

  constructor() {
    super();
    this.view.btn_return.unlisten('tap', this, this.hide);
    this.onTap(this.view.btn_return, () => this._recruitMdr.onCloseHandler());
  }

  protected override subscribe() {
    this.hear(EventEnum.SEARCH_INFO, this._choosePage);
    this.hear(EventEnum.SEARCH_SUCCESS_EFFECT, this.showSuccessEffect);
    new Rqst13700(model.mon_type).send();
  }

  protected override unSubscribe() {
    this._turnTo(undefined);
    this._isRefresh = false;
    model.mon_type = 0;
    model.searchInfo = undefined;
    if (SceneModel.install.map?.assist !== 1) return;
    Assist.target = undefined;
    Assist.start();
  }

  override jump(page: number) {
    this.show();
    this._turnTo(page ? this._recruitMdr : this._cardMdr);
  }

  private _choosePage() {
    if (this._isRefresh) this._isRefresh = false;
    else this._turnTo(model.searchInfo?.general ? this._recruitMdr : this._cardMdr);
  }

  private showSuccessEffect(result: number) {
    this._isRefresh = result === SEALED;
  }

  private _turnTo(page: UIBase | undefined) {
    for (const other of [this._cardMdr, this._recruitMdr]) if (other !== page) other.hide();
    page?.show();
  }
}

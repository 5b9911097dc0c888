import { UserModel } from '../../account/player/UserModel';
import { type PageClass, PagedPopup } from '../../core/screens/PagedPopup';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { OfflineMediator } from './OfflineMediator';
import { QuickPKMediator } from './QuickPKMediator';

const OFFLINE = 1;

/** Page 0 is the instant battle, page 1 the offline income. Income that arrives meanwhile waits until the other closes. */
export class EarningModule extends PagedPopup {
  protected classOf(page: number): PageClass {
    return page === OFFLINE ? OfflineMediator : QuickPKMediator;
  }

  override jump(page: number) {
    const isNewIncome =
      page === OFFLINE && this.current instanceof OfflineMediator && UserModel.instance.offRewards;
    if (!this.current || isNewIncome) super.jump(page);
  }

  override hide() {
    super.hide();
    if (UserModel.instance.offRewards) UIManager.jumpPage(UIEnum.EARNING, OFFLINE);
  }
}

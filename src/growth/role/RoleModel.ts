import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import type { ScreenName } from '../../config/screens';
import { TitleKind } from '../../config/title';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { Rqst11005 } from '../../protocol/fashion';
import { Rqst10600 } from '../../protocol/office';
import { ALL_MAPS, ELEMENTS, Rqst13400 } from '../../protocol/stars';
import { Rqst11001 } from '../../protocol/title';
import { FASHION_TYPES, FashionModel } from '../fashion/FashionModel';
import { OfficeModel } from '../office/OfficeModel';
import { StarModel } from '../stars/StarModel';
import { TitleModel } from '../title/TitleModel';
import { fashionTab, RoleTab } from './roleTabs';

const user = UserModel.instance;

/** The red dots of office, star maps, titles and fashion. A check that lacks its state asks for it; the reply runs it again. */
export class RoleModel {
  static readonly instance = renewed(new RoleModel());

  /** Special titles and body fashions share a tab, which is lit while either of them wants it. */
  private readonly _sharing = new Set<string>();

  updateOfficTip() {
    if (!isOpen(UIEnum.OFFICE)) return;
    const { hasData, current, next, officeConfigVo } = OfficeModel.instance;
    if (!hasData) return new Rqst10600().send();
    const isDue =
      !!current && !!next && TipManager.checkGoods(officeConfigVo.item_id, current.normal_cost, false);
    this._write(UIEnum.OFFICE, RoleTab.OFFICE, isDue);
  }

  updateStarTip() {
    if (!isOpen(UIEnum.STAR)) return;
    const model = StarModel.instance;
    if (!model.hasData) return new Rqst13400(ALL_MAPS).send();
    this._write(
      UIEnum.STAR,
      RoleTab.STAR,
      ELEMENTS.some((element) => model.isAffordable(element)),
    );
  }

  updateTitleTip() {
    if (!isOpen(UIEnum.TITLE)) return;
    const model = TitleModel.instance;
    for (const [kind, tab] of [
      [TitleKind.SPECIAL, RoleTab.SPECIAL_TITLE],
      [TitleKind.EVENT, RoleTab.EVENT_TITLE],
    ]) {
      if (!model.initAfter) new Rqst11001(kind).send();
      else
        this._write(
          UIEnum.TITLE,
          tab,
          model.getTitleVosByType(kind).some((one) => model.canActivate(one)),
        );
    }
  }

  updateFashionTip() {
    if (!isOpen(UIEnum.FASHION)) return;
    const model = FashionModel.instance;
    for (const type of FASHION_TYPES) {
      const fashions = model.getfashionVosByType(type) ?? [];
      if (model.knows(type))
        this._write(
          UIEnum.FASHION,
          fashionTab(type),
          fashions.some((one) => model.canActivate(one)),
        );
      else if (fashions.length) new Rqst11005(type).send();
    }
  }

  /** Whether a feature shows a dot for one of its tabs. The shared tab shows only on the feature that lit it. */
  isLit(name: string, tab: number): boolean {
    const isForeign = tab === RoleTab.SPECIAL_TITLE && this._sharing.size > 0 && !this._sharing.has(name);
    return !isForeign && user.getReddotStatusBySub(name, tab);
  }

  private _write(name: ScreenName, tab: number, isDue: boolean) {
    if (tab !== RoleTab.SPECIAL_TITLE) return user.updateReddotStatus(name, tab, Number(isDue));
    const wasDue = this._sharing.has(name);
    this._sharing[isDue ? 'add' : 'delete'](name);
    user.updateReddotStatus(name, tab, Number(this._sharing.size > 0));
    // The other feature may have kept the bit as it was.
    if (isDue !== wasDue) MessageManager.event(EventEnum.REDDOT_UPDATE, name);
  }
}

const isOpen = (name: ScreenName) => user.checkFunctionOpenByName(name, 1, false);

import { screen } from '../../core/screens/screen';
import { TabPages } from '../../core/screens/TabPages';
import { Handler } from '../../engine/Handler';
import { privilegemainUIUI } from '../../layouts/modules/privilegecardUI/privilegecardUIUI';
import { type CardPage, PrivilegeMonthMediator, PrivilegeSuperMediator } from './CardPage';

/** The month card and the lifelong card, a tab each. It opens on the tab that was chosen last. */
export class PrivilegeModule extends screen(privilegemainUIUI) {
  private readonly _pages = new TabPages<CardPage>(
    this,
    this.view.tab_card,
    [PrivilegeMonthMediator, PrivilegeSuperMediator],
    { keep: true, into: this.view.box_page },
  );

  constructor() {
    super();
    // The time that is left isn't counted down.
    this.view.tab_card.againHandler = Handler.create(this, () => this._pages.current?.ask());
  }

  override jump(page: number) {
    this._pages.open(Math.min(page, 1));
  }
}

/*
 * Two pictures open the list of legions and the founding screen by their keys. Both are separate
 * screens and not children of this one, so leaving it hides them; otherwise they could stay open
 * without it.
 */
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { leaguechoiceUIUI } from '../../layouts/league/leaguefoundUI';

/** What a player without a legion sees: join one, or found one. */
export class LegionCreateModule extends screen(leaguechoiceUIUI) {
  override showBg = true;

  protected override subscribe() {
    this.onTap(this.view.img_jr, () => UIManager.show(UIEnum.LEGION_CREATE_LIST));
    this.onTap(this.view.img_cj, () => UIManager.show(UIEnum.LEGION_CREATE_SUB));
  }

  protected override unSubscribe() {
    UIManager.hide(UIEnum.LEGION_CREATE_LIST);
    UIManager.hide(UIEnum.LEGION_CREATE_SUB);
  }
}

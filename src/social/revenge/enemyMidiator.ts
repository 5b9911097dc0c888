/*
 * Lists the nemeses with the challenges left against each, to challenge or to remove them. The
 * model's single list is shared with `RevengeModule`, so this screen asks for its own kind while
 * open and for the other when it closes.
 */
import { EventEnum } from '../../core/EventEnum';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { Handler } from '../../engine/Handler';
import { enemyRowUI, enemyUIUI } from '../../layouts/modules/revengeUI/enemyUIUI';
import { NemesisOrder, RevengeList, type StruckRevengeInfo } from '../../protocol/revenge';
import { SceneModel } from '../../world/SceneModel';
import { challengesLeft, RevengeModel } from './RevengeModel';
import { RevengeProxy } from './RevengeProxy';
import { showFoe } from './showRevenge';

const proxy = RevengeProxy.instance;

/**
 * The row stays until the reply, whose `UPDATE_REVENGE_STATE` makes `_ask` fetch the list again.
 */
function offerRemoval(foe: StruckRevengeInfo) {
  const remove = (confirmed: boolean) => confirmed && proxy.mark(NemesisOrder.REMOVE, foe);
  TipManager.showAlert('是否将该玩家移出仇敌列表', ONE_BUTTON, Handler.create(undefined, remove));
}

const EnemyRow = rowOf(enemyRowUI, (row, foe: StruckRevengeInfo) => {
  showFoe(row, foe);
  // With a `maxTimes` of 3 and one challenge used, this reads `2/3`.
  row.lb_cs.text = `${challengesLeft(foe)}/${SceneModel.install.encounterConfigVo.maxTimes}`;
  row.btn_tz.listen('tap', proxy, proxy.challenge, [RevengeList.NEMESES, foe]);
  row.btn_yc.listen('tap', undefined, offerRemoval, [foe]);
});

/** The player's nemeses, who can be challenged every day. */
export class enemyMidiator extends screen(enemyUIUI) {
  private readonly _rows = rows(this.view.list_lb, EnemyRow);

  constructor() {
    super(Layers.uiContainer);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_REVENGE_STATE, this._ask);
    this.hear(EventEnum.UPDATE_REVENGE_INFO, this._draw);
    this.keepAsking(this._ask);
  }

  protected override unSubscribe() {
    // The page beneath draws only the revenge list, so the model has to be given that one back.
    proxy.ask(RevengeList.REVENGE);
  }

  private _ask() {
    proxy.ask(RevengeList.NEMESES);
  }

  private _draw() {
    const { listed, revengeList } = RevengeModel.instance;
    if (listed !== RevengeList.NEMESES) return;
    const isSpent = (foe: StruckRevengeInfo) => Number(!challengesLeft(foe));
    // Spent foes count as 1 and the others as 0, which puts the spent last; the stable sort keeps
    // the model's order within both groups. `sort` works in place, hence the copy of the shared
    // array.
    this._rows.array = [...revengeList].sort((a, b) => isSpent(a) - isSpent(b));
  }
}

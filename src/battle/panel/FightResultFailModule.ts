import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build, type LayoutOf } from '../../engine/build';
import { GeneralModel } from '../../heroes/GeneralModel';
import { failUIUI } from '../../layouts/battleUI/results';
import { ResultScreen } from './ResultScreen';

const trainingTabs = { level: 0, culture: 1, deify: 4 };
const forgePages = { strengthen: 0, inlay: 2 };

/** Defeat, with six ways to grow stronger. */
export class FightResultFailModule extends ResultScreen<LayoutOf<typeof failUIUI>> {
  constructor() {
    super(build(failUIUI));
    const { view } = this;
    this.onTap(view.btn_qd, this.finish);
    this.onTap(view.btn_zr, this._leaveFor, () => UIManager.show(UIEnum.GENERAL_POS));
    this.onTap(view.btn_sj, this._leaveFor, () => train(trainingTabs.level));
    this.onTap(view.btn_yc, this._leaveFor, () => train(trainingTabs.culture));
    this.onTap(view.btn_xx, this._leaveFor, () => train(trainingTabs.deify));
    this.onTap(view.btn_zz, this._leaveFor, () => UIManager.jumpPage(UIEnum.FORGE, forgePages.strengthen));
    this.onTap(view.btn_bs, this._leaveFor, () => UIManager.jumpPage(UIEnum.FORGE, forgePages.inlay));
  }

  private _leaveFor(open: () => void) {
    open();
    this.hide();
  }
}

/** Opens the training of the lineup's first hero. */
function train(tab: number) {
  const [hero] = GeneralModel.instance.generalArr;
  if (hero) UIManager.dispatch(UIEnum.GENERAL_TRAIN, EventEnum.GENERAL_TRAIN_JUMP, [hero, tab]);
}

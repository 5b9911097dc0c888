import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build, type LayoutOf } from '../../engine/build';
import { GeneralModel } from '../../heroes/GeneralModel';
import { canFillAssist, trainingTab } from '../../heroes/heroDots';
import { failUIUI } from '../../layouts/battleUI/results';
import { TrainingFunction } from '../../protocol/training';
import { ResultScreen } from './ResultScreen';

const trainingTabs = { level: 0, culture: 1, deify: 4 };
const forgePages = { strengthen: 0, inlay: 2 };

/** Defeat, with six ways to grow stronger: the fight closes once the player has arrived there. */
export class FightResultFailModule extends ResultScreen<LayoutOf<typeof failUIUI>> {
  constructor() {
    super(build(failUIUI));
    const { view } = this;
    this.onTap(view.btn_qd, this.finish);
    this.onTap(view.btn_zr, this._leave, () => UIManager.open(lineupPage()));
    this.onTap(view.btn_sj, this._leave, () => train(trainingTabs.level));
    this.onTap(view.btn_yc, this._leave, () => train(trainingTabs.culture));
    this.onTap(view.btn_xx, this._leave, () => train(trainingTabs.deify));
    this.onTap(view.btn_zz, this._leave, () => UIManager.open(`${UIEnum.FORGE},${forgePages.strengthen}`));
    this.onTap(view.btn_bs, this._leave, () => UIManager.open(`${UIEnum.FORGE},${forgePages.inlay}`));
  }

  protected override subscribe() {
    super.subscribe();
    this._showLeaving(false);
    const { btn_zz, btn_bs, btn_xx } = this.view;
    btn_zz.gray = !isOpen(UIEnum.FORGE, forgePages.strengthen + 1);
    btn_bs.gray = !isOpen(UIEnum.FORGE, forgePages.inlay + 1);
    btn_xx.gray = !isOpen(UIEnum.GENERAL, TrainingFunction.DEIFYING);
    this._showWays();
  }

  /** A dot marks each way on which the team can grow with what the player has by now. */
  private _showWays() {
    const { btn_zr, btn_sj, btn_yc, btn_xx, btn_zz } = this.view;
    const { instance: user } = UserModel;
    const [hero] = GeneralModel.instance.generalArr;
    const trains = (tab: number) =>
      !!hero && user.getReddotStatusBySub(UIEnum.GENERAL, trainingTab(hero.pos, tab));
    showDot(btn_sj, trains(trainingTabs.level));
    showDot(btn_yc, trains(trainingTabs.culture));
    showDot(btn_xx, trains(trainingTabs.deify));
    showDot(btn_zz, user.getReddotStatus(UIEnum.FORGE));
    showDot(btn_zr, lineupPage() === UIEnum.GENERAL ? user.getReddotStatus(UIEnum.GENERAL) : canFillAssist());
  }

  /** A page may be long in coming: the screen says so at once, and no longer closes by itself. */
  private _leave(go: () => boolean) {
    if (!go()) return;
    this.stopCounting();
    this._showLeaving(true);
  }

  private _showLeaving(isLeaving: boolean) {
    this.view.lb_js.visible = !isLeaving;
    this.view.lb_qw.visible = isLeaving;
  }
}

const isOpen = (name: string, page: number) => UserModel.instance.checkFunctionOpenByName(name, page, false);

/** A newcomer's formation is still closed, but heroes can join the lineup. */
const lineupPage = () => (isOpen(UIEnum.GENERAL_POS, 1) ? UIEnum.GENERAL_POS : UIEnum.GENERAL);

/** Opens the training of the lineup's first hero. */
function train(tab: number): boolean {
  const [hero] = GeneralModel.instance.generalArr;
  if (!hero) return false;
  return UIManager.goTo(UIEnum.GENERAL_TRAIN, () =>
    UIManager.dispatch(UIEnum.GENERAL_TRAIN, EventEnum.GENERAL_TRAIN_JUMP, [hero, tab]),
  );
}

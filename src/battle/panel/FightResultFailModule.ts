import { neighbours } from '../../account/player/neighbours';
import { TaskModel } from '../../account/player/TaskModel';
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build, type LayoutOf } from '../../engine/build';
import { GeneralModel } from '../../heroes/GeneralModel';
import { canFillAssist, fillablePlaces, trainingTab } from '../../heroes/heroDots';
import { failUIUI } from '../../layouts/battleUI/results';
import { TrainingFunction } from '../../protocol/training';
import { ResultScreen } from './ResultScreen';

const trainingTabs = { level: 0, culture: 1, deify: 4 };
const forgePages = { strengthen: 0, inlay: 2 };
/** At a medal's rim it hides no words. */
const HAND = [108, 44] as const;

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
    this._showWay();
    neighbours.guide?.beginAnew();
  }

  /** A dot, for newcomers also a hand, marks the way on which the team grows most with what they have by now. */
  private _showWay() {
    const { btn_zr, btn_sj, btn_yc, btn_xx, btn_zz } = this.view;
    const ways = [
      { button: btn_zr, helps: fillablePlaces() > 0 || canFillAssist() },
      { button: btn_sj, helps: trainee(trainingTabs.level) },
      { button: btn_xx, helps: trainee(trainingTabs.deify) },
      { button: btn_yc, helps: trainee(trainingTabs.culture) },
      { button: btn_zz, helps: UserModel.instance.getReddotStatus(UIEnum.FORGE) },
    ];
    const best = ways.find(({ helps }) => helps);
    for (const way of ways) {
      showDot(way.button, way === best);
      Effect.toggleEffect('yindao', way.button, way === best && TaskModel.instance.isNewcomer, ...HAND);
    }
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

/** The first hero of the lineup whom the player can train in this way by now. */
const trainee = (tab: number) =>
  GeneralModel.instance.generalArr.find(({ pos }) =>
    UserModel.instance.getReddotStatusBySub(UIEnum.GENERAL, trainingTab(pos, tab)),
  );

/** Opens the training of whom it helps now, or else of the lineup's first hero. */
function train(tab: number): boolean {
  const hero = trainee(tab) ?? GeneralModel.instance.generalArr[0];
  if (!hero) return false;
  return UIManager.goTo(UIEnum.GENERAL_TRAIN, () =>
    UIManager.dispatch(UIEnum.GENERAL_TRAIN, EventEnum.GENERAL_TRAIN_JUMP, [hero, tab]),
  );
}

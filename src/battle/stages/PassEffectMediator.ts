import { LanguageManager } from '../../core/data/LanguageManager';
import { Effect } from '../../core/effects/Effect';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { NatureEnum } from '../../core/values/NatureEnum';
import { StringUtils } from '../../core/values/StringUtils';
import { Image } from '../../engine/controls/Image';
import { clearUIUI } from '../../layouts/battleUI/clearUIUI';
import { SceneModel } from '../../world/SceneModel';
import { Celebrated } from '../../world/sceneNeighbours';
import { BattleModel } from '../BattleModel';
import { celebration } from './celebration';
import { currentStage } from './waves';

const EFFECT = 'clear';
const STREAK = { skin: 'fightsoulUI/img_success.png', x: -226, y: -144 };
const WHOLE_TEAM = 277;
const BONUS_COLOR = '#05cd26';

/** Celebrates a cleared chapter or a winning streak until it is tapped, and then tells what that has brought. */
export class PassEffectMediator extends screen(clearUIUI) {
  override celebrates = true;
  private readonly _streak = this.view.spr_zy.addChild(new Image()).pos(STREAK.x, STREAK.y);
  private _kind: number = Celebrated.NOTHING;

  constructor() {
    super();
    this.onTap(this.view, this.onCloseHandler);
  }

  protected override subscribe() {
    this._kind = celebration.state;
    // What was shown last stays in the closed view, which still fades out. A lost file is asked for anew.
    const isStreak = this._kind === Celebrated.STREAK;
    this._streak.skin = isStreak ? STREAK.skin : '';
    Effect.removeEffect(EFFECT, this.view.spr_zy);
    if (!isStreak) Effect.addEffect(EFFECT, this.view.spr_zy);
  }

  protected override unSubscribe() {
    const rewards = this._kind === Celebrated.STREAK && celebration.streakReward?.();
    if (rewards) UIManager.flushdata(UIEnum.GAINREWARD, [rewards]);
    celebration.state = Celebrated.NOTHING;
    if (BattleModel.install.phase === 'celebration') BattleModel.install.phase = 'none';
  }

  private onCloseHandler() {
    this.hide();
    if (this._kind === Celebrated.STAGES)
      TipManager.install.showPrompt(SceneModel.install.getPassVo(currentStage() - 1)?.reward);
    if (this._kind === Celebrated.SUTRA) tellSutraBonus();
  }
}

function tellSutraBonus() {
  const { team_att = 0, team_def = 0, team_life = 0 } = celebration.sutraBonus?.() ?? {};
  const bonuses = [
    [NatureEnum.ATTACK, team_att],
    [NatureEnum.DEF, team_def],
    [NatureEnum.HP, team_life],
  ];
  for (const [attribute, value] of bonuses) {
    const caption = `${LanguageManager.getLang(WHOLE_TEAM)}${NatureEnum.getNameByType(attribute)}：`;
    if (value)
      TipManager.install.showPrompt(`${StringUtils.color(caption, BONUS_COLOR)}+${Math.trunc(value)}`);
  }
}

import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Activity } from '../../protocol/activities';
import type { StruckReward } from '../../protocol/records';
import { prizeIn } from './DrawPage';
import { GamePage } from './GamePage';
import { prizeOn } from './LimitRichestMediator';

/** Tells what a draw has won whose page was left before the answer came. */
export function tellLeftDraws() {
  const tell = (game: number, prize: StruckReward | undefined) => {
    if (!GamePage.shown.has(game)) TipManager.install.showPrompt(prize);
  };
  MessageManager.on(EventEnum.TURNTABLE_RESULT, tell, ({ id, id_list }) => tell(id, prizeIn(id, id_list)));
  MessageManager.on(EventEnum.TREA_RESULT, tell, ({ id_list }) =>
    tell(Activity.HUNT, prizeIn(Activity.HUNT, id_list)),
  );
  MessageManager.on(EventEnum.RICHEST_RESULT, tell, ({ local }) => tell(Activity.DICE, prizeOn(local)));
  MessageManager.on(EventEnum.SCRATCH_RESULT, tell, ({ activiy_id, reward }) =>
    tell(activiy_id, reward.length === 1 ? reward[0] : undefined),
  );
  MessageManager.on(EventEnum.ONE_MUCH_REWARD_UPDATE, tell, ({ reward }) => {
    if (!UIManager.isShow(UIEnum.ONEMUCH)) TipManager.install.showPrompt(reward);
  });
}

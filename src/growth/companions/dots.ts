import { UserModel } from '../../account/player/UserModel';
import type { Place, Skill } from '../../config/ladder';
import { TipManager } from '../../core/prompts/TipManager';

/** What the next step takes; no `cost` at the top. */
export interface NextStep {
  itemId: number;
  cost: number | undefined;
}

export const nextStepOf = ({ ladder, itemId, at }: Skill, place: Place): NextStep => ({
  itemId,
  cost: ladder.after(place) && at(place)?.cost,
});

/** Lights an open tab while the bag pays its next step. While that isn't known it asks, and the reply comes back here. */
export function updateStepDot(screen: string, tab: number, step: NextStep | undefined, ask: () => void) {
  const user = UserModel.instance;
  if (!user.checkFunctionOpenByName(screen, tab, false)) return;
  if (!step) return ask();
  const due = step.cost !== undefined && TipManager.checkGoods(step.itemId, step.cost, false);
  user.updateReddotStatus(screen, tab, due ? 1 : 0);
}

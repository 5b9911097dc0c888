import { LanguageManager } from '../../core/data/LanguageManager';
import { pickFromBag } from '../../items/bag/picker';
import { ListMode } from '../../items/goodsLists';
import { FormationChange, LINEUP_SLOTS, Rqst10901 } from '../../protocol/heroes';
import { GoodsTypeEnum } from '../../protocol/things';

const PUT_ON = 50;

/** Lets the player choose from the bag who takes a slot of the lineup or an assist slot. */
export function pickHero(pos: number) {
  pickFromBag({
    type: GoodsTypeEnum.GENERAL,
    mode: LINEUP_SLOTS.includes(pos) ? ListMode.LINEUP : ListMode.ASSIST,
    locked: true,
    label: LanguageManager.getLang(PUT_ON),
    pick: ({ id }) => new Rqst10901(FormationChange.PUT_ON, pos, id).send(),
  });
}

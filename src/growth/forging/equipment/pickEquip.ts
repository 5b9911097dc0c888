import { LanguageManager } from '../../../core/data/LanguageManager';
import { pickFromBag } from '../../../items/bag/picker';
import { ListMode } from '../../../items/goodsLists';
import { Rqst12802, UNUSED, Wear } from '../../../protocol/forging';
import { GoodsTypeEnum } from '../../../protocol/things';
import { ForgingModel } from '../ForgingModel';

/** Asks whether the gems come out of a piece that is taken off. */
export const GEMS_COME_OUT = 69;
const WEAR_LABEL = 55;

const model = ForgingModel.instance;

/** Opens the bag for a spare piece to fill a hero's slot, counted from 0, or to replace the one that is worn there. */
export function pickEquip(heroId: string, slot: number, wornId?: string) {
  pickFromBag({
    type: GoodsTypeEnum.EQUIP,
    mode: ListMode.SPARE,
    label: LanguageManager.getLang(WEAR_LABEL),
    offers: ({ id }) => model.recordOf(id).pos === slot + 1,
    warning: () => (wornId && model.gemsIn(model.getEquipById(wornId)).length ? GEMS_COME_OUT : undefined),
    pick({ id }) {
      if (wornId) new Rqst12802(Wear.REPLACE, id, UNUSED, wornId).send();
      else new Rqst12802(Wear.PUT_ON, id, heroId, UNUSED).send();
    },
  });
}

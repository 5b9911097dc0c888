import { silkroadUIUI } from '../../../layouts/activity/exchangeUI';
import { Activity } from '../../../protocol/activities';
import { ExchangePopup } from './ExchangePopup';

/** The caravan, which takes the goods of the silk road. */
export class SilkroadMediator extends ExchangePopup {
  constructor() {
    super(silkroadUIUI, Activity.SILK_ROAD);
  }
}

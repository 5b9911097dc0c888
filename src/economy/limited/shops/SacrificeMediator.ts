import { fivefestivalUIUI } from '../../../layouts/activity/exchangeUI';
import { Activity } from '../../../protocol/activities';
import { ExchangePopup } from './ExchangePopup';

/** The festival, which takes what its dumplings are made of. */
export class SacrificeMediator extends ExchangePopup {
  constructor() {
    super(fivefestivalUIUI, Activity.SACRIFICE);
  }
}

import { Rqst12806, type Rspd12806 } from '../../../protocol/forging';
import { ForgingModel } from '../ForgingModel';

/** The rune that a page works on. What is told of other runes is not its business. */
export class RuneWatch {
  /** 0 for none. */
  id = 0;
  /** Nothing until it has arrived. */
  rune: Rspd12806 | undefined;

  /** `isChanged`: its lines are not what they were. */
  constructor(private readonly _draw: (rune: Rspd12806 | undefined, isChanged: boolean) => void) {}

  watch(id = 0) {
    this.id = id;
    this.rune = ForgingModel.instance.runeInfo.get(id);
    if (id && !this.rune) new Rqst12806(id).send();
    this._draw(this.rune, false);
  }

  /** For `RUNE_INFO`. */
  readonly told = (rune: Rspd12806) => {
    if (rune.id !== this.id) return;
    const isChanged = !!this.rune && contentOf(this.rune) !== contentOf(rune);
    this.rune = rune;
    this._draw(rune, isChanged);
  };
}

const contentOf = ({ list }: Rspd12806) => list.map(({ type, value }) => `${type}*${value}`).join();

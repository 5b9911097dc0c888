/** What the account's two screens share: their panel, their form, and the way to the account service. */
import { LoginFont } from '../../core/data/LoginFont';
import { Http } from '../../core/net/Http';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { waitSign } from '../../engine/browser/waitSign';
import type { Control } from '../../engine/controls/Control';
import type { TextInput } from '../../engine/controls/TextInput';
import { Handler } from '../../engine/Handler';
import { AfterWriting } from '../../engine/input/AfterWriting';
import { device } from '../../engine/input/device';

/** The account service's answer: the account id, and what proves it to the game server. */
export interface AccountAnswer {
  code: number;
  username: string;
  ftime: number;
  sign: string;
}

/** Whoever runs the service: numbers may come as texts, and account ids as numbers. */
const read = ({ code, username = '', ftime = 0, sign = '' }: Partial<AccountAnswer>): AccountAnswer => ({
  code: Number(code),
  username: String(username),
  ftime: Number(ftime),
  sign,
});

/** Width that the panel needs. */
export const ROOM = 616;

const LARGER = 1.2;
/** The point around which the panel is enlarged. */
const X = 360;
const Y = 707;

/** It stands below the heroes of the backdrop, and above a phone's keyboard while the player writes. */
const DOWN = 322;
const UP = -250;

/** The panel, drawn larger than it is laid out, for fingers. Its fields are one form, which Enter confirms. */
export class AccountPanel {
  private readonly _parts: Control[];
  private _shift = 0;
  private readonly _afterWriting = new AfterWriting(() => this._moveTo(DOWN));

  constructor(view: Control, fields: TextInput[], confirm: () => void) {
    this._parts = view.children.filter(({ name }) => name !== 'img_bg' && name !== 'img_lg');
    for (const part of this._parts)
      part.scale(LARGER).pos(X + (part.x - X) * LARGER, Y + (part.y - Y) * LARGER);
    this._moveTo(DOWN);
    for (const field of fields) {
      field.form = fields;
      field.listen('confirm', this, confirm);
      if (device.mobile) field.listen('focus', this, this._rise).listen('blur', this, this._sink);
    }
  }

  private _rise() {
    this._afterWriting.stop();
    this._moveTo(UP);
  }

  private _sink() {
    this._afterWriting.begin();
  }

  private _moveTo(shift: number) {
    for (const part of this._parts) if (!part.node.destroyed) part.y += shift - this._shift;
    this._shift = shift;
  }
}

/** Asks the account service. When it can't be reached the player is told, and `answered` doesn't run. */
export function askAccountService(
  address: string | undefined,
  values: Record<string, string>,
  answered: (answer: AccountAnswer) => void,
) {
  const ended = (answer?: Partial<AccountAnswer>) => {
    waitSign.end(values);
    if (answer) answered(read(answer));
    else TipManager.showAlert(LoginFont.tip3, ONE_BUTTON);
  };
  waitSign.begin(values);
  const failed = Handler.create(undefined, () => ended());
  Http.send<AccountAnswer>(address ?? '', values, Handler.create(undefined, ended), 'get', 'json', failed);
}

/*
 * Carries out command lines that the server sends to the client. Each line is split at its blanks;
 * the first word picks an entry of `commands`, and the others become its arguments. Unknown words
 * are ignored without a message.
 */
import { UserProxy } from '../account/player/UserProxy';
import { ClientSocket } from '../core/net/ClientSocket';
import { TWO_BUTTONS } from '../core/prompts/AlertMediator';
import { TipManager } from '../core/prompts/TipManager';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { VipModel } from '../economy/vip/VipModel';
import { Rspd12616 } from '../protocol/operator';

const commands: Record<string, (...words: string[]) => void> = {
  alert: (seconds, ...words) =>
    TipManager.showAlert(words.join(' '), TWO_BUTTONS, undefined, Number(seconds)),
  // `join()` puts commas between the words, so `open A 2` opens `A,2`.
  open: (...words) => UIManager.open(words.join()),
  freevip: () => {
    VipModel.instance.hasFreeVipEffect = true;
    UIManager.show(UIEnum.FREE_VIP);
  },
  nooffer: () => {
    UserProxy.install.freeVipInited = true;
  },
  close: (text) => {
    // A text that matches no screen closes nothing.
    const name = UIManager.nameOf(text);
    if (name) UIManager.hide(name);
  },
};

/** Does what the developer commands of the server ask of the client. Only operators and pages on this machine listen. */
export function hearDeveloperLines() {
  ClientSocket.addRspd(Rspd12616, undefined, ({ line }) => {
    const [name, ...words] = line.split(' ');
    if (Object.hasOwn(commands, name)) commands[name](...words);
  });
}

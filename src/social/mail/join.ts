import { moments } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MailModule } from './MailModule';
import { MailProxy } from './MailProxy';

export function join() {
  moments.entered.push(() => MailProxy.instance);
  UIManager.register(UIEnum.MAIL, MailModule);
}

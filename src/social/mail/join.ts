/*
 * Starts the mail proxy's listening, then registers `MailModule` as the mail screen.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MailModule } from './MailModule';
import { MailProxy } from './MailProxy';

export function join() {
  MailProxy.instance.init();
  UIManager.register(UIEnum.MAIL, MailModule);
}

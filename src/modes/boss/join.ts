import { moments } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { BossModel } from './BossModel';
import { BossModule } from './BossModule';
import { BossProxy } from './BossProxy';

export function join() {
  BossProxy.instance.init();
  UIManager.register(UIEnum.BOSS, BossModule);
  moments.asked.push(() => {
    if (BossModel.instance.runningEvent) BossProxy.instance.askState();
  });
}

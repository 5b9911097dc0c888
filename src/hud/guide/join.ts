import { moments, neighbours } from '../../account/player/neighbours';
import { UIBase } from '../../core/screens/UIBase';
import { probe } from '../../engine/diagnostics/probe';
import { GuideModule } from './GuideModule';

export function join() {
  const guide = GuideModule.install;
  guide.initAfter();
  moments.resumed.push(() => guide.end());
  UIBase.guide = guide;
  // In a play-through tasks start no guide unless it asks for one: a shielding step would stand in its way.
  neighbours.guide =
    !probe || probe.isGuided ? guide : { initGuideView() {}, challenged() {}, beginAnew() {} };
}

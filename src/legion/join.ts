/*
 * Ties the legion to the rest of the program when join is called; importing it doesn't register
 * anything by itself. The screens are put under their UIEnum keys, and callers open them by key
 * without knowing the classes. The model and the asking for the player's own legion are handed
 * over through the shared neighbours and moments.
 */
import { moments, neighbours } from '../account/player/neighbours';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { LegionBossModule } from './boss/LegionBossModule';
import { LegionDepotModule } from './depot/LegionDepotModule';
import { LegionDonateModule } from './donation/LegionDonateModule';
import { LegionCreateMediator } from './joining/LegionCreateMediator';
import { LegionCreateModule } from './joining/LegionCreateModule';
import { LegionListMediator } from './joining/LegionListMediator';
import { LegionListModulte } from './LegionListModulte';
import { LegionLogModule } from './LegionLogModule';
import { LegionModel } from './LegionModel';
import { LegionModule } from './LegionModule';
import { LegionNoviteMediator } from './LegionNoviteMediator';
import { LegionProxy } from './LegionProxy';
import { LegionMemberModule } from './members/LegionMemberModule';
import { LegionSkillModule } from './skills/LegionSkillModule';
import { LegionWelfareModule } from './welfare/LegionWelfareModule';

/**
 * Meant to run once, before a legion screen is opened by key: a second run would put a second
 * askOwn into moments.asked.
 */
export function join() {
  LegionProxy.install.init();
  UIManager.register(UIEnum.LEGION, LegionModule);
  UIManager.register(UIEnum.LEGION_CREATE_MAIN, LegionCreateModule);
  // This key and the next are the ones that LegionCreateModule shows and hides.
  UIManager.register(UIEnum.LEGION_CREATE_SUB, LegionCreateMediator);
  UIManager.register(UIEnum.LEGION_CREATE_LIST, LegionListMediator);
  UIManager.register(UIEnum.LEGION_LIST, LegionListModulte);
  UIManager.register(UIEnum.LEGION_NOVITE, LegionNoviteMediator);
  UIManager.register(UIEnum.LEGION_MEMBER, LegionMemberModule);
  UIManager.register(UIEnum.LEGION_LOG, LegionLogModule);
  UIManager.register(UIEnum.LEGION_BOSS, LegionBossModule);
  UIManager.register(UIEnum.LEGION_DEPOT, LegionDepotModule);
  UIManager.register(UIEnum.LEGION_DONATE, LegionDonateModule);
  UIManager.register(UIEnum.LEGION_SKILL, LegionSkillModule);
  UIManager.register(UIEnum.LEGION_WELFARE, LegionWelfareModule);
  // Code that reads neighbours reaches the model without importing the legion's folder.
  neighbours.legion = LegionModel.instance;
  // The arrow puts the call off until the list is run, and keeps askOwn a method call on the
  // proxy.
  moments.asked.push(() => LegionProxy.install.askOwn());
}

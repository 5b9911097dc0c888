/*
 * Registers the window of the cards and the one for the month card's trial, each under its id.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MonthExperienceModule } from './MonthExperienceModule';
import { PrivilegeModule } from './PrivilegeModule';

export function join() {
  UIManager.register(UIEnum.PRIVILEGE, PrivilegeModule);
  UIManager.register(UIEnum.MONTH_EXPERIENCE, MonthExperienceModule);
}

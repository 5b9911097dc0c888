/*
 * Registers the role screen under its name with UIManager.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RoleModule } from './RoleModule';

export function join() {
  UIManager.register(UIEnum.ROLE, RoleModule);
}

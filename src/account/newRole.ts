/** The two screens on which a new player makes a role: nobody else needs them. */
import { UIEnum } from '../core/UIEnum';
import { UIManager } from '../core/UIManager';
import { ChoiceGeneral } from './ChoiceGeneral';
import { CreatRole } from './CreatRole';

UIManager.register(UIEnum.CREATE_ROLE, CreatRole);
UIManager.register(UIEnum.CHOICE_GENERAL, ChoiceGeneral);

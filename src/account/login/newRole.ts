/** The two screens on which a new player makes a role: nobody else needs them. */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ChoiceGeneral } from './ChoiceGeneral';
import { CreatRole } from './CreatRole';

UIManager.register(UIEnum.CREATE_ROLE, CreatRole);
UIManager.register(UIEnum.CHOICE_GENERAL, ChoiceGeneral);

/** Skill effects are read with the game's other data, before anybody joins. */
import { Global } from '../core/Global';
import { MagicManager } from './MagicManager';

Global.readMagicDatas = MagicManager.readMagicDatas;

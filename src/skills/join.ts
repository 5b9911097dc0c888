import { LoaderManager } from '../core/data/LoaderManager';
import { Global } from '../core/Global';
import { MagicManager } from './MagicManager';

export function join() {
  Global.parseMagicDatas(LoaderManager, MagicManager.readMagicDatas);
}

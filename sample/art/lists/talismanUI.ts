/** The badges of the three types of talismans. */
import { label, medal, type Pictures } from '../picture';

/**
 * Registers a medal and a written label for each talisman type, attack, defence and life, under
 * the image paths that serve as keys.
 */
export default {
  'talismanUI/img_atk.png': medal('straight-sword', 'red', '', 64),
  'talismanUI/img_def.png': medal('shield', 'azure', '', 64),
  'talismanUI/img_hp.png': medal('nested-hearts', 'jade', '', 64),
  'talismanUI/lx1.png': label('攻击系', 'hot', 36),
  'talismanUI/lx2.png': label('防御系', 'rare', 36),
  'talismanUI/lx3.png': label('生命系', 'good', 36),
} satisfies Pictures;

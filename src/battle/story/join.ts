import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { heroNeighbours } from '../../heroes/heroNeighbours';
import { DialogueModule } from './DialogueModule';
import { startPlot } from './startPlot';

export function join() {
  UIManager.register(UIEnum.DIALOGUE, DialogueModule);
  heroNeighbours.story = { startPlot };
}

/*
 * Registers the result screens and the career explanation under the names by which UIManager opens
 * them, and hands the shared queue of heroes to neighbours.
 */
import { neighbours } from '../../account/player/neighbours';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { occupationUI } from '../../layouts/modules/shopUI/summonUI';
import { RecruitModel } from './RecruitModel';
import { RecruitModule } from './RecruitModule';

/**
 * It adds nothing to its layout; the class exists so that there is something to register.
 */
class CareerExplainMediator extends screen(occupationUI) {}

export function join() {
  UIManager.register(UIEnum.RECRUIT, RecruitModule);
  UIManager.register(UIEnum.CAREER_EXPLAIN, CareerExplainMediator);
  neighbours.recruit = RecruitModel.instance;
}

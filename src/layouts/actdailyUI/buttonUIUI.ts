/*
 * Makes the window of daily activities from the shared frame, adding only its title.
 */
import { activityWindow } from '../activity/parts';

export const buttonUIUI = activityWindow('每日活动');

/*
 * Makes the window of limited activities from the shared frame, adding only its title.
 */
import { activityWindow } from '../activity/parts';

export const buttonUIUI = activityWindow('限时活动');

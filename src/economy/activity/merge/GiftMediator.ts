import { MergeRewardPage } from './MergeRewardPage';

/** A gift for every day of the merge event on which the player comes. */
export class GiftMediator extends MergeRewardPage {}

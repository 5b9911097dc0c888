/**
 * Tips that several features show, in the client or from the server, by their numbers. One that only a single feature
 * shows stands with it.
 */
export const sharedTips = {
  // What is missing
  SHORT_OF: 18,
  TOO_FEW: 13,
  TOO_FEW_GEMS: 74,
  ANOTHER_FIRST: 132,
  NO_LEGION: 128,
  NOBODY_FOUND: 9,

  // What opens later
  OPENS_AT_LEVEL: 86,
  RISES_AT_LEVEL: 202,
  OPENS_AT_LEGION_LEVEL: 89,
  LEVEL_TOO_LOW: 90,
  CLOSED: 217,
  COOLING_DOWN: 179,
  BOSS_RESTS: 131,
  NOT_RUNNING: 229,

  // What is used up or at its end
  NO_CHALLENGE_LEFT: 50,
  NO_PURCHASE_LEFT: 19,
  NO_PURCHASE_LEFT_TODAY: 196,
  USED_UP_TODAY: 16,
  GIFTS_USED_UP: 8,
  SOLD_OUT: 17,
  NO_MORE: 262,
  CHALLENGES_FULL: 204,
  AT_TOP: 266,
  HIGHEST_LEVEL: 23,
  FINEST: 77,
  GEM_AT_TOP: 73,
  SKILL_AT_TOP: 153,
  ALL_STAGES_WON: 246,

  // Who may do it
  OFFICERS_ONLY: 87,
  LEADER_ONLY: 157,

  // What was written
  EMPTY: 91,
  NOTHING_WRITTEN: 184,
  TOO_LONG: 121,
  SENSITIVE: 130,

  // What only the server finds out
  NOT_ON_OFFER: 660,
  NOTHING_TO_CLAIM: 662,
  NEEDS_VIP_TO_BUY: 663,
  NOT_SAYABLE: 722,
  STILL_FIGHTING: 560,
  WRONG_PLACE: 532,
  WRONG_SLOT: 541,
  NO_SUCH_STEP: 546,
};

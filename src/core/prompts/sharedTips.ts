/** Tips that several features show, by their numbers. One that only a single feature shows stands with it. */
export const sharedTips = {
  // What is missing
  SHORT_OF: 18,
  TOO_FEW: 13,
  TOO_FEW_GEMS: 74,
  ANOTHER_FIRST: 132,
  NO_LEGION: 128,

  // What opens later
  OPENS_AT_LEVEL: 86,
  RISES_AT_LEVEL: 202,
  OPENS_AT_LEGION_LEVEL: 89,
  LEVEL_TOO_LOW: 90,
  CLOSED: 217,
  COOLING_DOWN: 179,
  BOSS_RESTS: 131,

  // What is used up or at its end
  NO_CHALLENGE_LEFT: 50,
  NO_PURCHASE_LEFT: 19,
  NO_PURCHASE_LEFT_TODAY: 196,
  USED_UP_TODAY: 16,
  GIFTS_USED_UP: 8,
  SOLD_OUT: 17,
  NO_MORE: 262,
  AT_TOP: 266,
  FINEST: 77,
  GEM_AT_TOP: 73,
  SKILL_AT_TOP: 153,
  ALL_STAGES_WON: 246,

  // Who may do it
  OFFICERS_ONLY: 87,
  LEADER_ONLY: 157,

  // What was written
  EMPTY: 91,
  TOO_LONG: 121,
  SENSITIVE: 130,
};

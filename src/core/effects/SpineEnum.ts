/** Names of the animations in the skeleton files: heroes and monsters above, the player's own figure below. */
export const SpineEnum = {
  WAIT: 'wait',
  ATTACK: 'attack',
  SKILL: 'skill',
  BYATTACK: 'byattack',
  DIE: 'die',
  ROLEWAIT: 'idle_1',
  ROLEWALK: 'walk_1',
  ROLEATTACK: 'attack_1',
  ROLEBYATTACK: 'byattack_1',
} as const;

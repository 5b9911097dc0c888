/** What a figure does. The first three name its atlases; those with "B_" are the motions of a fight. */
export const ActionEnum = {
  WAIT: 'wait',
  MOVE: 'move',
  ATTACK: 'attack',
  B_ATTACK: 'B_ATTACK',
  B_BACKAGO: 'B_BACKAGO',
  B_AGOATTACK: 'B_AGOATTACK',
  B_ENLARGE: 'B_ENLARGE',
  B_SUFFER: 'B_SUFFER',
  B_BACK: 'B_BACK',
  B_COUNTERATTACK: 'B_COUNTERATTACK',
} as const;

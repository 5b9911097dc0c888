/** The words by which tables name the shops with shelves and the times of a limit. */
export const shelves = ['arena', 'boss', 'fightSoul'] as const;

/** When purchases count anew. */
export const resets = { DAILY: '每日', ONCE: '仅一次' } as const;

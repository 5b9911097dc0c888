/** What the daily copies share. */

export const copyTips = { NOT_CLEARED: 840, NO_SUCH_FIGHT: 844 };

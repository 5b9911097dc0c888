/**
 * Lists the board picture behind the banner of the notices.
 */
export const looseSkins = ['chatUI/board.png'] as const;

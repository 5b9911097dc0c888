/**
 * Lists the kiln picture that the recycling page draws by path.
 */
export const looseSkins = ['muchgodUI/kiln.png'] as const;

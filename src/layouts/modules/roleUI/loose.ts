/**
 * Lists one background picture by its path, as a read-only tuple.
 */
export const looseSkins = ['roleUI/img_bg.jpg'] as const;

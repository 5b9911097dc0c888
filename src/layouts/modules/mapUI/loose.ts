/**
 * Names the two painted pages, which img_map shows by turns.
 */
export const looseSkins = ['mapUI/map1.png', 'mapUI/map2.png'] as const;

/**
 * Lists the street picture used as the red packet page's scene.
 */
export const looseSkins = ['redpocketUI/street.jpg'] as const;

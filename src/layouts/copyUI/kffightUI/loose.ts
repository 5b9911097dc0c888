export const looseSkins = ['kffightUI/map.jpg'] as const;

export const looseSkins = ['fightresultUI/bt5.png', 'fightresultUI/bt6.png'] as const;

/** All texts of the game. A page that wants other words changes them before the game starts. */
export const _STRINGS = {
  Loading: { Loading: '加载中' },
  Tutorial: [
    ['你好！我是只敏捷的仓鼠', '欢迎来到Glimra微游戏！'],
    ['收集饼干变成', '一个无敌防护罩！'],
    ['向上划跃过障碍。', ''],
    ['按向上箭头', '跃过障碍。'],
    ['轻按或快速滑动到', '右边收集这些金币！'],
    ['按右箭头', '收集那些金币！'],
    ['现在我们需要去左边，', '轻按或快速滑动到左边。'],
    ['现在我们需要去左边，', '按左箭头。'],
    ['还要继续向左边！', '继续轻按或快速滑动。'],
    ['还要继续向左边！', '继续按左箭头。'],
    ['向下滑动', '收集饼干！'],
    ['按向下箭头', '收集饼干！'],
    ['全部技巧都交给你了，', '希望你在Glimra微游戏玩的开心！'],
  ],
  UI: {
    continue: '继续',
    using: '使用',
    TIME: '时间',
    skateboard: '滑板',
    'roller-skates': '溜冰鞋',
    rocket: '火箭',
    'flying carpet': '飞毯',
    hoverboard: '悬浮滑板',
  },
};

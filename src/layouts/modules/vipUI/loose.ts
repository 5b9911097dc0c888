export const looseSkins = [
  'presentvipUI/VIP1.png',
  'presentvipUI/VIP2.png',
  'presentvipUI/VIP3.png',
  'vipUI/head.png',
  'vipUI/gift.png',
];

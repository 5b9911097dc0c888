export const looseSkins = [
  'recruitUI/sky0.jpg',
  'recruitUI/sky1.jpg',
  'recruitUI/sky2.jpg',
  'recruitUI/sky_ten.jpg',
];

const CITIES = 9;

export const looseSkins = [
  ...[1, 2, 3].map((number) => `defendUI/img_bg${number}.png`),
  ...Array.from({ length: CITIES }, (_, index) => `defendUI/map${index + 1}.png`),
];

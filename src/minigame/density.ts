/**
 * File pixels per game pixel of every picture. What stands still and is read is sharp on a good display; what
 * rushes past or is soft anyway saves memory. The program that draws the pictures asks here too.
 */
const DENSITIES: [folder: string, density: number][] = [
  ['effects/', 1],
  // The entrance is drawn at half size, which makes it as sharp as the rest.
  ['character/grow', 1],
  ['backgrounds/mainbg', 1.25],
  ['scenery/', 1.5],
  ['objects/', 1.5],
  ['splash/', 1],
  ['orientate/', 1],
];

export function density(path: string): number {
  return DENSITIES.find(([folder]) => path.includes(folder))?.[1] ?? 2;
}

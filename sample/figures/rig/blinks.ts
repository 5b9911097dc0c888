type Shown = [time: number, picture: string];

const BLINK = 90;

/** Eyes that are open but for a blink at each of these times, in milliseconds. */
export const blinks = (...times: number[]): Shown[] => [
  [0, 'open'],
  ...times.flatMap((time): Shown[] => [
    [time, 'shut'],
    [time + BLINK, 'open'],
  ]),
];

/** `icon/face/<number>.png`: the faces of the chat. */
import { drawFace, FACE_SIZE, moods } from '../art/faces';
import { sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { maker } from '../maker';

const face = (number: number) =>
  twins(`icon/face/${number}.png`, (fineness) =>
    sheet(FACE_SIZE, FACE_SIZE, (ctx) => drawFace(ctx, number), fineness),
  );

export default maker<object>({
  jobs: () => [{ name: 'faces', args: {} }],
  // Files count from 1 while `moods` counts from 0: its first entry becomes `1.png`, and
  // `drawFace` gets that same 1, not the index.
  make: () => Object.assign({}, ...moods.map((_, index) => face(index + 1))),
});

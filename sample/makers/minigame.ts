/** Draws and synthesises what the separate mini-game shows and plays. */
import { maker } from '../maker';
import { drawings, makePicture } from '../minigame/pictures';
import { makeSound, soundNames } from '../minigame/sounds';

/**
 * Makes each picture and each sound of the mini-game in a job of its own, told apart by which key
 * its args hold.
 */
type Job = { picture: string } | { sound: string };

export default maker<Job>({
  jobs: () => [
    ...Object.keys(drawings).map((picture) => ({ name: picture, args: { picture } })),
    ...soundNames.map((sound) => ({ name: `sound/${sound}`, args: { sound } })),
  ],
  async make(args) {
    if ('picture' in args) return { [`minigame/${args.picture}`]: makePicture(args.picture) };
    // makeSound supplies the file's path too; a picture's path is its key.
    const [path, file] = await makeSound(args.sound);
    return { [`minigame/${path}`]: file };
  },
});

/** Music and effects, together and apart. */
import { GameConfig } from '../../../src/core/GameConfig';
import { SoundManager } from '../../../src/core/SoundManager';
import { choices } from '../choices';
import type { Panel } from '../main';

const music = [1, 2, 3];
const effects = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

export default {
  title: 'Sounds',
  hint: 'Music and effects, each with its own volume',
  open(box) {
    const play = (name: number) => () => SoundManager.playSound(`${GameConfig.soundPath}${name}.wav`);
    const begin = (name: number) => () => SoundManager.playMusic(`${GameConfig.soundPath}${name}.mp3`);
    const loud = (volume: number) => () => {
      SoundManager.setMusicVolume(volume);
      SoundManager.setSoundVolume(volume);
    };
    choices(box, 40, Object.fromEntries(music.map((name) => [`音乐${name}`, begin(name)])));
    choices(box, 140, Object.fromEntries(effects.map((name) => [`音效${name}`, play(name)])));
    choices(box, 380, {
      停止音乐: SoundManager.stopMusic,
      停止音效: SoundManager.stopAllSound,
      全部停止: SoundManager.stopAll,
      小声: loud(0.2),
      大声: loud(1),
    });
    return SoundManager.stopAll;
  },
} satisfies Panel;

/** Music and effects, together and apart. */

import { SoundManager } from '../../../src/core/effects/SoundManager';
import { GameConfig } from '../../../src/core/GameConfig';
import { build } from '../../../src/engine/build';
import { choices } from '../choices';
import type { Panel } from '../main';

const music = [1, 2, 3, 4, 5, 6, 7, 8, 11, 12, 13, 14];
/** The skills of the player and of the eight classes, ordinary and in rage, and of the talismans. */
const effects: Record<string, (number | string)[]> = {
  主角: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
  英雄: [101, 102, 103, 104, 105, 106, 107, 108],
  怒技: [201, 202, 203, 204, 205, 206, 207, 208],
  法宝: [301, 302, 303, 'preSkillEffect'],
};

export default {
  title: 'Sounds',
  hint: 'Music and effects, each with its own volume',
  open(box) {
    const caption = (text: string, y: number) =>
      box.addChild(build({ type: 'Label', props: { text, x: 18, y, fontSize: 22, color: '#f4c868' } }));
    const begin = (name: number) => () => SoundManager.playMusic(`${GameConfig.soundPath}${name}.mp3`);
    const play = (name: number | string) => () =>
      SoundManager.playSound(`${GameConfig.soundPath}${name}.wav`);
    const loud = (volume: number) => () => {
      SoundManager.setMusicVolume(volume);
      SoundManager.setSoundVolume(volume);
    };
    choices(box, 20, {
      停止音乐: SoundManager.stopMusic,
      停止音效: SoundManager.stopAllSound,
      全部停止: SoundManager.stopAll,
      小声: loud(0.2),
      大声: loud(1),
    });
    caption('音乐', 100);
    choices(box, 136, Object.fromEntries(music.map((name) => [`音乐${name}`, begin(name)])));
    let y = 350;
    for (const [title, names] of Object.entries(effects)) {
      caption(title, y);
      const buttons = names.map((name, index) => [`${title}${index + 1}`, play(name)]);
      choices(box, y + 36, Object.fromEntries(buttons));
      y += 60 + Math.ceil(names.length / 5) * 63;
    }
    return SoundManager.stopAll;
  },
} satisfies Panel;

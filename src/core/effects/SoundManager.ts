import { storage } from '../../engine/browser/storage';
import { Sound } from '../../engine/Sound';
import { GameConfig } from '../GameConfig';

/** Storage keys of the sound settings. */
const HAS_MUSIC = 'qvtn_has_music';
const HAS_SOUND = 'qvtn_has_sound';
const VOLUME = 'qvtn_music';

/** The game's music and sound effects, as far as the player wants to hear them. */
export class SoundManager {
  /** Restores the saved settings; without any, music and effects are on at the usual volume. */
  static init() {
    GameConfig.isSoundBg = storage.get(HAS_MUSIC) !== '0';
    GameConfig.isSound = storage.get(HAS_SOUND) !== '0';
    const volume = Number.parseInt(storage.get(VOLUME) ?? '', 10);
    if (!Number.isNaN(volume)) GameConfig.baseMusic = volume * 0.01;
    SoundManager.setMusicVolume(GameConfig.baseMusic);
    SoundManager.setSoundVolume(GameConfig.baseMusic);
  }

  /** The player's choices, which the device remembers. Music that is switched on waits for the next `playMusic`. */
  static chooseMusic(isOn: boolean) {
    GameConfig.isSoundBg = isOn;
    storage.set(HAS_MUSIC, isOn ? '1' : '0');
    if (!isOn) SoundManager.stopMusic();
  }

  static chooseSound(isOn: boolean) {
    GameConfig.isSound = isOn;
    storage.set(HAS_SOUND, isOn ? '1' : '0');
    if (!isOn) SoundManager.stopAllSound();
  }

  /** From 0 to 100, for music and effects alike. */
  static chooseVolume(percent: number) {
    GameConfig.baseMusic = percent / 100;
    storage.set(VOLUME, String(percent));
    SoundManager.setMusicVolume(GameConfig.baseMusic);
    SoundManager.setSoundVolume(GameConfig.baseMusic);
  }

  /** Plays a piece over and over until another one or `stopMusic`. */
  static playMusic(url: string) {
    if (GameConfig.isSoundBg) Sound.playMusic(url);
  }

  static stopMusic() {
    Sound.stopMusic();
  }

  static playSound(url: string) {
    if (GameConfig.isSound) Sound.playEffect(url);
  }

  /** The shared sounds of growth: `upgrade` for one step, `success` for a milestone. */
  static playCue(cue: 'upgrade' | 'success' | 'tick' | 'roll' | 'scratch') {
    SoundManager.playSound(`${GameConfig.soundPath}${cue}.wav`);
  }

  /** Stops the effects and lets the music go on. */
  static stopAllSound() {
    Sound.stopEffects();
  }

  /** Stops the music too. */
  static stopAll() {
    Sound.stopMusic();
    Sound.stopEffects();
  }

  /** From 0 to 1. */
  static setMusicVolume(volume: number) {
    Sound.musicVolume = volume;
  }

  static setSoundVolume(volume: number) {
    Sound.effectsVolume = volume;
  }
}

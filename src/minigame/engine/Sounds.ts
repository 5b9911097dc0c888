/** Effects that may overlap, and one piece of music that keeps its place while it is stopped. */
import { Howl, Howler } from 'howler';

/** The volume of the whole, with room for effects that sound together over the music. */
const HEADROOM = 0.65;

export class Sounds {
  /** What music is set to; 0 until somebody sets it. */
  musicVolume = 0;
  private _effectVolume = 1;
  private readonly _effects = new Map<string, Howl>();
  private _music: Howl | undefined;
  private _playing = false;

  /** Loads effects by name, and the music; answers when each is there, or can't be had. */
  load(effects: Record<string, string>, music: string): Promise<void>[] {
    Howler.volume(HEADROOM);
    const loads = Object.entries(effects).map(
      ([name, file]) =>
        new Promise<void>((done) => {
          this._effects.set(name, new Howl({ src: [file], onload: () => done(), onloaderror: () => done() }));
        }),
    );
    this._music = new Howl({ src: [music], loop: true });
    return loads;
  }

  /** Starts an effect, also while an earlier play of it still sounds; a higher pace is a higher pitch. */
  play(name: string, pace = 1) {
    const effect = this._effects.get(name);
    if (!effect || this._effectVolume === 0) return;
    const sound = effect.play();
    if (pace !== 1) effect.rate(pace, sound);
  }

  setEffectVolume(volume: number) {
    this._effectVolume = volume;
    for (const effect of this._effects.values()) effect.volume(volume);
  }

  /** Zero silences and pauses the music; more lets it play, from its start if it was not playing. */
  setMusicVolume(volume: number) {
    this.musicVolume = volume;
    this._music?.volume(volume);
    if (volume === 0) this.stopMusic();
    else if (!this._playing) {
      this._music?.stop();
      this.startMusic();
    }
  }

  get musicPlays(): boolean {
    return this._playing;
  }

  /** Plays on from where the music was stopped. */
  startMusic() {
    if (this._playing) return;
    this._playing = true;
    this._music?.play();
  }

  stopMusic() {
    this._playing = false;
    this._music?.pause();
  }

  /** Silence while the page is hidden, without touching any setting. */
  hush(silent: boolean) {
    Howler.mute(silent);
  }
}

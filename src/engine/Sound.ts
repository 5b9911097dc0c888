import { traceOnce } from './diagnostics/trace';
import { Loader } from './pictures/Loader';

/** Seconds of the music's fade in and out. */
const FADE = 0.4;
/** Seconds in which the same effect isn't played again: several hits at once are one sound, not a louder one. */
const MIN_REPEAT = 0.06;
/** Samples at a loop's end that are left out: Firefox's resampler lets them sink to zero, which ticks. */
const LOOP_TRIM = 3;

interface Music {
  url: string;
  source: AudioBufferSourceNode;
  gain: GainNode;
}

/**
 * Music and sound effects, each with a volume of its own. Browsers allow sound only after the first tap: music that is
 * asked for before waits for it, effects are left out. While the page is hidden all is quiet. Where there is no audio,
 * nothing happens.
 */
export class Sound {
  private static _context: AudioContext | undefined;
  private static _musicOut: GainNode | undefined;
  private static _effectsOut: GainNode | undefined;
  private static _musicVolume = 1;
  private static _effectsVolume = 1;
  /** The music asked for last, also while it loads or waits for the first tap. */
  private static _wanted = '';
  private static _music: Music | undefined;
  private static readonly _buffers = new Map<string, Promise<AudioBuffer | undefined>>();
  private static readonly _effects = new Set<AudioBufferSourceNode>();
  private static readonly _lastPlayed = new Map<string, number>();

  static get musicVolume(): number {
    return Sound._musicVolume;
  }

  static set musicVolume(value: number) {
    Sound._musicVolume = value;
    if (Sound._musicOut) Sound._musicOut.gain.value = value;
  }

  static get effectsVolume(): number {
    return Sound._effectsVolume;
  }

  static set effectsVolume(value: number) {
    Sound._effectsVolume = value;
    if (Sound._effectsOut) Sound._effectsOut.gain.value = value;
  }

  /** Address of the music that plays or is about to; empty for none. */
  static get music(): string {
    return Sound._wanted;
  }

  /** Called when the page starts: the tap that allows sound may come long before anything is played. */
  static init() {
    for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
      window.addEventListener(type, Sound.resume, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => Sound.suspend(document.hidden));
  }

  /** Plays a piece over and over, in place of the one before. The same piece goes on. */
  static async playMusic(url: string) {
    if (url === Sound._wanted) return;
    Sound.stopMusic();
    Sound._wanted = url;
    if (Sound._context) await Sound._startMusic(Sound._context, url);
  }

  static stopMusic() {
    Sound._wanted = '';
    const music = Sound._music;
    Sound._music = undefined;
    if (!music || !Sound._context) return;
    fade(music.gain, 0);
    music.source.stop(Sound._context.currentTime + FADE);
  }

  /** Plays an effect once, if its file arrives soon enough to matter. */
  static async playEffect(url: string) {
    const context = Sound._context;
    if (context?.state !== 'running') return;
    const now = context.currentTime;
    if (now - (Sound._lastPlayed.get(url) ?? -1) < MIN_REPEAT) return;
    Sound._lastPlayed.set(url, now);
    const buffer = await Sound._read(context, url);
    if (!buffer || !Sound._effectsOut || context.currentTime - now > 0.5) return;
    const source = new AudioBufferSourceNode(context, { buffer });
    source.connect(Sound._effectsOut);
    source.onended = () => Sound._effects.delete(source);
    Sound._effects.add(source);
    source.start();
  }

  static stopEffects() {
    for (const source of Sound._effects) source.stop();
    Sound._effects.clear();
  }

  /** Called at every tap: the first unlocks audio, a later one resumes it after a phone call or another app. */
  static resume() {
    try {
      Sound._context ??= Sound._open();
    } catch (error) {
      traceOnce(`No sound: ${error}`);
    }
    Sound.suspend(document.hidden);
  }

  /** Suspends or resumes the audio context. */
  static suspend(on: boolean) {
    const context = Sound._context;
    if (!context || (context.state === 'running') !== on) return;
    // The browser may refuse until the next tap.
    (on ? context.suspend() : context.resume()).catch(() => {});
  }

  private static _open(): AudioContext | undefined {
    if (!globalThis.AudioContext) return undefined;
    const context = new AudioContext();
    // The page may have been hidden or shown again while the last change was still under way. After a phone call or
    // another app it waits for a tap.
    context.onstatechange = () => context.state !== 'interrupted' && Sound.suspend(document.hidden);
    // A compressor keeps simultaneous effects from clipping.
    const limit = new DynamicsCompressorNode(context);
    limit.connect(context.destination);
    Sound._musicOut = new GainNode(context, { gain: Sound._musicVolume });
    Sound._effectsOut = new GainNode(context, { gain: Sound._effectsVolume });
    Sound._musicOut.connect(limit);
    Sound._effectsOut.connect(limit);
    if (Sound._wanted) Sound._startMusic(context, Sound._wanted);
    return context;
  }

  private static async _startMusic(context: AudioContext, url: string) {
    const buffer = await Sound._read(context, url);
    // Decoded music is large, so it isn't cached.
    Sound._buffers.delete(url);
    if (!buffer || !Sound._musicOut || Sound._wanted !== url || Sound._music) return;
    const gain = new GainNode(context, { gain: 0 });
    const loopEnd = (buffer.length - LOOP_TRIM) / buffer.sampleRate;
    const source = new AudioBufferSourceNode(context, { buffer, loop: true, loopEnd });
    source.connect(gain).connect(Sound._musicOut);
    fade(gain, 1);
    source.start();
    Sound._music = { url, source, gain };
  }

  private static _read(context: AudioContext, url: string): Promise<AudioBuffer | undefined> {
    let reading = Sound._buffers.get(url);
    if (!reading) {
      reading = Loader.fetch<ArrayBuffer>(url, 'buffer').then(async (file) => {
        Loader.clear(url);
        return file && (await context.decodeAudioData(file));
      });
      reading = reading.catch((error) => {
        traceOnce(`No sound in ${url}: ${error}`);
        return undefined;
      });
      Sound._buffers.set(url, reading);
    }
    return reading;
  }
}

/** Fades from the current volume. A linear ramp would begin where the last fade was to end, and so jump. */
function fade({ gain, context }: GainNode, to: number) {
  gain.setTargetAtTime(to, context.currentTime, FADE / 5);
}

import { audioContext } from './audio.ts';

/** One playing of a sound. */
export class SoundChannel {
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;
  private loudness = 1;

  /** `loops` is how often it plays; 0 goes on until stopped. */
  constructor(buffer: AudioBuffer | undefined, start: number, loops: number) {
    const context = audioContext();
    // The game goes on behind other pages, but silently.
    if (!context || !buffer || document.hidden) return;
    this.gain = context.createGain();
    this.gain.connect(context.destination);
    this.source = context.createBufferSource();
    this.source.buffer = buffer;
    this.source.loop = loops !== 1;
    this.source.connect(this.gain);
    this.source.start(0, start);
    if (loops > 1) this.source.stop(context.currentTime + buffer.duration * loops - start);
  }

  /** From 0 to 1. */
  get volume(): number {
    return this.loudness;
  }

  set volume(volume: number) {
    this.loudness = volume;
    if (this.gain) this.gain.gain.value = volume;
  }

  stop(): void {
    this.source?.stop();
    this.gain?.disconnect();
    this.source = this.gain = undefined;
  }
}

import { EventDispatcher, Events, engineLog } from '../events/index.ts';
import { bytesOf, FILE_SILENCE, request } from '../net/index.ts';
import { decodeSound } from './audio.ts';
import { SoundChannel } from './SoundChannel.ts';

/** Holds one sound file. Each load raises `COMPLETE` or `ERROR`, and replaces what is held when it is complete. */
export class Sound extends EventDispatcher {
  type = 'effect';
  private buffer?: AudioBuffer;
  private closed = false;

  async load(url: string): Promise<void> {
    this.closed = false;
    try {
      await this.decode(bytesOf(await request(url, { silence: FILE_SILENCE })));
    } catch (error) {
      engineLog.warn(`The sound ${url} did not load.`, error);
      if (!this.closed) this.dispatch(Events.ERROR, url);
      return;
    }
    if (!this.closed) this.dispatch(Events.COMPLETE, url);
  }

  /** Takes the bytes of a sound file. */
  async decode(bytes: Uint8Array): Promise<void> {
    const buffer = await decodeSound(bytes);
    if (!this.closed) this.buffer = buffer;
  }

  /** Plays from `start` seconds on, `loops` times; 0 goes on until stopped. Silent while nothing is loaded. */
  play(start = 0, loops = 1): SoundChannel {
    return new SoundChannel(this.buffer, start, loops);
  }

  /** Lets go of the file. */
  close(): void {
    this.closed = true;
    this.buffer = undefined;
  }

  dispose(): void {
    this.close();
    this.removeAllListeners();
  }
}

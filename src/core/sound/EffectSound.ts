import { Events, Sound, type SoundChannel } from '#engine';
import { GObj } from '../GObj.ts';
import { usable } from '../globals.ts';
import { ComConst } from '../tables/ComConst.ts';
import { PATH } from '../tables/PATH.ts';
import { zup } from '../zup.ts';

/** Plays one effect sound at a time, and can load the next one ahead. */
export class EffectSound {
  /** None once the player is disposed. */
  sound: Sound | null = GObj.create(Sound);
  soundChannel: SoundChannel | null = null;
  soundName = '';
  preloadName = '';
  /** The load under way only fetches. */
  ispreload = false;
  /** What was fetched last is there. */
  preloaded = false;
  /** The name of what the sound object holds, since every load replaces that. */
  private held = '';

  constructor() {
    this.sound?.addEventListener(Events.COMPLETE, this.__completeHandler, this);
    this.sound?.addEventListener(Events.ERROR, this.__errorHandler, this);
  }

  play(name: string, preload = false): void {
    if (!usable(name)) return;
    if (name === this.soundName && this.soundChannel && this.held === name) this.$play();
    else if (preload) this.preload(name);
    else {
      this.soundName = name;
      if (name === this.preloadName && this.preloaded && this.held === name) this.$play();
      else this.load(name);
    }
  }

  /** Starts what is loaded from its beginning. */
  $play(): void {
    this.soundChannel?.stop();
    this.soundChannel = this.sound?.play(0, 1) ?? null;
  }

  dispose(): void {
    this.soundChannel?.stop();
    this.soundChannel = null;
    GObj.disposeObject(this.sound);
    this.sound = null;
  }

  private preload(name: string): void {
    zup.debug(`preload${name}`);
    if (name === this.preloadName) return;
    this.ispreload = true;
    this.preloaded = false;
    this.preloadName = name;
    this.load(name);
  }

  private load(name: string): void {
    void this.sound?.load(ComConst.RES_URL + PATH.sounds + name);
  }

  private __completeHandler(event: { data: unknown }): void {
    this.held = String(event.data).slice((ComConst.RES_URL + PATH.sounds).length);
    if (!this.ispreload) {
      this.$play();
      return;
    }
    this.ispreload = false;
    this.preloaded = true;
  }

  /** A sound that is missing is no loss, but the next one must be heard. */
  private __errorHandler(event: { data: unknown }): void {
    if (!this.ispreload || !String(event.data).endsWith(this.preloadName)) return;
    this.ispreload = false;
    this.preloadName = '';
  }
}

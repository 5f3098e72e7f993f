import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { EffectData } from '#core/tables/EffectData';
import { FileConst } from '#core/tables/FileConst';
import { PathConst } from '#core/tables/PathConst';
import { StaticData } from '#core/tables/StaticData';
import { later } from '#core/time/later';
import { IconCache } from '#core/visual/IconCache';
import { Bitmap, Container, cutStrip, Events, now, type Texture } from '#engine';
import { frameAt } from './frameAt.ts';

/** The frames of each strip, cut once for all who show it. */
const cut = new WeakMap<Texture, Texture[]>();

function framesOf(strip: Texture, count: number): Texture[] {
  const known = cut.get(strip);
  if (known?.length === count) return known;
  const frames = cutStrip(strip, count);
  cut.set(strip, frames);
  return frames;
}

/** An animation of the screens, by its name. Raises COMPLETE when all its loops have run. */
export class MovieEffect extends Container {
  /** Whether its size is that of its frames; else it takes no room. */
  calculateRect = true;
  /** So long an endless animation is away between two runs. */
  rest = 0;

  protected readonly bitmap = this.addChild(new Bitmap());
  private movie = '';
  private address = '';
  private frames: Texture[] = [];
  private interval = StaticData.PLAY_UI_INTERVAL;
  private loops = 0;
  private startTime = 0;
  /** Until then the frame on show stays. */
  private changeTime = 0;
  private playing = false;
  private stopResting = () => {};

  constructor() {
    super();
    this.init();
  }

  /** Runs at creation, before the fields of a subclass have their values. */
  init(): void {}

  /** Loads an animation and plays it; 0 loops have no end. */
  start(name: string, interval = StaticData.PLAY_UI_INTERVAL, loops = 0): void {
    this.interval = interval || StaticData.PLAY_UI_INTERVAL;
    if (name !== this.movie) this.load(name);
    this.play(loops);
  }

  /** From the first frame, or another animation as `start` does. */
  play(loops?: number): void;
  play(name: string, interval?: number, loops?: number): void;
  play(first: number | string = 0, interval?: number, loops?: number): void {
    if (typeof first === 'string') {
      this.start(first, interval, loops);
      return;
    }
    // A weak device may have been spared it.
    if (!this.movie) return;
    this.loops = first;
    this.stopResting();
    this.begin();
    this.playing = true;
    App.enterFrame.registeEnterFrame(this.update, this);
    this.update();
  }

  /** Halts on the frame on show. */
  stop(): void {
    this.playing = false;
    this.stopResting();
    App.enterFrame.unRegisteEnterFrame(this.update, this);
  }

  /** Runs when the frames are there. */
  completeHandler(texture: Texture, key: string): void {
    const count = EffectData.UI_EFFECT[key] ?? Math.round(texture.width / texture.height);
    this.frames = framesOf(texture, count);
    if (!this.calculateRect) this.width = this.height = 0;
    this.bitmap.texture = this.frames[0];
    // The show begins when there is something to see.
    this.begin();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.stop();
    this.forget();
    super.dispose();
  }

  private load(name: string): void {
    this.forget();
    this.movie = name;
    this.address = ComConst.RES_URL + PathConst.PATH_UIEFFECT + name + FileConst.png;
    IconCache.instance.getIcon(this.address, this.__loaded, this);
  }

  /** Endless animations change their frames together: a screen full of them is drawn once for all. */
  private begin(): void {
    this.startTime = now() - (this.loops ? 0 : now() % this.interval);
    this.changeTime = 0;
  }

  private forget(): void {
    if (this.address) IconCache.instance.clearIcon(this.address, this.__loaded, this);
    this.movie = this.address = '';
    this.frames = [];
    this.bitmap.texture = null;
  }

  private __loaded(texture: Texture | undefined, address: string): void {
    if (texture && address === this.address) this.completeHandler(texture, this.movie);
  }

  private update(): void {
    if (!this.playing || !this.frames.length || now() < this.changeTime) return;
    // What plays on in a view that is put aside must not have the screen drawn again.
    if (!this.stage && !this.loops) return;
    const time = now() - this.startTime;
    const run = this.interval * this.frames.length;
    const pause = this.loops ? 0 : this.rest;
    const isResting = pause > 0 && time % (run + pause) >= run;
    // By its alpha: with `visible` the renderer would put all the bars around it together anew.
    this.bitmap.alpha = isResting ? 0 : 1;
    if (isResting) {
      this.sleep(run + pause - (time % (run + pause)));
      return;
    }
    const frame = frameAt(pause ? time % (run + pause) : time, this.interval, this.frames.length, this.loops);
    if (frame >= 0) {
      this.changeTime = now() + this.interval - (time % this.interval);
      this.bitmap.texture = this.frames[frame];
      return;
    }
    this.stop();
    this.dispatch(Events.COMPLETE);
  }

  /** A map full of lights that rest asks none of them on each frame. */
  private sleep(milliseconds: number): void {
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    this.stopResting = later(this, milliseconds, () => App.enterFrame.registeEnterFrame(this.update, this));
  }
}

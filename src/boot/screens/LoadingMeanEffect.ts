import { Bitmap, Container, clock, cutStrip, Events, now, type Rect, type Texture } from '#engine';

/** Plays textures one after another. The time decides which one shows, so a slow device skips some. @protocol */
export class LoadingMeanEffect extends Container {
  private readonly bitmap = this.addChild(new Bitmap());
  private frames: Texture[] = [];
  private interval = 100;
  /** 0: without end. */
  private loop = 0;
  private startTime = 0;
  private lastTime = 0;
  private playing = false;

  constructor() {
    super();
    this.bitmap.touchEnabled = false;
  }

  textureData(frames: Texture[] | undefined, interval = 100, loop = 0): void {
    if (!frames?.length) return;
    Object.assign(this, { frames, interval, loop, width: frames[0].width, height: frames[0].height });
  }

  play(loop = 0): void {
    this.loop = loop;
    this.startTime = now();
    this.lastTime = 0;
    this.playing = true;
    clock.onFrame(this.update, this);
  }

  stop(): void {
    this.playing = false;
    clock.offFrame(this.update, this);
  }

  /** The frames of a strip in which they lie side by side. */
  getTextureArr(texture: Texture | undefined, count: number): Texture[] | undefined {
    return texture && count > 0 ? cutStrip(texture, count) : undefined;
  }

  /** A part of a picture, with the picture's own pixels. */
  drawToTexture(source: unknown, { x, y, width, height }: Rect): Texture | undefined {
    const texture = source instanceof Bitmap ? source.texture : (source as Texture | undefined);
    return texture?.subTexture?.(x, y, width, height);
  }

  override dispose(): void {
    this.stop();
    this.alpha = 1;
    this.frames = [];
    this.bitmap.dispose();
    super.dispose();
  }

  private update(): void {
    const { frames, interval, loop } = this;
    const time = now();
    const elapsed = time - this.startTime;
    if (!this.playing || !frames.length || elapsed < 0 || time - this.lastTime < interval) return;
    this.lastTime = time;
    const frame = Math.floor(elapsed / interval);
    if (loop > 0 && frame / frames.length >= loop) {
      this.stop();
      this.dispatch(Events.COMPLETE);
    } else this.bitmap.texture = frames[frame % frames.length];
  }
}

import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { Container, now } from '#engine';
import type { Direction } from '#widgets/figure/AvatarHelp';
import { EffectLayer } from './effects/EffectLayer.ts';
import { EffectSheetCache } from './effects/EffectSheetCache.ts';
import type { EffectSheetData } from './effects/EffectSheetData.ts';
import type { EffectSheetVO } from './effects/EffectSheetVO.ts';

/** When neither the player nor the sheet says how long a frame shows. */
const FRAME_TIME = 100;

/** Plays an effect sheet in one direction, for so many times. What comes at the end of each time is up to its kind. */
export class EffectSheetPlayer extends Container {
  protected readonly maxCount: number = 99;
  /** Milliseconds a frame; 0 leaves it to the sheet. */
  protected playInterval = 0;
  protected startTime = 0;
  /** How many times are left. */
  protected loops = 0;
  protected key = '';
  protected direction: Direction = AvatarConsts.B_B;
  /** What is on show; nothing while the sheet loads. */
  protected sheet: EffectSheetVO | null = null;
  /** Draws everything here, also what belongs beneath the avatars. */
  protected belowDisable = false;
  /** A layer for each item. Those that the present effect has no use for wait for the next one. */
  private readonly layers: EffectLayer[] = [];
  private shown = 0;
  /** Milliseconds until the last item has ended. */
  private cycleTime = 0;
  private cycles = 0;
  /** What lies beneath the avatars while the rest is above them. */
  private ground: Container | null = null;

  /** Begins from the start. Without a number of times it never ends. */
  start(key: string, direction: Direction = AvatarConsts.B_B, loop = 0): void {
    this.$start(key, direction, loop > 0 ? loop : this.maxCount);
  }

  $start(key: string, direction: Direction, loop = 1): void {
    this.forgetSheet();
    this.key = key;
    this.direction = direction;
    this.loops = loop;
    this.startTime = now();
    const cache = EffectSheetCache.instance;
    cache.addCache(key);
    cache.getDisplay(key, this.$loaded, this);
  }

  /** Shows the frames that are due; `complete` runs after the last one. */
  update(): void {
    if (!this.sheet) return;
    const cycles = Math.floor((now() - this.startTime) / this.cycleTime);
    if (cycles > this.cycles) {
      this.cycles = cycles;
      this.complete();
      if (!this.sheet) return;
    }
    this.showFrames((now() - this.startTime) % this.cycleTime);
  }

  register(): void {}

  unregister(): void {}

  recycle(): void {
    this.unregister();
    this.removeFromParent();
    this.forgetSheet();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.recycle();
    super.dispose();
  }

  /** What it shows of a sheet. */
  protected lookOf(sheet: EffectSheetData): EffectSheetVO | undefined {
    return sheet.getBySkillByDir(this.direction);
  }

  /** The sheet is there: only now there is something to see, so time begins now. */
  protected completeHandler(sheet: EffectSheetData): void {
    this.startTime = now();
    this.cycles = 0;
    this.sheet = this.lookOf(sheet) ?? null;
    if (!this.sheet) return;
    this.scaleX = this.sheet.scaleX;
    this.showItems(this.sheet, (this.playInterval || sheet.ftime || FRAME_TIME) / GConfig.SKILL_FAST);
  }

  /** Once more from the start; the next frame is drawn afresh. */
  protected restart(): void {
    this.startTime = now();
    this.cycles = 0;
    this.loops = this.maxCount;
    for (const layer of this.layers) layer.clear();
  }

  /** Runs at the end of each time. */
  protected complete(): void {}

  private $loaded(sheet: EffectSheetData): void {
    if (sheet.key === this.key && !this.sheet) this.completeHandler(sheet);
  }

  private showItems({ items }: EffectSheetVO, interval: number): void {
    this.cycleTime = 1;
    for (const [index, item] of items.entries()) {
      this.layers[index] ??= new EffectLayer();
      const layer = this.layers[index];
      this.cycleTime = Math.max(this.cycleTime, layer.play(item, interval));
      const place = item.below && !this.belowDisable ? this.groundPart : this;
      if (layer.parent !== place) place.addChild(layer);
    }
    this.shown = items.length;
    this.showFrames(0);
  }

  private showFrames(time: number): void {
    for (let index = 0; index < this.shown; index++) this.layers[index].show(time);
    if (!this.ground) return;
    this.ground.x = this.x;
    this.ground.y = this.y;
  }

  private get groundPart(): Container {
    if (!this.ground) {
      this.ground = new Container();
      this.ground.scaleX = this.scaleX;
      App.avatarLayer.addEffect(this.ground, true);
    }
    return this.ground;
  }

  /** Shows nothing any more, and lets go of the sheet. */
  protected forgetSheet(): void {
    if (this.key) EffectSheetCache.instance.delCache(this.key);
    this.key = '';
    this.sheet = null;
    this.shown = 0;
    for (const layer of this.layers) {
      layer.clear();
      layer.visible = false;
    }
    this.ground?.dispose();
    this.ground = null;
  }
}

import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Events } from '#engine';
import type { Direction } from '#widgets/figure/AvatarHelp';
import { EffectSheetPlayer } from './EffectSheetPlayer.ts';
import { EffectSheetCache } from './effects/EffectSheetCache.ts';
import type { EffectSheetData } from './effects/EffectSheetData.ts';

const INTERVAL = 100;

/** An effect that its owner puts on a figure or a screen. Raises COMPLETE at its end, if it has one. */
export class SkillEffect extends EffectSheetPlayer {
  playing = false;
  /** The sheet stays in memory. */
  cache = false;
  private loop = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.belowDisable = true;
  }

  /** Without a number of times it repeats until it is stopped. */
  play(key: string, interval = INTERVAL, loop = 0, direction: Direction = AvatarConsts.B_B): void {
    this.playInterval = interval > 0 ? interval : INTERVAL;
    this.loop = loop;
    this.start(key, direction, loop);
    this.register();
  }

  stop(): void {
    this.unregister();
  }

  override $start(key: string, direction: Direction, loop?: number): void {
    super.$start(key, direction, loop);
    EffectSheetCache.instance.setTempCache(key, !this.cache);
  }

  override register(): void {
    this.playing = true;
    App.enterFrame.registeEnterFrame(this.update, this);
  }

  override unregister(): void {
    this.playing = false;
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    this.forgetSheet();
  }

  /** Ready for another owner, whatever this one has done to it. */
  override recycle(): void {
    super.recycle();
    this.x = this.y = this.rotation = this.anchorX = this.anchorY = 0;
    this.alpha = this.scaleX = this.scaleY = 1;
    this.loop = 0;
    this.blendMode = 'normal';
    this.touchEnabled = this.touchChildren = false;
    this.belowDisable = this.visible = true;
    this.filters = this.mask = null;
  }

  /** An owner that has turned the effect over keeps it so. */
  protected override completeHandler(sheet: EffectSheetData): void {
    const { scaleX } = this;
    super.completeHandler(sheet);
    if (this.sheet?.scaleX === 1) this.scaleX = scaleX;
  }

  protected override complete(): void {
    if (this.loop <= 0) {
      this.restart();
      return;
    }
    this.loops--;
    if (this.loops > 0) return;
    this.unregister();
    this.dispatch(Events.COMPLETE);
  }
}

import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { now } from '#engine';
import type { Direction } from '#widgets/figure/AvatarHelp';
import { EffectSheetPlayer } from '../EffectSheetPlayer.ts';
import type { EffectSheetData } from './EffectSheetData.ts';

/** A sheet that loads longer than this comes too late: the blow is long over. */
const LATE = 600;

/** Something on the map that nobody holds: it plays, ends by itself and is used again. */
export class PassingEffect extends EffectSheetPlayer {
  protected askedAt = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  override $start(key: string, direction: Direction, loop?: number): void {
    this.askedAt = now();
    this.register();
    super.$start(key, direction, loop);
  }

  override update(): void {
    // A sheet that can't be had never comes.
    if (!this.sheet && now() - this.askedAt > LATE) this.end();
    else super.update();
  }

  override register(): void {
    App.avatarLayer.registerEffect(this);
  }

  override unregister(): void {
    App.avatarLayer.unregisterEffect(this);
  }

  override recycle(): void {
    super.recycle();
    this.scaleX = 1;
    this.rotation = 0;
    this.visible = true;
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    if (now() - this.askedAt <= LATE) super.completeHandler(sheet);
    if (!this.sheet) this.end();
  }

  protected end(): void {
    GObj.disposeObject(this);
  }
}

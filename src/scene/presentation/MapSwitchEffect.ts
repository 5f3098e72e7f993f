import { App } from '#core/App';
import type { Callback } from '#core/PairList';
import { GMath } from '#core/text/GMath';
import { StageManager } from '#core/time/StageManager';
import { Container, Image, now } from '#engine';

const PICTURE = 'games_json.switch_png';

interface Call {
  run: Callback | null | undefined;
  owner: unknown;
}

/** Covers the stage while the map changes. */
export class MapSwitchEffect extends Container {
  /** Width and height of the picture. */
  private readonly size = 50;
  /** Milliseconds until all is covered, and until all is to be seen again. */
  private readonly outTime = 500;
  private readonly overTime = 300;
  private readonly cover = this.addChild(new Image());
  private _playing = false;
  private phase: 'out' | 'covered' | 'over' = 'covered';
  private outCall: Call | null = null;
  private overCall: Call | null = null;
  private startTime = 0;
  private fullX = 1;
  private fullY = 1;

  constructor() {
    super();
    const { cover, size } = this;
    cover.source = PICTURE;
    cover.width = cover.height = size;
    cover.x = cover.y = -size / 2;
  }

  get playing(): boolean {
    return this._playing;
  }

  /** Calls back once everything is covered. Never, when it is at work already. */
  switchout(callback: Callback, owner?: unknown): void {
    if (this._playing) return;
    this.outCall = { run: callback, owner };
    this.begin('out');
    this.play();
  }

  /** Calls back once the map is to be seen again. */
  switchover(callback?: Callback | null, owner?: unknown): void {
    this.overCall = { run: callback, owner };
    this.rotation = 0;
    this.begin('over');
  }

  play(): void {
    this._playing = true;
    this.x = StageManager.stageWidthHalf;
    this.y = StageManager.stageHeightHalf;
    StageManager.stage.addChild(this);
    App.enterFrame.registeEnterFrame2(this.__enterFrameHandler, this);
  }

  stop(): void {
    const call = this.overCall;
    this.overCall = null;
    this.leave();
    call?.run?.call(call.owner);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.outCall = this.overCall = null;
    this.leave();
    super.dispose();
  }

  private begin(phase: 'out' | 'over'): void {
    this.phase = phase;
    this.startTime = now();
    this.alpha = 1;
    this.fullX = StageManager.stageWidth / this.size;
    this.fullY = StageManager.stageHeight / this.size;
    if (phase === 'out') this.grow(0);
  }

  private leave(): void {
    this._playing = false;
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrameHandler, this);
    this.removeFromParent();
  }

  private __enterFrameHandler(): void {
    const time = now() - this.startTime;
    if (this.phase === 'out') this.coverStage(time / this.outTime);
    else if (this.phase === 'over') this.showStage(time / this.overTime);
  }

  private coverStage(part: number): void {
    this.grow(Math.min(1, part));
    if (part < 1) return;
    this.phase = 'covered';
    const call = this.outCall;
    this.outCall = null;
    call?.run?.call(call.owner);
  }

  /** It has faded before it is quite gone. */
  private showStage(part: number): void {
    this.grow(Math.max(0, 1 - part));
    this.alpha = Math.max(0, 1 - part * 1.2);
    if (part >= 1) this.stop();
  }

  private grow(part: number): void {
    this.scaleX = GMath.toFixed(this.fullX * part, 3);
    this.scaleY = GMath.toFixed(this.fullY * part, 3);
  }
}

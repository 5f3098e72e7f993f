import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { StageManager } from '#core/time/StageManager';
import { Events, Shape, TextField, Tween } from '#engine';
import { Told } from '../Told.ts';

const DARK = 0x000011;
const LINE_HEIGHT = 50;
/** Frames in which a line appears, until the next one follows, and that all stand there together. */
const APPEARS = 20;
const LINE_FRAMES = 60;
const REST = 120;
/** Milliseconds that it stays dark at most until the next map is there, and in which that appears. */
const LONGEST = 5000;
const FADE = 500;

/**
 * The last words of a scripted map, on a dark screen. Then the player wakes up in his own chapter. A tap goes on to the
 * next line, and from the last one to the chapter.
 */
export class MapEndEffect extends Told {
  private lines: TextField[] = [];
  private length = 0;
  private isOver = false;

  constructor() {
    super();
    const { stageWidth, stageHeight } = StageManager;
    this.addChild(new Shape()).fillRect(0, 0, stageWidth, stageHeight, DARK);
    this.touchEnabled = true;
    this.addEventListener(Events.TOUCH_TAP, this.goOn, this);
  }

  show(text: string): void {
    if (!text) {
      App.scene.enterChapter();
      return;
    }
    const words = text.split(ComConst.SPL2);
    const top = Math.trunc((StageManager.stageHeight - LINE_HEIGHT * words.length) / 2);
    this.lines = words.map((line, index) => {
      const field = this.addChild(new TextField());
      field.size = 36;
      field.textColor = 0xffffff;
      field.text = line;
      field.x = (StageManager.stageWidth - field.textWidth) / 2;
      field.y = top + LINE_HEIGHT * index;
      field.alpha = 0;
      return field;
    });
    this.length = LINE_FRAMES * words.length;
    StageManager.stage.addChild(this);
    this.tell();
  }

  override update(): void {
    const frame = ++this._enterFrame;
    this.lines.forEach((line, index) => {
      line.alpha = Math.min(1, Math.max(0, (frame - LINE_FRAMES * index) / APPEARS));
    });
    if (frame >= this.length + REST) this.wakeUp();
  }

  private goOn(): void {
    const next = Math.floor(this._enterFrame / LINE_FRAMES) + 1;
    if (next < this.lines.length) this._enterFrame = next * LINE_FRAMES;
    else this.wakeUp();
  }

  private wakeUp(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.stopTelling();
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.leave, this);
    Tween.get(this).wait(LONGEST).call(this.leave, this);
    App.scene.enterChapter(false);
  }

  /** The next map is there, or doesn't come. */
  private leave(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.leave, this);
    Tween.removeTweens(this);
    Tween.get(this).to({ alpha: 0 }, FADE).call(this.dispose, this);
  }

  override dispose(): void {
    if (this.disposed) return;
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.leave, this);
    this.stopTelling();
    for (const line of this.lines) line.dispose();
    super.dispose();
  }
}

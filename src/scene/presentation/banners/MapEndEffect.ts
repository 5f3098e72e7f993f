import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { StageManager } from '#core/time/StageManager';
import { Shape, TextField, Tween } from '#engine';
import { Told } from '../Told.ts';

const DARK = 0x000011;
const LINE_HEIGHT = 50;
/** Frames that a line needs to appear, and that all stand there together. */
const LINE_FRAMES = 20;
const REST = 60;
/** Milliseconds that it stays dark at most until the next map is there, and in which that appears. */
const LONGEST = 5000;
const FADE = 500;

/** The last words of a scripted map, on a dark screen. Then the player wakes up in his own chapter. */
export class MapEndEffect extends Told {
  private lines: TextField[] = [];
  private length = 0;

  constructor() {
    super();
    const { stageWidth, stageHeight } = StageManager;
    this.addChild(new Shape()).fillRect(0, 0, stageWidth, stageHeight, DARK);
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
    const line = this.lines[Math.floor(frame / LINE_FRAMES)];
    if (frame <= this.length && line) line.alpha += 1 / LINE_FRAMES;
    if (frame < this.length + REST) return;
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

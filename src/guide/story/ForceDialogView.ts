import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { type Button, Events, type Label, Tween } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { isStopped } from '../isStopped.ts';
import type { DialogNode } from './StoryInfo.ts';

/** Milliseconds for each letter. */
const PACE = 28;
/**
 * So long the words stand there at least for whoever lets his tasks run by themselves, and for each letter: a slow reader
 * has read them twice by then. The fight waits meanwhile.
 */
const REST = 10_000;
const READING = 200;
/** Nobody reads for longer. Others go on by a tap. */
const ABSENT = 60_000;

/** Somebody speaks, letter by letter. A tap completes the words, the next one goes on. */
export class ForceDialogView extends BaseUI {
  declare headLeft: ImageIcon;
  declare headRight: ImageIcon;
  declare nameLab: Label;
  declare textLab: Label;
  declare skipBtn: Button;

  /** How many letters are written. */
  letters = 0;
  private text = '';
  private over: () => void = () => {};

  constructor() {
    super('ForceDialogView');
    this.left = this.right = this.top = this.bottom = 0;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    // The story ends before the tap could go on with it.
    this.skipBtn.addEventListener(Events.TOUCH_TAP, (event) => {
      event.stop();
      App.story.skipStory();
    });
  }

  show({ name, head, side, text }: DialogNode, over: Callback, receiver: unknown): void {
    this.over = () => over.call(receiver);
    const { playerVo } = App;
    const speaker = head || `head/${playerVo.sex}_1`;
    this.headLeft.source = side === 'left' ? `icons/${speaker}.png` : null;
    this.headRight.source = side === 'right' ? `icons/${speaker}.png` : null;
    this.nameLab.text = name || playerVo.name;
    this.skinState = side;
    this.text = text;
    App.layer.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.NONE_BLOCKGOUND);
    Tween.get(this, { onChange: this.write, receiver: this })
      .to({ letters: text.length }, text.length * PACE)
      .call(this.rest, this);
  }

  private rest(): void {
    const isRunning = TaskBar.instance.autoTaskSelected;
    Tween.get(this)
      .wait(isRunning ? Math.max(REST, this.text.length * READING) : ABSENT)
      .call(this.hasRested, this);
  }

  /** Behind a notice that stops the game nobody reads, and nobody misses a word. */
  private hasRested(): void {
    if (isStopped()) this.rest();
    else this.goOn();
  }

  private write(): void {
    this.textLab.text = this.text.slice(0, Math.ceil(this.letters));
  }

  private __tapHandler(): void {
    if (this.letters >= this.text.length) {
      this.goOn();
      return;
    }
    Tween.removeTweens(this);
    this.letters = this.text.length;
    this.write();
    this.rest();
  }

  /** The next words come in a view of their own. */
  private goOn(): void {
    GObj.disposeObject(this);
    this.over();
  }
}

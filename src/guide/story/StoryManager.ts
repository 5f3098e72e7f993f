/*
 * Walks a story node by node: playStory loads it into storyInfo, gotoAndPlayNextStory shows the
 * next spoken node, and the dialog gets that same method as its callback, until no node is left
 * and storyComplete ends the run. UI_OUT and UI_ENTER carry no story name, so listeners such as
 * Hush read storyInfo.currNameId.
 */
import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { clock, Rectangle } from '#engine';
import { ForceDialogView } from './ForceDialogView.ts';
import { type DialogNode, StoryInfo } from './StoryInfo.ts';

const DIALOG = 1;
/** A tap for words that have just gone is still on its way for so many milliseconds. */
const LATE_TAP = 1000;

/** Plays one story at a time, and tells whoever asked for it when it is over. `App.story` */
export class StoryManager {
  readonly storyInfo = GObj.create(StoryInfo);
  private _forceDialogView: ForceDialogView | null = null;
  private callback: Callback | null = null;
  private receiver: unknown = null;

  playStory(name: string, callback?: Callback | null, receiver?: unknown): void {
    if (this.storyInfo.currNameId === name) return;
    // curType is -1 until a node has been read, so only a story under way is completed here; its
    // callback runs before the new story is loaded.
    if (this.storyInfo.curType !== -1) this.storyComplete();
    if (StaticData.BANSHU || !this.storyInfo.setStoryData(name)) {
      callback?.call(receiver);
      return;
    }
    this.callback = callback ?? null;
    this.receiver = receiver;
    this.gotoAndPlayNextStory();
    // A story without dialog nodes has already ended by now, so its UI_ENTER comes before this
    // UI_OUT.
    DispatcherManager.dispatch(GEvent.UI_OUT);
  }

  gotoAndPlayNextStory(): void {
    let node = this.storyInfo.getNextInfo();
    while (node && node.type !== DIALOG) node = this.storyInfo.getNextInfo();
    if (node) this.playForceDialog(node as DialogNode);
    else this.storyComplete();
  }

  playForceDialog(node: DialogNode): void {
    this._forceDialogView = GObj.create(ForceDialogView);
    this._forceDialogView.show(node, this.gotoAndPlayNextStory, this);
  }

  storyComplete(): void {
    // Both are copied first because stopStory clears them; calling back last lets the callback
    // start another story without having it wiped.
    const { callback, receiver } = this;
    this.stopStory();
    callback?.call(receiver);
  }

  skipStory(): void {
    this.storyComplete();
  }

  stopStory(): void {
    this.storyInfo.cleanUp();
    this.callback = this.receiver = null;
    if (this._forceDialogView) catchLateTap();
    GObj.disposeObject(this._forceDialogView);
    this._forceDialogView = null;
    DispatcherManager.dispatch(GEvent.UI_ENTER);
  }
}

/** It would open whatever lies below the words. */
function catchLateTap(): void {
  const cover = Object.assign(new Rectangle(), { left: 0, right: 0, top: 0, bottom: 0, fillAlpha: 0 });
  App.layer.addToLayer(cover, LayerManager.STAGE_TOP, LayerManager.NONE_BLOCKGOUND);
  clock.setTimeout(() => cover.removeFromParent(), LATE_TAP);
}

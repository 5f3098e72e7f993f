import { later } from '#core/time/later';
import { ArrayCollection, type DisplayObject, Events, type Label, type List, type Scroller } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { TRACK } from './measures.ts';
import { showGrade, type Track } from './Track.ts';

/** By then the view stands on its screen. */
const SETTLED = 50;

/** The grades of a track side by side, and at the right edge the next great reward that is out of sight. */
export class RewardTrack extends BaseUI {
  declare scroller: Scroller;
  declare rewardList: List;
  declare showGradeLab: Label;
  declare itemGroup1: List;
  declare itemGroup2: List;
  declare greatGroup: DisplayObject;
  private track: Track | null = null;
  /** The last grade in view. */
  private last = 0;
  /** A reward can be claimed. */
  private isWaiting = false;

  override initEvent(): void {
    this.scroller.addEventListener(Events.CHANGE, this.__scrollHandler, this);
  }

  /** Shows a track from the first grade on that has a reward to claim, or else from the one after the reached one. */
  show(track: Track): void {
    this.track = null;
    this.visible = track.length > 0;
    this.rewardList.dataProvider = new ArrayCollection(Array.from({ length: track.length }, () => track));
    later(this, SETTLED, () => {
      this.stage?.layoutNow();
      this.track = track;
      this.place(track);
      this.showGreat();
    });
  }

  /** Something was claimed, or can be now. Behind the last reward that waited the track goes on to the next grade. */
  update(): void {
    this.rewardList.dataProvider?.refresh();
    const { track } = this;
    if (track) {
      const isWaiting = firstWaiting(track) !== undefined;
      if (this.isWaiting && !isWaiting) this.place(track);
      this.isWaiting = isWaiting;
    }
    this.showGreat();
  }

  private place(track: Track): void {
    const first = firstWaiting(track);
    const reached = track.reached();
    this.isWaiting = first !== undefined;
    this.scroller.scrollH = Math.min((first ?? reached) * TRACK.stop, this.scroller.maxScrollH);
    this.last = reached;
  }

  private __scrollHandler(): void {
    const { scrollH, width } = this.scroller;
    this.last = Math.floor((width + scrollH) / TRACK.stop);
    this.showGreat();
  }

  /** Shows the first great grade after the last one in view. Where none lies ahead the track takes its room. */
  private showGreat(): void {
    const { track, last, showGradeLab: gradeLab, itemGroup1, itemGroup2, scroller, greatGroup } = this;
    const ahead = track?.great.find((great) => great > last);
    const grade = ahead ?? track?.great.at(-1);
    greatGroup.visible = !track || !!ahead;
    scroller.right = TRACK.edge + (greatGroup.visible ? TRACK.great : 0);
    if (track && grade) showGrade(track, grade, { gradeLab }, [itemGroup1, itemGroup2], false);
  }
}

/** The first grade with a reward to claim, counted from 0. */
function firstWaiting(track: Track): number | undefined {
  const lines = track.length ? track.goods(1) : [];
  const passed = Array.from({ length: Math.min(track.reached(), track.length) }, (_, index) => index);
  return passed.find((index) => lines.some((_, line) => track.state(index + 1, line) === 'claimable'));
}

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

  override initEvent(): void {
    this.scroller.addEventListener(Events.CHANGE, this.__scrollHandler, this);
  }

  /** Shows a track from the first grade on that has a reward to claim, or else from the one after the reached one. */
  show(track: Track): void {
    const reached = track.reached();
    const lines = track.length ? track.goods(1) : [];
    const waits = (grade: number) => lines.some((_, line) => track.state(grade, line) === 'claimable');
    const passed = Array.from({ length: Math.min(reached, track.length) }, (_, index) => index);
    const first = passed.find((index) => waits(index + 1));
    this.track = null;
    this.visible = track.length > 0;
    this.rewardList.dataProvider = new ArrayCollection(Array.from({ length: track.length }, () => track));
    later(this, SETTLED, () => {
      this.stage?.layoutNow();
      this.scroller.scrollH = Math.min((first ?? reached) * TRACK.stop, this.scroller.maxScrollH);
      this.track = track;
      this.last = reached;
      this.showGreat();
    });
  }

  /** Something was claimed, or can be now. */
  update(): void {
    this.rewardList.dataProvider?.refresh();
    this.showGreat();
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

/*
 * Shows the tab views of the mines and swaps the view of the first tab for a closed one whenever
 * App.dragon.isWar is false. showView keeps the real view even while the closed one stands, and
 * checkTime compares what is shown with the state of the war on each heartbeat to exchange the
 * two. Opening the first tab also asks for the leader of the week, as does a new day.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { later } from '#core/time/later';
import { type DisplayObject, Tween } from '#engine';
import { LandFrame } from '#widgets/base/LandFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { DragonMsgProxy } from './DragonMsgProxy.ts';
import { DragonNoneView } from './floors/DragonNoneView.ts';

const MINES = 0;
/** The server begins the day, too. */
const NEW_DAY = 2000;
const askLeader = () => RankMsgProxy.sendGeneralRank(RankType.CROSS_DRGRON_WEEK);
const SWING = { angle: 5, ms: 1700 } as const;

/** The dragon mines: the war for them, the artifacts found there, and the dragon's attic. */
export class DragonCraftFrame extends LandFrame {
  /** Lanterns at both sides. */
  declare leftImg: DisplayObject;
  declare rightImg: DisplayObject;
  protected override readonly lands = {
    0: ['ember-mist-crystal-rock-mines', 0xd6ccff],
    1: ['ember-crystal-lantern-household', 0xffe2c0],
    2: ['moon-dusk-crystal-pagoda-attic'],
  } as const;
  private dragonCraftView: TabView | null = null;
  /** Stands there while the mines are closed. */
  private dragonNoneView: DragonNoneView | null = null;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.DRAGON_LAND_EVENT, () => this.showTab(MINES));
    this.listen(KsEvent.UPDATE_HOUR24, () => later(this, NEW_DAY, askLeader));
    this.listen([GEvent.DRAGON_CRAFT_CHECK_TIME, KsEvent.HEARTBEAT], this.checkTime);
    for (const [lantern, side] of [
      [this.leftImg, 1],
      [this.rightImg, -1],
    ] as const) {
      // Each lantern starts where its loop ends, so the repeat has no jump: the left one goes from
      // -5 to 5 and back in 3400 ms, the right one mirrors it.
      const { angle, ms } = SWING;
      lantern.rotation = -side * angle;
      Tween.get(lantern, { loop: true })
        .to({ rotation: side * angle }, ms)
        .to({ rotation: -side * angle }, ms);
    }
  }

  protected override tabShown({ index }: Tab): void {
    if (index === MINES) askLeader();
  }

  protected override showView(view: TabView): void {
    // The real view is stored before the choice, or checkTime would have nothing to put back once
    // the war begins.
    if (this.tabIndex === MINES) this.dragonCraftView = view;
    super.showView(this.tabIndex === MINES && !App.dragon.isWar ? this.closedView : view);
  }

  private get closedView(): DragonNoneView {
    this.dragonNoneView ??= Object.assign(GObj.create(DragonNoneView), {
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    });
    return this.dragonNoneView;
  }

  /** The gates open and close while somebody looks on. */
  private checkTime(): void {
    const { dragonCraftView: view, currView, dragonNoneView } = this;
    if (this.tabIndex !== MINES || !view || !currView) return;
    // Both sides equal means the wrong view stands: war with the closed view (true, true), or no
    // war with the real one (false, false).
    if (App.dragon.isWar === (currView === dragonNoneView)) this.showView(view);
  }

  override dispose(): void {
    if (this.destory) return;
    for (const lantern of [this.leftImg, this.rightImg]) if (lantern) Tween.removeTweens(lantern);
    super.dispose();
    // The closed view may be off the screen at this moment, so it is disposed by its own
    // reference.
    GObj.disposeObject(this.dragonNoneView);
    DragonMsgProxy.getDragonInfo(4);
  }
}

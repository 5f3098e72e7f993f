/*
 * Shows the wall page by page, or the single entry that a search has found. Replies reach
 * `takePage`, which stores them in `notices`; the paged list then reads that array, adds `calls`
 * to copies of the entries, and asks for the next page when needed. `wallInfo.state` tells pages
 * from a search result, and the proxy sets it before it dispatches, so it already fits the entries
 * that arrive.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { addPage, PagedList } from '#widgets/base/PagedList';
import { showPart } from '#widgets/dialogs/showPart';
import type { Notice } from './ApprenticeShipWallItem.ts';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { Position } from './ApprenticeVo.ts';
import { Op, type WallEntry } from './protocol.ts';
import { lookForPupils } from './release.ts';
import './parts.ts';

/**
 * Has to equal the `FOUND` that ApprenticeshipMsgProxy writes into `wallInfo.state`, as each file
 * keeps its own constant.
 */
const FOUND = 2;

/** Who looks for a mentor, and who for pupils. */
export class ApprenticeShipWallView extends BaseUI {
  declare wallScroller: Scroller;
  declare emptyLab: Label;
  declare seekBtn: Button;
  declare backBtn: Button;
  declare learnBtn: Button;
  declare teachBtn: Button;
  private readonly notices: WallEntry[] = [];

  override initView(): void {
    // The list reads what has been taken before.
    this.listen(GEvent.APPRENTICE_SHIP_WALL, this.takePage);
    new PagedList<Notice>(this, this.wallScroller, {
      items: () => {
        const { isIdle } = App.apprentice.apprenticeVo;
        // Somebody who asks calls in any row; for an idle player the first row calls as well.
        // Idle, with kinds notice, asks, notice, this gives true, true, false.
        const calls = ({ kind }: WallEntry, index: number) => kind === 'asks' || (isIdle && index === 0);
        return this.notices.map((entry, index) => ({ ...entry, calls: calls(entry, index) }));
      },
      // The replies count pages, not entries, so there are just two answers: infinity while pages
      // remain, as on 2 of 5, and 0 on the last.
      total: () => (App.apprentice.wallInfo.page < this.pages ? Number.POSITIVE_INFINITY : 0),
      ask: () => ask(App.apprentice.wallInfo.page + 1),
      events: [GEvent.APPRENTICE_SHIP_WALL, GEvent.APPRENTICE_SHIP_INFO],
      // Page 1 would push a search result off the wall, so nothing is asked while one is shown.
      again: () => App.apprentice.wallInfo.state !== FOUND && ask(1),
    });
  }

  override initEvent(): void {
    const taps: [Button, () => void][] = [
      [this.seekBtn, () => openPopup('ApprenticeShipSeekFrame')],
      [this.backBtn, () => ask(1)],
      [this.learnBtn, () => openPopup('ApprenticesReleaseInfoFrame', false)],
      [this.teachBtn, lookForPupils],
    ];
    for (const [button, tapped] of taps) button.addEventListener(Events.TOUCH_TAP, tapped, this);
    this.listen([GEvent.APPRENTICE_SHIP_INFO, GEvent.VIP_INFO_UPDATE], this.updateView);
    // Each look at the wall may find new notices.
    this.addEventListener(Events.ADDED_TO_STAGE, () => ask(1), this);
  }

  override initData(): void {
    // Off the stage no request is needed here, because being added to it asks for page 1 anyway.
    if (this.stage) ask(1);
    this.updateView();
  }

  /** Somebody who was searched for stands there alone. */
  private get pages(): number {
    // With 0 pages `total` is 0 too, whatever page was loaded before the search.
    const { state, totlePage } = App.apprentice.wallInfo;
    return state === FOUND ? 0 : totlePage;
  }

  private takePage(entries: readonly WallEntry[]): void {
    const { page, state } = App.apprentice.wallInfo;
    // A search leaves `wallInfo.page` at its old number, perhaps 3, so its result is passed as
    // page 1 instead.
    addPage(this.notices, state === FOUND ? 1 : page, entries);
    this.updateView();
    // An empty wall waits for the player's own notice.
    showDot(this.learnBtn, App.apprentice.apprenticeVo.isIdle && !this.notices.length);
  }

  private updateView(): void {
    // `isFull` holds only for a mentor without a free place. It hides the search for pupils and
    // changes the text for an empty wall.
    const { wallInfo, apprenticeVo, isFull } = App.apprentice;
    const isFound = wallInfo.state === FOUND;
    showPart(this.backBtn, isFound);
    showPart(this.seekBtn, !isFound);
    showPart(this.learnBtn, apprenticeVo.position === Position.NONE);
    showPart(this.teachBtn, !isFull);
    this.emptyLab.text = Language.getString(isFull ? 'mentor_full' : 'mentor_empty_wall');
  }
}

const ask = (page: number) => ApprenticeshipMsgProxy.sendTeacherPupil(Op.WALL, page);

const openPopup = (name: string, ...params: unknown[]) =>
  App.ui.popupByName(UIConst.APPRENTICE_SHIP, name, ...params);

import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GApp } from '#core/GApp';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import type { Group } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { CrossArenaFinalsView } from '../finals/CrossArenaFinalsView.ts';
import { Status } from '../protocol.ts';
import { CrossArenaHomeView } from './CrossArenaHomeView.ts';

/** Milliseconds after which the ladder is asked for again. */
const FRESH = 60_000;
/** The same once the time has come at which it changes. */
const SOON = 1000;

/** The contest of all servers: the ladder, its finals, or who has won. */
export class ArenaCrossView extends BaseUI {
  declare pageGroup: Group;
  private preTime = 0;
  private preStatus = 0;
  private page: BaseUI | null = null;

  override initEvent(): void {
    this.listen(GEvent.CROSS_ARENA_INFO, this.__infoHandler);
    this.listen(KsEvent.HEARTBEAT, this.ask);
  }

  override initData(): void {
    this.ask();
  }

  override dispose(): void {
    if (this.disposed) return;
    GObj.disposeObject(this.page);
    this.page = null;
    super.dispose();
  }

  private ask(): void {
    // A phase that is over isn't worth a minute.
    const { time } = App.arena.crossArenaVo;
    const isOver = time > 0 && App.clock.serverSecond >= time;
    if (this.preTime && GApp.timer - this.preTime < (isOver ? SOON : FRESH)) return;
    this.preTime = GApp.timer || 1;
    CommonMsgProxy.getUiData('cross1v1');
  }

  private __infoHandler(): void {
    const { status } = App.arena.crossArenaVo;
    if (status === this.preStatus) return;
    this.preStatus = status;
    GObj.disposeObject(this.page);
    this.page = status === Status.FINALS ? new CrossArenaFinalsView() : new CrossArenaHomeView();
    Object.assign(this.page, { left: 0, right: 0, top: 0, bottom: 0 });
    this.pageGroup.addChild(this.page);
    // Below it the ladder waits for the next period.
    if (status === Status.OVER) App.arena.celebrate();
  }
}

/*
 * Shows two lists of log entries, both copied from App.dragon. initData asks for the logs and at
 * once fills the lists with what is already there; the log event then runs fill again.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { AskOp, type MineLogEntry } from '../protocol.ts';

/** What has befallen the mines of the family, and the player's own. */
export class DragonLogPopUI extends PopUI {
  declare familyList: List;
  declare personList: List;
  private readonly family = new ArrayCollection<MineLogEntry>();
  private readonly own = new ArrayCollection<MineLogEntry>();

  override initView(): void {
    this.familyList.dataProvider = this.family;
    this.personList.dataProvider = this.own;
  }

  override initEvent(): void {
    this.listen(GEvent.DRAGON_CRAFT_LOG_VO, this.fill);
    this.listen(GEvent.DRAGON_CRAFT_CLOSE_POPUI, this.dispose);
  }

  override initData(): void {
    DragonMsgProxy.getDragonInfo(AskOp.LOGS);
    this.fill();
  }

  private fill(): void {
    // The spread hands over a copy, so the collection doesn't hold the array that belongs to
    // App.dragon.
    this.family.replaceAll([...App.dragon._famLogVo]);
    this.own.replaceAll([...App.dragon._presonLogVo]);
  }
}

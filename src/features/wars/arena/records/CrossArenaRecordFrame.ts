/*
 * Shows the fights of one finals group: draw stores the group, asks for its records if the known
 * ones are too old, and lists those already there until CROSS_ARENA_RECORD brings an update.
 */
import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { CrossOp, type FinalsRecord } from '../protocol.ts';

/** Who has beaten whom in a group of the finals. */
export class CrossArenaRecordFrame extends PopUI {
  declare recordList: List;
  /**
   * 0 stands for no group yet; ask sends nothing then.
   */
  private group = 0;
  private readonly rows = new ArrayCollection<{ group: number; list: FinalsRecord }>();

  protected override draw(group?: number): void {
    if (!group) return;
    this.group = group;
    this.ask();
    this.update();
  }

  override initView(): void {
    this.recordList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.CROSS_ARENA_RECORD, this.update);
    // News of the ladder is a reason to check the age of the records again.
    this.listen(GEvent.CROSS_ARENA_INFO, this.ask);
  }

  private ask(): void {
    const { group } = this;
    const since = App.arena.crossArenaVo.recordInfo.utime[group];
    if (group) askIfOlder(since, () => ArenaMsgProxy.crossArenaRequest(CrossOp.RECORDS, group));
  }

  private update(): void {
    const { group } = this;
    const records = App.arena.crossArenaVo.recordInfo.list[group] ?? [];
    // Every row carries its group, because CrossArenaRecordItem builds its text key from it.
    this.rows.replaceAll(records.map((list) => ({ group, list })));
  }
}

import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

const In = Incoming.HandbookMsgProxy;

/** The requests belong to the growths. */
export class HandbookMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.message878, this.__gradeHandler);
    this.hear(In.handbookUpdate, this.__skillHandler);
  }

  private __gradeHandler(body: Record<string, number>): void {
    const { handbook } = App;
    for (const [name, value] of Object.entries(body)) {
      const card = handbook.tidDict[name];
      if (!card) continue;
      const total = int(value);
      handbook.totals[name] = total;
      card.allGrade(total);
      if (card.grade > 0) handbook.isAct = true;
    }
    DispatcherManager.dispatch(GEvent.HANDBOOK_UPDATE);
  }

  private __skillHandler(levels: Record<string, number>): void {
    Object.assign(App.handbook.bookSkillDict, levels);
    DispatcherManager.dispatch(GEvent.HANDBOOK_UPDATE);
  }
}

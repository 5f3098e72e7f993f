/*
 * Carries the handbook's messages: two requests go out, and two bodies come in that are merged
 * into App.handbook. Both handlers change the records first and dispatch HANDBOOK_UPDATE last, so
 * that listeners read the new state.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { HandbookMsgProxy: In } = Incoming;
const { HandbookMsgProxy: Ask } = Outgoing;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message878]: Record<string, number>;
    [In.handbookUpdate]: Record<string, number>;
  }
}

export class HandbookMsgProxy extends MessageProxy {
  /** Grades and awakenings, as the growth of the cards asks for them. */
  static readonly sendCardGrade = request<[op: number, card: number, third?: null, text?: string]>(
    Ask.sendCardGrade,
  );
  static readonly sendCardSkill = request<[op: number, skill: number]>(Ask.sendCardSkill);

  protected override addEvent(): void {
    this.hear(In.message878, this.__gradeHandler);
    this.hear(In.handbookUpdate, this.__skillHandler);
  }

  private __gradeHandler(body: Record<string, number>): void {
    const { handbook } = App;
    // A body may name just some of the cards; those it leaves out keep their totals.
    for (const [name, value] of Object.entries(body)) {
      const card = handbook.tidDict[name];
      // A name without a card is dropped before it can reach totals.
      if (!card) continue;
      const total = int(value);
      handbook.totals[name] = total;
      card.allGrade(total);
      // This turns isAct on and never off: a card at grade 0 leaves it as it was.
      if (card.grade > 0) handbook.isAct = true;
    }
    DispatcherManager.dispatch(GEvent.HANDBOOK_UPDATE);
  }

  private __skillHandler(levels: Record<string, number>): void {
    // Levels are laid over the old ones, so a skill that is not named keeps its level.
    Object.assign(App.handbook.bookSkillDict, levels);
    DispatcherManager.dispatch(GEvent.HANDBOOK_UPDATE);
  }
}

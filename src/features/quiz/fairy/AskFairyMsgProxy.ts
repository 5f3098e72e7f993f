/*
 * Carries the fairy messages between the server and `App.askFairy`. Incoming data is stored first
 * and then announced by an event, because the views read the shared state when the event reaches
 * them. Awards are the exception: they travel with the event itself, and after a fight they also
 * go to the campaign for its result.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { applyFields } from '#core/net/applyFields';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Meet } from './rules.ts';

const { AskFairyMsgProxy: In } = Incoming;

interface FairyInfo {
  meetList?: readonly number[];
  usedCount?: number;
  meetChapter?: number;
  rev?: number;
  open?: object;
  directCount?: object;
  lfat?: number;
}

/** The server needs a moment for the next encounter. */
const GRACE = 3;
const WON = 4;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.askFairyMoraInfo]: { rival?: number; result?: number };
    [In.fairyAwardList]: Amount[];
    [In.askFairyInfo]: FairyInfo;
  }
}

export class AskFairyMsgProxy extends MessageProxy {
  /** See `FairyOp`. A fight is reported with 1 when it was won, and with 0 when the player has left it. */
  static readonly sendAskFairy = request<[op: number, id: number, flag?: number]>(
    Outgoing.AskFairyMsgProxy.sendAskFairy,
  );

  protected override addEvent(): void {
    this.hear(In.askFairyInfo, this.__infoHandler);
    this.hear(In.askFairyMoraInfo, ({ rival, result = 0 }: { rival?: number; result?: number }) => {
      // A message without the rival's hand is no round. The test is for `undefined`, as 0 is a
      // valid hand.
      if (rival === undefined) return;
      Object.assign(App.askFairy, { xpk: rival, result });
      DispatcherManager.dispatch(GEvent.ASK_FAIRY_MORA_INFO);
    });
    this.hear(In.fairyAwardList, (won: Amount[]) => {
      // The message has no kind of its own, so the last `copyAskType` decides. That is why
      // `MapAskedObjiter` sets it again before reporting a fight.
      if (App.askFairy.copyAskType === Meet.FIGHT) {
        // The goods have to be added before `resultCamp` is called for them.
        for (const { tid, count } of won) App.campaign.addCampGoods(tid, count);
        App.campaign.resultCamp(WON, true);
      }
      DispatcherManager.dispatch(GEvent.FAIRY_AWARD_LIST, won);
    });
  }

  /** What a message leaves out stays as it is. */
  private __infoHandler(info: FairyInfo): void {
    const { askFairy } = App;
    applyFields(info, askFairy, {
      meetList: { to: 'event' },
      usedCount: {},
      meetChapter: { to: 'lv' },
      rev: {},
    });
    // Merged into the existing objects: fields and chapters that a message doesn't name keep their
    // values, and a missing part changes nothing.
    Object.assign(askFairy.open, info.open);
    Object.assign(askFairy.buy, info.directCount);
    // Three cases: 1000 becomes 1003, 0 stays 0 for no encounter to come, and a missing value
    // keeps the old time. Without the test for 0 the grace would turn "none" into second 3.
    if (info.lfat !== undefined) askFairy.lastTime = info.lfat > 0 ? info.lfat + GRACE : 0;
    DispatcherManager.dispatch(GEvent.ASK_FAIRY_INFO);
  }
}

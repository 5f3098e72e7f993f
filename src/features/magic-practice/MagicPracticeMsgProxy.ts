/*
 * Carries what the socket brings about the practice into shared records, then tells the views by
 * events. Three messages need only a table entry, which names the record, the event and sometimes
 * where a field goes. The two handled by hand also announce a rise, and one of them fills gaps
 * before merging. Views never get a body handed over: they hear the event and read
 * App.magicPractice or App.skinManager again.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { OfParts } from '#core/net/bodies';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { MagicPracticeInfo, StageRecord } from './MagicPracticeManager.ts';

const { MagicPracticeMsgProxy: In } = Incoming;
const { MagicPracticeMsgProxy: Out } = Outgoing;

/** The stages that have changed, and whether something rose. */
type StageNews = Record<number, Partial<StageRecord>> & { upgrade?: number };

declare module '#core/net/bodies' {
  interface Bodies {
    [In.magicPracticeInfo]: Partial<MagicPracticeInfo>;
    [In.transmitInfo]: Partial<typeof App.magicPractice.transmitInfo>;
    [In.magicPracticeStageInfo]: StageNews;
    [In.passSkillInfo]: OfParts<'g'>;
    [In.worshipInfo]: { wc: number };
  }
}

export class MagicPracticeMsgProxy extends stateMessages({
  [In.worshipInfo]: {
    record: () => App.skinManager,
    fields: { wc: 'worshipNum' },
    event: GEvent.MAGIC_PRACTICE_WORSHIP,
  },
  [In.transmitInfo]: { record: () => App.magicPractice.transmitInfo, event: GEvent.MAGIC_PRACTICE_TRANSMIT },
  [In.passSkillInfo]: {
    record: () => App.magicPractice,
    fields: { 'g_#': { into: 'passSkillDict' } },
    event: GEvent.MAGIC_PRACTICE_PASS_SKILL_UPDATE,
  },
}) {
  static readonly sendIllusion = request<[stage: number, layer: number]>(Out.sendIllusion);

  static sendTransmit(first: number, second: number, third: number): void {
    // The third place on the wire is null, so the argument third travels as the fourth.
    App.socket.sendArgs(Out.sendTransmit, first, second, null, third);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.magicPracticeInfo, this.__magicPracticeInfoHandler);
    this.hear(In.magicPracticeStageInfo, this.__magicPracticeStageInfoHandler);
  }

  private __magicPracticeInfoHandler(body: Partial<MagicPracticeInfo>): void {
    // The rise is told before the merge and the update after it, so only listeners of the update
    // can count on the new values.
    if (body.g_1) DispatcherManager.dispatch(GEvent.MAGIC_PRACTICE_MAIN_UP);
    ObjectUtil.oto(body, App.magicPractice.info);
    DispatcherManager.dispatch(GEvent.MAGIC_PRACTICE_UPDATE);
  }

  private __magicPracticeStageInfoHandler(body: StageNews): void {
    if (body.upgrade) DispatcherManager.dispatch(GEvent.MAGIC_PRACTICE_STAGE_UP);
    // A body { 3: { act: 2 }, upgrade: 1 } becomes { 3: { act: 2, use: 0, g: {}, gp: {} },
    // upgrade: 1 }. The record is spread last, so what was sent wins over the defaults, and the
    // plain number passes unchanged.
    const told = Object.entries(body).map(([stage, record]) => [
      stage,
      // What has no grade yet may be left out.
      typeof record === 'object' ? { act: 0, use: 0, g: {}, gp: {}, ...record } : record,
    ]);
    ObjectUtil.oto(Object.fromEntries(told), App.magicPractice.stageInfo);
    DispatcherManager.dispatch(GEvent.MAGIC_PRACTICE_STAGE_UPDATE);
  }
}

/*
 * Carries the elements' messages: requests go out through the two static senders, and answers are
 * written into App.darkFive. Both handlers store first and dispatch DARK_FIVE_UPDATE last, so
 * listeners find the new values in place.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { DarkFiveMsgProxy: In } = Incoming;
const { DarkFiveMsgProxy: Ask } = Outgoing;

type Numbers = Record<string, number | undefined>;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message3220]: Numbers;
    [In.darkFiveUpdate]: Numbers;
  }
}

export class DarkFiveMsgProxy extends MessageProxy {
  /** Levels and steps, as the growth of the elements asks for them. */
  static readonly sendDarkFiveAct = request<[op: number, element: number, third?: null, text?: string]>(
    Ask.sendDarkFiveAct,
  );
  static readonly sendDarkFiveSkillAct = request<[op: number, skill: number]>(Ask.sendDarkFiveSkillAct);

  protected override addEvent(): void {
    this.hear(In.message3220, this.__infoHandler);
    this.hear(In.darkFiveUpdate, this.__skillHandler);
  }

  /** A grade of 0 lowers nobody. */
  private __infoHandler({ cap, ...grades }: Numbers): void {
    // The body mixes the total power under `cap` with grades keyed by element. Elements not in
    // tidDict are skipped.
    const { darkFive } = App;
    for (const [element, grade] of Object.entries(grades)) {
      const known = darkFive.tidDict[element];
      if (known && grade) known.grade = int(grade);
    }
    // A cap that is missing or 0 keeps the power known so far.
    darkFive.allCap = int(cap ?? 0) || darkFive.allCap;
    DispatcherManager.dispatch(GEvent.DARK_FIVE_UPDATE);
  }

  /**
   * The wheel's level comes under the key 1. Unlike a grade it falls to 0 when the key is missing.
   */
  private __skillHandler({ 1: level }: Numbers): void {
    App.darkFive.skillLv = int(level ?? 0);
    DispatcherManager.dispatch(GEvent.DARK_FIVE_UPDATE);
  }
}

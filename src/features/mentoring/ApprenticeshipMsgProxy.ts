/*
 * Carries mentoring messages between the server and `App.apprentice`. Requests leave through one
 * static method. The handlers written here store a reply first and dispatch its event second,
 * because listeners read the shared records during the event and would otherwise see old values.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { ApprenticeVo } from './ApprenticeVo.ts';
import type { WallEntry, WallPage } from './protocol.ts';

const In = Incoming.ApprenticeshipMsgProxy;

/** Messages that are a single number, and where it goes. */
const NUMBERS = [
  [In.apprenticeShipOfferTea, 'teatimes', GEvent.APPRENTICE_SHIP_OFFER_TEA],
  [In.apprenticeShipTea, 'gettea', GEvent.APPRENTICE_SHIP_TEA],
  [In.apprenticeShipTaskScore, 'state', GEvent.APPRENTICE_SHIP_TASK_SCORE],
] as const satisfies readonly (readonly [number, keyof ApprenticeVo, string])[];

const PAGE = 1;
const FOUND = 2;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.sendtime]: WallPage;
    [In.apprenticeShipWall]: WallEntry;
    [In.apprenticeShipInfo]: Partial<typeof App.apprentice.apprenticeVo>;
    [In.apprenticeShipScore]: Partial<typeof App.apprentice.apprenticeVo>;
    [In.apprenticeShipOfferTea]: number;
    [In.apprenticeShipTea]: number;
    [In.apprenticeShipTaskScore]: number;
  }
}

export class ApprenticeshipMsgProxy extends stateMessages({
  [In.apprenticeShipInfo]: {
    // A function, so that `App.apprentice` is not touched while this module loads and the class is
    // being defined.
    record: () => App.apprentice.apprenticeVo,
    event: GEvent.APPRENTICE_SHIP_INFO,
  },
  [In.apprenticeShipScore]: {
    record: () => App.apprentice.apprenticeVo,
    event: GEvent.APPRENTICE_SHIP_SCORE,
  },
}) {
  /** All requests of mentors and pupils. `Op` says what each does with its values. */
  static sendTeacherPupil(
    op: number,
    a: number | string | null = null,
    b: number | null = null,
    c: number | string | null = null,
  ): void {
    // Places are fixed and gaps travel as null: `(Op.WALL, 2)` sends op, the player's uid, 2,
    // null, null.
    App.socket.sendArgs(Outgoing.ApprenticeshipMsgProxy.sendTeacherPupil, ...[op, App.playerVo.uid, a, b, c]);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.sendtime, this.__wallHandler);
    this.hear(In.apprenticeShipWall, this.__foundHandler);
    for (const [id, field, event] of NUMBERS) {
      this.hear(id, (value: number) => {
        // The number replaces the old value; it is not added to it.
        App.apprentice.apprenticeVo[field] = value;
        DispatcherManager.dispatch(event);
      });
    }
  }

  private __wallHandler({ infolist, page, totalpage, sendtime }: WallPage): void {
    const { wallInfo } = App.apprentice;
    // The array is refilled in place with shallow copies, whereas a search result puts a new array
    // there, so a reference to `infoList` should not be kept between messages.
    wallInfo.infoList.splice(0, wallInfo.infoList.length, ...infolist.map((entry) => ({ ...entry })));
    // The message's `totalpage` is stored as `totlePage`, the name the wall view reads. Setting
    // `PAGE` also ends the display of a search result.
    Object.assign(wallInfo, { page, totlePage: totalpage, state: PAGE, sendtime });
    DispatcherManager.dispatch(GEvent.APPRENTICE_SHIP_WALL, wallInfo.infoList);
  }

  private __foundHandler(entry: WallEntry): void {
    const { wallInfo } = App.apprentice;
    // Page, page count and `sendtime` keep the values of the last wall page, so readers have to
    // check `state` before they use them.
    Object.assign(wallInfo, { infoList: [entry], state: FOUND });
    DispatcherManager.dispatch(GEvent.APPRENTICE_SHIP_WALL, wallInfo.infoList);
  }
}

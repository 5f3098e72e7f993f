/*
 * Carries the messages of the script between the server and `App.godScript`. Three kinds of body
 * are described to `stateMessages` by a record and an event; the other four need more than a merge
 * and have handlers below. Each handler first writes the state and then dispatches, because
 * listeners read the manager and get no body with the event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { GodScriptMsgProxy: In } = Incoming;
const { GodScriptMsgProxy: Out } = Outgoing;

type Fields = Record<string, number>;

/** Operations of `sendGodScriptActivity`, `sendRiverMod` and `sendManual`: each has one. */
export const DO = 1;

/** Operations of `sendGodSeatExtend`. */
export const ArrayOp = { JOIN: 1, INVITE: 2 } as const;

/** Operations of `sendGodSeatAlchemy`. */
export const FurnaceOp = {
  START: 1,
  COLLECT: 2,
  HELP: 3,
  TAKE: 4,
  ASK: 7,
  START_ALL: 8,
  COLLECT_ALL: 9,
} as const;
type FurnaceOp = (typeof FurnaceOp)[keyof typeof FurnaceOp];

declare module '#core/net/bodies' {
  interface Bodies {
    [In.godScriptActivityInfo]: Fields;
    [In.riverModInfo]: Fields;
    [In.summitInfo]: Fields;
    [In.godSeatExtendInfo]: Partial<typeof App.godScript.polySpiritInfo>;
    [In.godScriptTaskInfo]: Partial<typeof App.godScript.godTaskData>;
    [In.godSeatAlchemInfo]: Partial<typeof App.godScript.godSeatAlchemData>;
    [In.godSeatHelpInfo]: Partial<typeof App.godScript.godScriptInfo>;
  }
}

export class GodScriptMsgProxy extends stateMessages({
  [In.godScriptTaskInfo]: { record: () => App.godScript.godTaskData, event: GEvent.TASK_GOD_SCRIPT_UPDATE },
  [In.godSeatAlchemInfo]: {
    record: () => App.godScript.godSeatAlchemData,
    replace: true,
    event: GEvent.GOD_SCRIPT_BALAST_UPDATE,
  },
  [In.godSeatHelpInfo]: { record: () => App.godScript.godScriptInfo, event: GEvent.GOD_SCRIPT_HELP_UPDATE },
}) {
  /** Activates a level whose tasks are done. */
  static readonly sendGodScriptActivity = request<[op: typeof DO, level: number]>(Out.sendGodScriptActivity);
  /** Chooses the river that the board shows. */
  static readonly sendRiverMod = request<[op: typeof DO, river: number]>(Out.sendRiverMod);
  static readonly sendGodSeatAlchemy = request<[op: FurnaceOp, value?: number, player?: number]>(
    Out.sendGodSeatAlchemy,
  );
  static readonly sendManual = request<[op: typeof DO, level: number]>(Out.sendManual);

  /** Joins those who stand in the array, or calls others there. */
  static sendGodSeatExtend(op: number, value: number, members: readonly number[]): void {
    // The third argument is fixed at 0; callers choose just the operation, its value and the
    // members.
    App.socket.sendArgs(Out.sendGodSeatExtend, op, value, 0, members);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.godScriptActivityInfo, this.__godScriptActivityInfo);
    this.hear(In.riverModInfo, this.__riverModInfo);
    this.hear(In.godSeatExtendInfo, this.__godSeatExtendInfo);
    this.hear(In.summitInfo, this.__summitInfo);
  }

  /** Levels that are active; not all of them need to be there. */
  private __godScriptActivityInfo(levels: Fields): void {
    const state = App.godScript;
    // Keeps the highest active level and never lowers it. With `godLv` 3, the body {2: 1, 4: 1, 5:
    // 0} gives 4: level 2 is not higher and 5 is not active. Keys arrive as strings, hence
    // `Number`.
    for (const [level, isActive] of Object.entries(levels))
      if (isActive && Number(level) > state.godLv) state.godLv = Number(level);
    DispatcherManager.dispatch(GEvent.GOD_SCRIPT_UPDATE);
  }

  private __riverModInfo(body: Fields): void {
    this.oto(body, App.godScript.riverModData);
    // A body without `use` sets the river back to 0, even if one was chosen before.
    App.godScript.godUseId = body.use ?? 0;
    DispatcherManager.dispatch(GEvent.TASK_GOD_SCRIPT_UPDATE);
  }

  private __godSeatExtendInfo(body: Partial<typeof App.godScript.polySpiritInfo>): void {
    this.oto(body, App.godScript.polySpiritInfo);
    DispatcherManager.dispatch(GEvent.GOD_SCRIPT_UPDATE);
    // Asks the body and not the merged record, so jade from an earlier message does not open the
    // popup again. It comes last, when the record is already filled.
    if (body.jade) void App.ui.popupByName(null, 'PolySpiritArrayPopUi');
  }

  private __summitInfo(body: Fields): void {
    const state = App.godScript;
    this.oto(body, state.manualInfo);
    // Counts per category come as fields such as `sc_3`: the part after the underscore is the
    // category, so {sc_3: 12} sets `taskOkNumDict[3]` to 12.
    for (const [field, count] of Object.entries(body))
      if (field.includes('sc_')) state.taskOkNumDict[Number(field.split('_')[1])] = count;
    // Has to follow the merge, since the mark for the whole manual is worked out from
    // `manualInfo`.
    state.updateManualAllRed();
    DispatcherManager.dispatch(GEvent.GOD_SCRIPT_MANUAL_UPDATE);
  }
}

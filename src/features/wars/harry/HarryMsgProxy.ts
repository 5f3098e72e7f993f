/*
 * Takes in the server's messages about the war, keeps what they say in `App.harry` and tells the
 * views by events. Where a handler both stores and dispatches, it stores first, so that a listener
 * reads the new values. Results open a window instead of raising an event, and plate notices are
 * passed on without being kept.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { SceneType } from '#scene/SceneType';
import type { HarryResults, HarryScore, HarryVO, PlateNotice } from './rules.ts';

const { HarryMsgProxy: In } = Incoming;
const { HarryMsgProxy: Out } = Outgoing;
const { dispatch } = DispatcherManager;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.results]: HarryResults;
    [In.grid]: Partial<HarryVO>;
    [In.scoreData]: HarryScore;
    [In.boxRes]: { boxv?: number; dbval?: number };
    [In.relive]: { lsecs?: number };
    [In.harryPlateNotice]: PlateNotice;
    [In.harryBattleStart]: undefined;
  }
}

export class HarryMsgProxy extends MessageProxy {
  /**
   * The message carries two values and the first is sent as null. `getScoreBox` hides that, so
   * callers give the score alone.
   */
  private static readonly claimBox = request<[nothing: null, score: number]>(Out.getScoreBox);
  static readonly getDay = request(Out.getDay);

  /** Claims the box that a score brings. */
  static getScoreBox(score: number): void {
    HarryMsgProxy.claimBox(null, score);
  }

  protected override addEvent(): void {
    this.hear(In.grid, this.__gridHandler);
    this.hearSignal(In.harryBattleStart, () => {
      App.harry.start = true;
      dispatch(GEvent.HARRY_BATTLE_START);
    });
    this.hear(In.scoreData, (score: HarryScore) => {
      // Merged, not replaced: a score that is left out of the message keeps its last value.
      Object.assign(App.harry.harryScoreVo, score);
      dispatch(GEvent.HARRY_SCORE_UPDATE);
    });
    this.hear(In.boxRes, this.__boxResHandler);
    this.hear(In.relive, ({ lsecs = 0 }: { lsecs?: number }) => {
      App.harry.lastReliveTime = lsecs;
      dispatch(GEvent.HARRY_RELIVE);
    });
    this.hear(In.results, this.__resultsHandler);
    this.hear(In.harryPlateNotice, (notice: PlateNotice) => dispatch(GEvent.HARRY_PLATE_NOTICE, notice));
  }

  /** What is left out of the winner stays as it was. */
  private __gridHandler({ winner, ...fields }: Partial<HarryVO>): void {
    const { harry } = App;
    // This has to be read before the merge below, which overwrites `harryVo` in place. If 5000 was
    // held and 8000 comes in, the rankings are outdated; on the first message nothing was held, so
    // they are left alone.
    const { nsecs } = harry.harryVo;
    Object.assign(harry.harryVo, fields);
    // `winner` was taken out of `fields`, so the merge above cannot swap the object. A missing
    // winner changes nothing here, as `Object.assign` skips undefined.
    Object.assign(harry.harryVo.winner, winner);
    const { fid } = harry.harryVo.winner;
    if (fid) harry.defFid = fid;
    // The next war is another one, so this one has left new rankings.
    if (nsecs && nsecs !== harry.harryVo.nsecs) App.rank.outdate();
    dispatch(GEvent.HARRY_INFO_UPDATE);
  }

  /** A nought says nothing. */
  private __boxResHandler({ boxv = 0, dbval = 0 }: { boxv?: number; dbval?: number }): void {
    const { harry } = App;
    // The new value replaces all the bits at once; it is not added to the old ones.
    if (boxv) harry.harryBoxRes = boxv;
    if (dbval) harry.harryVo.dbval = dbval;
    dispatch(GEvent.HARRY_BOX_RES);
  }

  private __resultsHandler(results: HarryResults): void {
    const { harry } = App;
    // The war ends for everybody who hears this, but the window opens only for a player still in
    // the battle scene.
    harry.start = false;
    harry.harryResultsVo ??= {};
    Object.assign(harry.harryResultsVo, results);
    if (App.scene.sceneType === SceneType.SECT_BATTLE) App.ui.open(UIConst.HARRY_RESULTS);
  }
}

import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The wheel of a kind: 0, or 1 for players of a video platform. */
    findSuperTurnFunny: (kind: number) => FunnyVo | undefined;
  }
}

const TYPE = 31411;

const kindOf = (group: 0 | 1): Activity => ({
  type: TYPE,
  group,
  dot: (record) =>
    record.isProcessing && (App.superTurn.superTurnVO.haveget > 0 || App.superTurn.superTurnVO.hasNewRecords),
});

export const skyWheel = kindOf(0);
export const videoWheel = kindOf(1);

export const findSuperTurnFunny = (kind: number): FunnyVo | undefined =>
  App.funny.running(kind ? videoWheel : skyWheel)[0];

/** The wheel that this player is shown. */
export const hasVideo = (): boolean => App.tavrelSDK.isWanba() && App.tavrelSDK.wanbaSDK.isTxVideo();

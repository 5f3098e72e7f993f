/*
 * Takes in the server's three answers about the paintings, each paired with the manager's record
 * that it updates and the event that tells listeners of it. Beside them stands the request that
 * asks for levels.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { etPartUpgrade, etPartStar, etGroupUpgrade } = Incoming.EightTrigramsMsgProxy;

declare module '#core/net/bodies' {
  interface Bodies {
    [etPartUpgrade]: Partial<typeof App.eightTrigramsManager.partUpgData>;
    [etPartStar]: Partial<typeof App.eightTrigramsManager.partStarData>;
    [etGroupUpgrade]: Partial<typeof App.eightTrigramsManager.groupUpgData>;
  }
}

/**
 * Each record is looked up through a function, so App needs no manager yet when this class is
 * defined.
 */
export class EightTrigramsMsgProxy extends stateMessages({
  [etPartUpgrade]: { record: () => App.eightTrigramsManager.partUpgData, event: GEvent.ET_PART_UPGRADE },
  [etPartStar]: { record: () => App.eightTrigramsManager.partStarData, event: GEvent.ET_PART_STAR },
  [etGroupUpgrade]: { record: () => App.eightTrigramsManager.groupUpgData, event: GEvent.ET_GROUP_UPGRADE },
}) {
  /**
   * With FeedOp.GROUP as the mode, EightTrigramsView passes a group as the second number.
   */
  static readonly getPartUpgHandler = request<[mode: number, part: number]>(
    Outgoing.EightTrigramsMsgProxy.getPartUpg,
  );
}

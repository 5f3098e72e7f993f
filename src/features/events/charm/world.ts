/*
 * Hooks the feast into the sample server: its four activities with the wares of the shop, the two
 * rankings, and the roses that bosses leave. The rules are in `sample/feast.ts`; here they are
 * tied to login, the new day and the ranking types that a client may ask for.
 */
import { RankType } from '#core/tables/RankType';
import { activityBook } from '#server/core/activityBook';
import { bossFinds } from '#server/core/bossFinds';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { charmShop } from './activities.ts';
import { SENDING_RANK } from './records.ts';
import {
  charmRanking,
  contests,
  FEAST,
  rankBook,
  scoreBook,
  sendingBook,
  sendingRanking,
  tellFeast,
} from './sample/feast.ts';
import { CHARM, GREAT_CHARM, ROSE } from './sample/prizes.ts';

/** Of so many bosses one leaves a rose while the feast is on. */
const BOSSES_A_ROSE = 3;

/**
 * In the shop 99 roses cost 880 instead of 990 singly, and given at once they make a great
 * bouquet.
 */
export default defineWorld({
  activities: [
    rankBook,
    sendingBook,
    scoreBook,
    activityBook(charmShop, {
      ...FEAST,
      sort: 2,
      describe: 'charm_shop',
      backname: 'charm_title',
      backbanner: 'rose',
      detail: 'charm_wares',
      bags: [
        { cost: '101201601,10', goods: `${ROSE},1`, times: Number.POSITIVE_INFINITY },
        { cost: '101201601,880', goods: `${ROSE},99`, times: 10 },
        { cost: `${CHARM},10`, goods: '500100002,1', times: 20 },
        { cost: `${CHARM},30`, goods: '500100003,1', times: 10 },
        { cost: `${CHARM},60`, goods: '500100004,1', times: 5 },
        { cost: `${GREAT_CHARM},2`, goods: '501400001,1', times: 3 },
      ],
    }),
  ],
  login: { counters: begin },
  newDay: begin,
  rankings: { [RankType.ROSE_CHARM_ROUGE_RANK]: charmRanking, [SENDING_RANK]: sendingRanking },
  deeds: bossFinds({
    name: 'roseRoad',
    every: BOSSES_A_ROSE,
    goods: `${ROSE},1`,
    isOn: (player) => rankBook.isRunning(player),
  }),
});

/**
 * Runs at login and on each new day. Contests are settled before the client is told the state of
 * the feast.
 */
function begin(player: Player): void {
  for (const { settle } of contests) settle(player);
  tellFeast(player);
}

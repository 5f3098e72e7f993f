/*
 * Plays the server's side of the hunt. A player's slice holds the stage, the claimed prizes and
 * the finished tasks. The function begin opens the hunt once the chapter allows it, claimed tasks
 * fill the lists, and the prize request opens the next stage. Each of these steps calls tell,
 * which sends the whole state and not just the change.
 */
import { hasBit, withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { role } from '#server/core/records';
import { offerTasks, passTasks, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { STAGES, stageTasks } from './sample.ts';

const { MonterRecordMsgProxy: Ask } = Outgoing;

const hunt = slice('monsters', () => ({
  begun: false,
  stage: 0,
  /** Stages whose prizes are claimed. */
  awardStatus: 0,
  /** The finished tasks by their stages. */
  done: {} as Record<number, number[]>,
}));

export default defineWorld({
  requests: {
    [Ask.sendQuestPost]: tell,
    [Ask.sendPrize]: (player) => {
      const own = hunt(player);
      // Read before own changes, so that stage still names the claimed hunt when its prize is
      // given below.
      const { stage, awardStatus, done } = own;
      // Refuses a prize that is already claimed as well as a stage with tasks left; a stage
      // without any claimed task has no list at all.
      if (hasBit(awardStatus, stage) || done[stage]?.length !== stageTasks(stage).length) {
        player.notice('task_unfinished');
        return;
      }
      own.awardStatus = withBits(awardStatus, [stage]);
      // After the last stage the number stays, and its set bit then refuses a second claim.
      if (stage + 1 < STAGES) {
        own.stage++;
        offerTasks(player, 'monterRecord', stageTasks(own.stage));
      }
      tell(player);
      give(player, templates.previewtemp?.[`monsters_${stage + 1}`], { show: true });
    },
  },

  login: {
    tasks: (player) => {
      begin(player);
      tell(player);
    },
  },
  deeds: (player, kind) => {
    if (kind === Deed.RISE) begin(player);
  },

  claimed: {
    monterRecord: (player, { tid }) => {
      const { stage, done } = hunt(player);
      // Tasks are filed under the present stage, and the first claim creates the list.
      done[stage] = [...(done[stage] ?? []), tid];
      tellTasks(player, [tid]);
      tell(player);
    },
  },

  /** The hunts of the road that lies behind the player are over. */
  grown: (player) => {
    const own = hunt(player);
    if (!isDue(player)) return;
    // Keeps begin from offering the tasks a second time.
    own.begun = true;
    // With 5 stages, a journey of 0.5 gives stage 3, while 0.9 gives 5, which is held to 4, the
    // last one.
    own.stage = Math.min(Math.floor(journey(player) * (STAGES + 1)), STAGES - 1);
    for (let past = 0; past < own.stage; past++) {
      own.done[past] = stageTasks(past);
      own.awardStatus = withBits(own.awardStatus, [past]);
      passTasks(player, 'monterRecord', stageTasks(past));
    }
    offerTasks(player, 'monterRecord', stageTasks(own.stage));
  },
});

const isDue = (player: Player) => role(player).chapter >= StaticData.MONTERRECORD_OPEN_CHARTER;

function begin(player: Player): void {
  const own = hunt(player);
  if (own.begun || !isDue(player)) return;
  own.begun = true;
  offerTasks(player, 'monterRecord', stageTasks(own.stage));
  tell(player);
}

function tell(player: Player): void {
  const { stage, awardStatus, done } = hunt(player);
  // Object keys are strings, hence Number: the list under 0 is sent as g_1.
  const lists = Object.entries(done).map(([index, tids]) => [`g_${Number(index) + 1}`, tids]);
  player.send(Incoming.MonterRecordMsgProxy.monterRecord, {
    stage,
    awardStatus,
    ...Object.fromEntries(lists),
  });
}

import { freeRolls } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { chapterLimit, FIRST_CHAPTERS, rollLimit } from '#core/tasks/chapterLimit';
import { GoalType } from '#core/tasks/goalTypes';
import { enterChapter } from '#core/tasks/world';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { attributesOf, role } from '#server/core/records';
import { leaptDrops } from '#server/core/roadDrops';
import { countDeed } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { chapterGoal } from './goal.ts';

const { TaskMsgProxy: Ask } = Outgoing;
const { TaskMsgProxy: Tell } = Incoming;

const SIDES = 6;

const luck = freeRolls();

/** The number that a player has drawn and not taken yet. */
const rolls = slice('chapterRoll', () => ({ drawn: 0 }));

export default defineWorld({
  goalDays: { [GoalType.CHAPTERS]: chapterGoal },
  requests: {
    [Ask.sendTaskRollingLv]: (player) => {
      if (role(player).chapter <= FIRST_CHAPTERS)
        return player.notice('chapter_roll_from', FIRST_CHAPTERS + 1);
      const room = lastChapterOf(player) - role(player).chapter;
      if (room <= 0) return player.notice('kelb_task_3', chapterLimit(attributesOf(player).cap).power);
      // Whoever asks again hears the same number until it is taken.
      rolls(player).drawn = Math.min(room, rolls(player).drawn || 1 + Math.floor(Math.random() * SIDES));
      player.send(Tell.message31084, rolls(player).drawn);
    },
    /** Whatever number the client names: the one that was drawn counts, and once. */
    [Ask.sendTaskJumpLv]: (player) => {
      const from = role(player).chapter;
      // He may have gone on since: the way ends where it does.
      const drawn = Math.min(rolls(player).drawn, lastChapterOf(player) - from);
      rolls(player).drawn = 0;
      if (drawn <= 0) return player.notice('kelb_task_9');
      // Each of these chapters brings what its master always leaves, and nobody misses what a feature begins with.
      const won = Object.fromEntries(
        Array.from({ length: drawn }, (_, index) => from + index).map((chapter) => [
          chapter,
          leaptDrops(player, luck, chapter),
        ]),
      );
      enterChapter(player, from + drawn);
      // Their masters lie behind the player, too. The realm's tasks ask for some.
      countDeed(player, [Deed.CHAPTER_BOSS], drawn);
      give(player, Object.values(won).flat());
      deed(player, Deed.RISE);
      player.send(Tell.taskJumpGood, won);
    },
  },
});

/** As far as power and VIP grade allow. */
function lastChapterOf(player: Player): number {
  return Math.min(chapterLimit(attributesOf(player).cap).chapter, rollLimit(role(player).vipGrade));
}

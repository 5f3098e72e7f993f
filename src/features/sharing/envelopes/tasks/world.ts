/*
 * Plays the server's part of the envelopes. A claimed task adds envelopes to the player's slice,
 * opening one draws Jade through `luck`, and `tell` sends the state to the client. `begin`
 * prepares a day: it closes an earlier run, mails what was left of it, and offers the tasks if the
 * event is on. It is called on a new day, at a login that finds another run, and for a grown
 * player.
 */
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { drawBook } from '#server/core/drawBook';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { claimKept, offerTasks, tellTasks } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { limitVipGrade, redEnvelopes } from './activity.ts';
import type { EnvelopeState } from './RedEnvelopeMsgProxy.ts';
import { contents, envelopeTasks, lastEnvelopes } from './sample.ts';

/**
 * `score` counts whole Jade but `getscore` hundredths: a find of 12 adds 12 to the score and is
 * sent as 1200.
 */
const HUNDREDTHS = 100;
/** What a forgotten envelope is worth. */
const [{ goods: LEAST }] = contents;

const book = activityBook(redEnvelopes, {
  name: 'red_envelopes',
  runs: { days: 3, every: 7, first: 3 },
  describe: 'envelope_title',
  bags: [],
});

/** `run` is the last second of the run that they belong to. */
const envelopes = slice('redEnvelopes', () => ({ run: 0, num: 0, score: 0 }));

const luck = drawBook({
  name: 'red envelopes',
  prizes: () => contents,
  // Opening costs no goods. The envelope itself is the price, taken by `num--` in `won`.
  price: () => [],
  // Takes one envelope and reads one prize, so a draw has to be for a single envelope.
  won: (player, [place]) => {
    const [{ count }] = amountsOf(contents[place].goods);
    const own = envelopes(player);
    own.num--;
    own.score += count;
    tell(player, { getscore: HUNDREDTHS * count });
  },
});

/**
 * `more` is spread last and wins over the fields before it. A draw passes its find this way; the
 * other calls send no `getscore`.
 */
function tell(player: Player, more?: EnvelopeState): void {
  const { num, score } = envelopes(player);
  const refresh = player.game.clock.today() + DAY_SECONDS;
  player.send(Incoming.RedEnvelopeMsgProxy.redenvelopeMoneyUpdate, {
    num,
    score,
    refresh,
    loglist: { ...luck.wins(player) },
    ...more,
  });
}

/**
 * The end also identifies the run: days with the same end belong together.
 */
const endOf = (player: Player) => player.game.calendar.run(book.name, player.opened).end;

/** New tasks for every day of a run. What was left of an earlier one comes by mail. */
function begin(player: Player): void {
  const own = envelopes(player);
  const end = endOf(player);
  // Within a run the end stays the same, so envelopes and score last from day to day and just the
  // tasks are offered anew.
  if (own.run !== end) {
    // Has to come before the reset, which sets `num` to 0.
    if (own.num) sendLast(player, own.num);
    Object.assign(own, { run: end, num: 0, score: 0 });
  }
  // Checked after the payout, so that leftovers are mailed on days without a run too.
  if (!book.isRunning(player)) return;
  offerTasks(
    player,
    'redEnvelope',
    envelopeTasks.map(({ tid }) => Number(tid)),
  );
  tell(player);
}

/**
 * Each envelope left counts as the first prize, 5 Jade, so two of them bring 10.
 */
function sendLast(player: Player, count: number): void {
  const { title, text } = lastEnvelopes;
  const goods = amountsOf(LEAST as Amount, count);
  sendMail(player, { title: String(title), text: String(text), params: [count], goods });
}

export default defineWorld({
  activities: [book],
  lapses: {
    envelopeTasks: {
      name: 'envelope_title',
      // Below the needed grade `claimKept` is not reached, as the player could not have claimed
      // the task either.
      claim: (player) => void (role(player).vipGrade >= limitVipGrade && claimKept(player, 'redEnvelope')),
    },
  },
  newDay: begin,
  login: {
    tasks: (player) => {
      // Catches up for a player to whom another run applies by now. In the same run just the state
      // is sent.
      if (envelopes(player).run !== endOf(player)) begin(player);
      else if (book.isRunning(player)) tell(player);
    },
  },

  requests: {
    [Outgoing.RedEnvelopeMsgProxy.sendRedEnvelope]: (player, count) => {
      // A lack of envelopes is named first; the other notice is for a player who has some while no
      // run is on.
      const isThere = whole(count, 1, 1) <= envelopes(player).num;
      if (isThere && book.isRunning(player)) luck.draw(player);
      else player.notice(isThere ? 'public035' : 'envelope_none');
    },
  },

  claimed: {
    // Refuses before anything is added, so a claim below the grade leaves the count as it was.
    // `p1` of the task row is the number of envelopes.
    redEnvelope: (player, { tid, p1 }) => {
      if (role(player).vipGrade < limitVipGrade) throw new BadRequest('the VIP grade is too low');
      envelopes(player).num += Number(p1);
      tellTasks(player, [tid]);
      tell(player);
    },
  },

  grown: (player) => {
    begin(player);
    // Has to follow `begin`, which sets `num` to 0 when the run is new to the player.
    envelopes(player).num = 2;
  },
});

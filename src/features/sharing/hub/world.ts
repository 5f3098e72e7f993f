/*
 * Runs sharing on the sample server: it claims rewards, takes in friends and passes on what they
 * pay. State lies in the `sharing` slice of each player, and `invitation` leads from a guest back
 * to his host. Requests check a claim by the rules in `records.ts`, mark it in the slice, give the
 * goods and then tell the state again, even after a refusal. What a friend does comes in through
 * `deeds` and ends as a red bag or as progress at the host.
 */
import { hasBit, withBits } from '#core/hasBit';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { claimKept, offerTasks, tasksOf, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { giveVipPoints } from '#server/core/vip';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { nameOfServer, serverById } from '#server/servers';
import { BadRequest, record, text, whole } from '#server/values';
import {
  awardGoods,
  daySteps,
  HELPERS,
  helpSteps,
  isBeastWaiting,
  isDayRewardWaiting,
  Reward,
  readRebates,
  TOKEN,
} from './records.ts';
import {
  arrive,
  friendsOf,
  helpersOf,
  invitation,
  invitationBook,
  inviteContest,
  nextMadeUp,
  progressOf,
  shareTasks,
  sharing,
  tellBags,
  tellDay,
  tellFriends,
  tellPage,
  tellPot,
  tellProgress,
  tellRanking,
  tellShareTasks,
} from './sample/book.ts';
import { potTasks } from './sample/rewards.ts';

const { ShareMsgProxy: Ask } = Outgoing;

const TAKEN = 'public127';
const NOT_REACHED = 'funny2';
const LARGEST_PAGE = 50;

/** Made-up players follow a link, too, but not many, and not at once. */
const FOLLOWS_MS = 20_000;
const FOLLOWERS_A_DAY = 2;
/** The friends of players at the end of the road. */
const MOST_FRIENDS = 14;

/**
 * Renames the slice's fields to those of `ShareVo`, so that `daySteps` and `isDayRewardWaiting`
 * can judge them. It is a copy: after a claim it must be made anew.
 */
const dayOf = (player: Player) => {
  const { today: allSharedCount, getBit, dayReward } = sharing(player);
  return { allSharedCount, getBit, dayReward };
};

const helpOf = (player: Player) => ({
  num: helpersOf(player).length,
  getBit: sharing(player).helpBit,
});

const previewOf = (key: string) => templates.previewtemp?.[key];

export default defineWorld({
  activities: [invitationBook],

  login: {
    counters: (player) => {
      inviteContest.settle(player);
      tellDay(player);
      // This has to come before `tellPot`: it lets new helpers pay into the pot, 1000 hundredths
      // each, and the sum sent below would otherwise lack them.
      tellFriends(player);
      tellShareTasks(player);
      tellBags(player);
      tellPot(player);
    },
    tasks: (player) => {
      if (!tasksOf(player, 'goldBean').length) beginTasks(player);
    },
  },

  lapses: {
    shares: {
      name: 'share_title',
      claim: (player) => {
        for (const index of daySteps(dayOf(player)).claimable) takeGoal(player, index);
        // `dayOf` is read again, since the goals claimed just above may be the last ones that the
        // day's own reward waited for.
        if (isDayRewardWaiting(dayOf(player))) takeDayReward(player);
      },
    },
    potTasks: { claim: (player) => claimKept(player, 'goldBean') },
  },
  newDay: (player) => {
    // Only the day's fields start over. `all`, `finish`, `beast`, `helpBit` and the money stay.
    Object.assign(sharing(player), { today: 0, getBit: 0, dayReward: 0, cameToday: 0 });
    beginTasks(player);
    inviteContest.settle(player);
    tellDay(player);
    tellFriends(player);
    tellShareTasks(player);
    tellPot(player);
  },

  requests: {
    [Ask.requestUpdateCount]: tellDay,

    [Ask.getReward]: (player, _, sent) => {
      const index = whole(sent);
      // Asked first, because a claimed goal is not claimable either and would get the wrong
      // notice.
      if (hasBit(sharing(player).getBit, index)) player.notice(TAKEN);
      else if (!daySteps(dayOf(player)).claimable.includes(index)) player.notice(NOT_REACHED);
      else takeGoal(player, index);
      tellDay(player);
    },

    [Ask.getDayShareReward]: (player) => {
      if (!isDayRewardWaiting(dayOf(player))) player.notice(NOT_REACHED);
      else takeDayReward(player);
      tellDay(player);
    },

    [Ask.getDogzShareReward]: (player) => {
      const own = sharing(player);
      // `ind` is there for the type alone; the rule reads `in` and `ina`.
      if (!isBeastWaiting({ in: own.friends.length, ind: 0, ina: own.beast })) player.notice(NOT_REACHED);
      else {
        own.beast = 1;
        give(player, previewOf(Reward.BEAST), { show: true });
      }
      tellFriends(player);
    },

    [Ask.getGodFriendReward]: (player, sent) => {
      // Counts from 0, while the keys of rewards count from 1: index 1 stands for 3 helpers and
      // the key `share_help_2`.
      const index = whole(sent, 0, HELPERS.length - 1);
      const own = sharing(player);
      if (!helpSteps(helpOf(player)).claimable.includes(index)) player.notice(NOT_REACHED);
      else {
        own.helpBit = withBits(own.helpBit, [index]);
        give(player, previewOf(`${Reward.HELP}_${index + 1}`), { show: true });
      }
      tellFriends(player);
    },

    [Ask.requestShareTask]: (player, op, tid) => {
      // Any other `op` claims nothing and just gets the list.
      if (op === 2) claimShareTask(player, whole(tid));
      tellShareTasks(player);
    },

    [Ask.receiveShareRedbag]: (player, op, id) => {
      if (op === 2) takeRedbag(player, whole(id));
      tellBags(player);
    },

    [Ask.requestShareRank]: tellRanking,

    [Ask.sendRedExcract]: (player, kind, page, size) => {
      if (kind === 1) {
        const own = sharing(player);
        // Only whole tokens are paid out and the rest stays in the pot: 1250 hundredths give 12
        // tokens and leave 50.
        const count = Math.floor(own.money / TOKEN);
        own.money -= count * TOKEN;
        if (count) give(player, { tid: StaticData.TID_GOODS_16, count }, { show: true });
        tellPot(player);
      } else tellPage(player, whole(page, 1), whole(size, 1, LARGEST_PAGE));
    },

    /** The gift comes by mail, so nobody needs to keep the number. */
    [Ask.sendGobackSharePlayerInfo]: (_player, sent) => {
      if (!/^\d{5,12}$/.test(text(record(sent).qqcode)))
        throw new BadRequest('this is no number to write to');
    },
  },

  rankings: { [RankType.share_invite]: inviteContest.ranking },

  shared: (player) => {
    const own = sharing(player);
    own.today++;
    own.all++;
    tellDay(player);
    tellShareTasks(player);
    // Several shares can each set a timer before the first follower arrives, so `follow` checks
    // the limit again. Of three quick shares with nobody there yet, the third brings no one.
    if (own.cameToday < FOLLOWERS_A_DAY) player.game.clock.after(FOLLOWS_MS, () => follow(player));
  },

  invited: (host, guest) => {
    invitation(guest).host = host.id;
    arrive(host, guest.id);
  },

  /** Whoever has invited somebody gets a part of what he pays, and hears how far he comes. */
  deeds: (player, kind, count) => {
    if (kind !== Deed.CHARGE && kind !== Deed.RISE) return;
    // A player without an invitation has 0 as host.
    const host = player.game.players.get(invitation.seen(player).host);
    if (!host) return;
    if (kind === Deed.CHARGE && readRebates().has(count))
      bringRedbag(host, player.name, player.realm.id, count);
    // A host who is away misses nothing, as login tells him everything.
    if (host.session) tellProgress(host);
  },

  claimed: {
    goldBean: (player, { tid, p1 }) => {
      // `p1` is in hundredths of a token: 200 adds 2 tokens to the pot, which are paid out on
      // `sendRedExcract`.
      sharing(player).money += Number(p1);
      tellTasks(player, [tid]);
      tellPot(player);
    },
  },

  /** Some friends have come already, and two of them have paid. */
  grown: (player) => {
    const own = sharing(player);
    own.all = Math.round(60 * journey(player));
    // `nextMadeUp` starts with the newest, so pushing keeps the list newest first. When nobody is
    // left it pushes 0, which `friendsOf` drops. The contest and `cameToday` do not count these
    // friends.
    for (let count = Math.round(MOST_FRIENDS * journey(player)); count > 0; count--)
      own.friends.push(nextMadeUp(player) ?? 0);
    for (const [index, { name }] of friendsOf(player).slice(0, 2).entries())
      bringRedbag(player, name, player.realm.id, [...readRebates().keys()][index]);
  },

  /** `shares:3`: so many today. */
  starts: {
    shares: (player, count) => Object.assign(sharing(player), { today: whole(Number(count), 0, 99) }),
  },
});

function takeGoal(player: Player, index: number): void {
  const own = sharing(player);
  // Does not check whether the goal is reached; callers do. Index 0 sets the lowest bit.
  own.getBit = withBits(own.getBit, [index]);
  // Goals are written as "1_10,2_5", which `awardGoods` turns into "1,10|2,5".
  give(player, awardGoods(previewOf(`${Reward.DAY_GOAL}_${index + 1}`) ?? ''), { show: true });
}

function takeDayReward(player: Player): void {
  sharing(player).dayReward = 1;
  give(player, previewOf(Reward.DAY), { show: true });
}

function beginTasks(player: Player): void {
  offerTasks(
    player,
    'goldBean',
    potTasks.map(({ tid }) => Number(tid)),
  );
}

/** A made-up player has seen the link. */
function follow(player: Player): void {
  const next = nextMadeUp(player);
  if (next && sharing(player).cameToday < FOLLOWERS_A_DAY) arrive(player, next);
}

function claimShareTask(player: Player, tid: number): void {
  const { finish } = sharing(player);
  // An unknown `tid` finds no task and is answered like one not reached.
  const task = shareTasks().find((one) => one.tid === tid);
  if (finish[tid]) player.notice(TAKEN);
  else if (!task || progressOf(player, task) < task.value) player.notice(NOT_REACHED);
  else {
    // The entry also marks the task as claimed, as the check above only asks whether it is there
    // and not 0.
    finish[tid] = task.value;
    give(player, task.reward, { show: true });
  }
}

function bringRedbag(player: Player, n: string, realm: number, m: number): void {
  const own = sharing(player);
  const server = serverById(realm);
  const s = server ? nameOfServer(server, player.record.language) : '';
  // `lastBag` only grows, so an id is not used again after its bag is gone.
  own.bags = [{ id: ++own.lastBag, s, n, m }, ...own.bags];
  tellBags(player);
}

function takeRedbag(player: Player, id: number): void {
  const own = sharing(player);
  const bag = own.bags.find((one) => one.id === id);
  const rebate = bag && readRebates().get(bag.m);
  // The bag goes before anything is given, so a second request with its id finds nothing. By the
  // built-in table a bag of 648 brings 2000 points and 30000 for VIP.
  own.bags = own.bags.filter((one) => one !== bag);
  if (!rebate) return;
  give(player, { tid: StaticData.TID_POINT_ID, count: rebate.p }, { show: true });
  giveVipPoints(player, rebate.e);
}

import { powerAt } from '#content/powers';
import { company, speaker, speakerOf } from '#core/chat/sample/people';
import { chapterOfRival } from '#core/ranks/world';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { Measure } from '#core/tasks/deeds';
import { activityBook } from '#server/core/activityBook';
import { contest } from '#server/core/contest';
import { counters, lastPowerOf, role } from '#server/core/records';
import { measuresOf } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { PrivilegeManager } from '../../../shops/privilege/PrivilegeManager.ts';
import { invitations } from '../activity.ts';
import { awardGoods, type Invited, type ShareRedbag, type ShareTaskTemp } from '../records.ts';
import type { ShareState } from '../ShareMsgProxy.ts';
import { inviteLetter } from './rewards.ts';

// What the sample server knows of a player's shares, and of the friends who came by them.

const WEEK = 7;
const PLACES = 20;
/** How many friends the best of the made-up players invite in a week. */
const MOST_INVITED = 12;
/** From this chapter on friends help, and bring a red bag. */
const HELPFUL = 8;
/** What a red bag holds, in hundredths of a token. */
const BAG = 1000;
const SEATS = 5;

export const sharing = slice('sharing', () => ({
  /** Shares of today, and of all days. */
  today: 0,
  all: 0,
  /** What was claimed of the day's goals. */
  getBit: 0,
  dayReward: 0,
  /** Who came by the player's link, the newest first. */
  friends: [] as number[],
  cameToday: 0,
  beast: 0,
  helpBit: 0,
  /** Claimed tasks with their progress. */
  finish: {} as Record<number, number>,
  bags: [] as ShareRedbag[],
  lastBag: 0,
  /** What the red bags of friends hold, in hundredths of a token, and whose are in it. */
  money: 0,
  bringers: [] as number[],
}));

/** Who has invited a player. */
export const invitation = slice('invitedBy', () => ({ host: 0 }));

const period = activityBook(invitations, {
  name: 'invitations',
  runs: { days: WEEK, every: WEEK },
  bags: [],
});

export const inviteContest = contest({
  name: 'invitations',
  book: period,
  places: PLACES,
  rivals: ({ strength }, share) => MOST_INVITED * share * strength ** 3,
  prize: (place) =>
    awardGoods(String(templates.previewtemp?.[PrivilegeManager.PRE_REWARD_9]).split('|')[place - 1] ?? ''),
  letter: inviteLetter,
});

export const invitationBook = period;

interface Friend extends Required<Omit<Invited, 'uid'>> {
  uid: number;
  chapter: number;
  cap: number;
  paid: number;
}

/** A friend as he is now. Nobody once the role is gone. */
function friendOf(player: Player, uid: number): Friend | undefined {
  const played = player.game.players.get(uid);
  const madeUp = company(player.realm).find(({ id }) => id === uid);
  const known = played ? speaker(played) : madeUp && speakerOf(madeUp);
  if (!known) return undefined;
  const { name = '', sex = 1, head = 1, vip = 0, grade = 1 } = known;
  const chapter = played ? role(played).chapter : chapterOfRival(madeUp?.strength ?? 0, player.day);
  const cap = played ? lastPowerOf(played) : powerAt(chapter);
  return { uid, name, sex, head, vip, grade, chapter, cap, paid: played ? role(played).allcharge : 0 };
}

export const friendsOf = (player: Player): Friend[] =>
  sharing(player).friends.flatMap((uid) => friendOf(player, uid) ?? []);

/** Those who help: each has brought a red bag. */
export const helpersOf = (player: Player): Friend[] =>
  friendsOf(player).filter(({ uid }) => sharing(player).bringers.includes(uid));

/** The newest made-up player whom nobody has told of the game yet. */
export function nextMadeUp(player: Player): number | undefined {
  const { friends } = sharing(player);
  return company(player.realm).findLast(({ id }) => !friends.includes(id))?.id;
}

// Tasks

/** What counts for a task, by the kind of its goal. Nobody here helps others or collects likes. */
const COUNTS: Record<number, (player: Player, friends: readonly Friend[], need: number) => number> = {
  1: (player) => sharing(player).all,
  2: (_, friends) => friends.length,
  3: (_, friends, need) => friends.filter(({ grade }) => grade >= need).length,
  4: (_, friends, need) => friends.filter(({ chapter }) => chapter >= need).length,
  5: (player) => measuresOf(player)[Measure.DAYS]?.(player) ?? 0,
  6: (_, friends, need) => friends.filter(({ cap }) => cap >= need).length,
  8: (_, friends, need) => friends.filter(({ vip }) => vip >= need).length,
  9: (_, friends, need) => friends.filter(({ paid }) => paid >= need).length,
};

export const shareTasks = (): ShareTaskTemp[] => Object.values(templates.sharetemp ?? {});

export function progressOf(player: Player, { type, value, p1 = 0 }: ShareTaskTemp): number {
  return Math.min(COUNTS[type]?.(player, friendsOf(player), p1) ?? 0, value);
}

// Telling

const tell = (player: Player, state: ShareState) =>
  player.send(Incoming.ShareMsgProxy.sharedInfoUpdate, state);

export function tellDay(player: Player): void {
  const { today: allSharedCount, getBit, dayReward } = sharing(player);
  tell(player, { vo: { allSharedCount, getBit, dayReward } });
}

export function tellFriends(player: Player): void {
  fillPot(player);
  const own = sharing(player);
  const helpers = helpersOf(player);
  const seats = (list: readonly Friend[]) => list.slice(0, SEATS);
  counters.change(player, { in: own.friends.length, ind: own.cameToday });
  tell(player, {
    dogzShareVo: { ina: own.beast },
    goldBeanData: seats(friendsOf(player)),
    godFriendVo: { num: helpers.length, getBit: own.helpBit },
    payerArr: seats(helpers),
  });
}

const progressOfAll = (player: Player): Record<number, number> =>
  Object.fromEntries(shareTasks().map((one) => [one.tid, progressOf(player, one)]));

/** The progress that each player was told last. */
const told = new WeakMap<Player, string>();

export function tellShareTasks(player: Player): void {
  const task = progressOfAll(player);
  told.set(player, JSON.stringify(task));
  tell(player, { shareTasks: { task, finish: sharing(player).finish } });
}

/** A friend has risen, which he does all day: his host hears of it when it brings him something. */
export function tellProgress(player: Player): void {
  if (newHelpers(player).length) {
    tellFriends(player);
    tellPot(player);
  }
  if (JSON.stringify(progressOfAll(player)) !== told.get(player)) tellShareTasks(player);
}

export function tellBags(player: Player): void {
  tell(player, { redbagList: sharing(player).bags });
}

export function tellPot(player: Player): void {
  tell(player, { redExcractVo: { num: sharing(player).friends.length, money: sharing(player).money } });
}

export function tellPage(player: Player, pageNum: number, size: number): void {
  const own = sharing(player);
  const friends = friendsOf(player);
  const data = friends.slice((pageNum - 1) * size, pageNum * size).map(({ uid, name, head, sex }) => ({
    uid,
    name,
    head,
    sex,
    suc: own.bringers.includes(uid) ? 1 : 0,
  }));
  const totalPage = Math.ceil(friends.length / size);
  tell(player, { redExcractVo: { pageNum, totalPage, data, num: friends.length, money: own.money } });
}

export function tellRanking(player: Player): void {
  const { list, place, score } = inviteContest.ranking(player);
  player.send(Incoming.RankMsgProxy.generalRankUpdate, {
    rankType: RankType.share_invite,
    rank: list,
    myrank: place,
    myscore: score,
  });
}

// Friends and what they bring

/** Somebody has followed the player's link. */
export function arrive(player: Player, uid: number): void {
  const own = sharing(player);
  if (own.friends.includes(uid)) return;
  own.friends.unshift(uid);
  own.cameToday++;
  inviteContest.earn(player, 1);
  player.notice('share_friend_came', friendOf(player, uid)?.name ?? '');
  tellFriends(player);
  tellShareTasks(player);
  tellPot(player);
  tellRanking(player);
}

/** Friends who have come far enough by now, and have brought no red bag yet. */
const newHelpers = (player: Player): Friend[] =>
  friendsOf(player).filter(
    ({ uid, chapter }) => chapter >= HELPFUL && !sharing(player).bringers.includes(uid),
  );

/** Each of them brings his, once. */
function fillPot(player: Player): void {
  const own = sharing(player);
  const fresh = newHelpers(player);
  own.bringers.push(...fresh.map(({ uid }) => uid));
  own.money += BAG * fresh.length;
}

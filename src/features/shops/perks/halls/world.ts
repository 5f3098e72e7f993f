/*
 * Keeps the server's side of the gifts for the hall, blue diamonds, Wanba VIPs and followers. A
 * claim for a list row goes through giveRow, which checks membership, opening and the taken bits
 * before it records the row and hands out the goods. What the platform vouches for is read through
 * standingAt and vouches, and the vouched hook passes changes on to the client. The hall record,
 * the follower flag and the Wanba activity remember what was taken.
 */
import { parseNotation } from '#core/data/notation';
import { hasBit, withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { sendMail } from '#server/core/mailBook';
import { privileges, role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { standingAt, vouches } from '#server/platform/vouched';
import { whole } from '#server/values';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { hallGifts, newDiamond } from './gifts.ts';
import {
  dailyNeed,
  dailyRows,
  goodsTextOf,
  type RowGiftKind,
  type RowGifts,
  rowGifts,
  rowsOf,
  toRecords,
} from './rowGifts.ts';
import { FOLLOWED } from './sample.ts';
import { WANBA_LEVELS, wanbaPrivilege } from './wanba.ts';

const TAKEN = 'public127';
const CLOSED = '406';
const MEMBERS_ONLY = 'gamehall_members_only';

/** What was taken at the hall: the gift of a new blue diamond, and by bits those of a list. */
const hall = mirror('qqHall', Incoming.QQHallMsgProxy.blueDiamondAward, () => ({
  rv: 0,
  gv: 0,
  av: 0,
  qqstatus: 0,
}));
/**
 * The field whose bits mark the taken rows of each kind. Those of grow are in qqstatus.
 */
const fields = { grow: 'qqstatus', grade: 'gv', day: 'av' } as const satisfies Record<RowGiftKind, string>;

/** Better kinds of diamonds begin with these grades. */
const KINDS = [1, 3, 5];
/**
 * Counts the thresholds that are reached: grade 0 gives 0, grade 2 gives 1, grade 4 gives 2, and 5
 * or more gives 3.
 */
const kindOf = (player: Player) => KINDS.filter((grade) => grade <= standingAt(player).diamond).length;

/**
 * The client builds its own daily list from this grade, so it must be told of a change or its
 * places would mean other rows than here.
 */
function tellDiamond(player: Player): void {
  const { diamond } = standingAt(player);
  player.send(Incoming.QQHallMsgProxy.blueDiamondInfo, { bluegrade: diamond, bluetype: kindOf(player) });
}

/**
 * For the day, index is a place in the offered list, while rows must be the whole list. At grade
 * 3, place 1 is row 7, which needs kind 2 and is open; place 2 is row 8, which needs kind 3 and is
 * not.
 */
function isOpen(player: Player, kind: RowGiftKind, index: number, rows: readonly string[]): boolean {
  if (kind === 'day') {
    const need = dailyNeed(dailyRows(rows, standingAt(player).diamond)[index]);
    return 'grade' in need || kindOf(player) >= need.type;
  }
  const levels = parseNotation(templates.configtemp?.[rowGifts[kind].levels]?.value, 'numbers');
  // A row without a level in the config counts as out of reach.
  return role(player).grade >= (levels[index] ?? Number.POSITIVE_INFINITY);
}

function giveRow(player: Player, kind: RowGiftKind, place: unknown): void {
  const { preview, members }: RowGifts = rowGifts[kind];
  const rows = rowsOf(templates.previewtemp?.[preview]);
  const offered = kind === 'day' ? dailyRows(rows, standingAt(player).diamond).map((row) => rows[row]) : rows;
  // The bounds are those of the offered list: with nine daily rows a diamond of grade 1 is offered
  // three, so places run from 0 to 2.
  const index = whole(place, 0, offered.length - 1);
  const taken = hall(player)[fields[kind]];
  if (members && !standingAt(player).diamond) player.notice(MEMBERS_ONLY);
  else if (!isOpen(player, kind, index, rows)) player.notice(CLOSED);
  else if (hasBit(taken, index)) player.notice(TAKEN);
  else {
    // The bit is set before the goods are given, and a repeated claim ends at the notice above.
    hall.change(player, { [fields[kind]]: withBits(taken, [index]) });
    give(player, goodsTextOf(toRecords(offered)[index]), { show: true });
  }
}

/** What a diamond would have found today. */
function giveDay(player: Player): void {
  const { diamond } = standingAt(player);
  if (!diamond) return;
  const rows = rowsOf(templates.previewtemp?.[rowGifts.day.preview]);
  // The keys are places in the offered list, as giveRow expects, and not row numbers. Closed and
  // taken rows are skipped here, so giveRow raises no notice for them.
  for (const index of dailyRows(rows, diamond).keys())
    if (isOpen(player, 'day', index, rows) && !hasBit(hall(player).av, index)) giveRow(player, 'day', index);
}

function giveNewDiamond(player: Player): void {
  if (!standingAt(player).diamond) player.notice(MEMBERS_ONLY);
  else if (hall(player).rv) player.notice(TAKEN);
  else {
    // A plain flag and not a set of bits. The new day leaves it alone, so this gift comes once.
    hall.change(player, { rv: 1 });
    give(player, templates.previewtemp?.[newDiamond.preview], { show: true });
  }
}

const diamondGifts: Record<number, (player: Player, index: unknown) => void> = {
  1: giveNewDiamond,
  2: (player, index) => giveRow(player, 'day', index),
  3: (player, index) => giveRow(player, 'grade', index),
};

const followers = slice('followers', () => ({ isPaid: false }));

/** Whoever follows the game's account finds the reward in the mail, once. */
function payFollower(player: Player): void {
  // Returns without a notice, since this runs with each vouched call and not at the player's
  // request.
  if (followers(player).isPaid || !vouches(player, 'getIsFocus')) return;
  followers(player).isPaid = true;
  const goods = templates.previewtemp?.[PrivilegeManager.PRE_REWARD_1204_1];
  sendMail(player, { ...FOLLOWED, goods });
}

const { TID_JADE_ID, ENCHANT_STONE, EUQIP_EVO } = StaticData;

/** One a day, for the level that the player has at the platform. */
const wanba = activityBook(wanbaPrivilege, {
  name: 'wanba_privilege',
  runs: { days: 1, every: 1 },
  bags: Array.from({ length: WANBA_LEVELS }, (_, place) => ({
    goods: `${TID_JADE_ID},${30 * (place + 1)}|${place % 2 ? EUQIP_EVO : ENCHANT_STONE},${1 + Math.floor(place / 2)}`,
    isOwed: true,
    // The level must match exactly: level 2 opens place 1 but not place 0. One taken bag shuts
    // them all, even if the level rises later in the same run.
    allowed: (player) =>
      standingAt(player).vip === place + 1 && !Object.keys(wanba.state(player).taken).length,
  })),
});

export default defineWorld({
  perks: hallGifts,
  activities: [wanba],

  requests: {
    [Outgoing.QQHallMsgProxy.getQQhallGrowAward]: (player, _empty, index) => giveRow(player, 'grow', index),
    // The kind picks the gift: 1 for a new diamond, 2 for the day, 3 for the levels. Kinds without
    // an entry are ignored.
    [Outgoing.QQHallMsgProxy.getBlueDiamondAward]: (player, kind, index) =>
      diamondGifts[whole(kind)]?.(player, index),
  },

  vouched: (player) => {
    tellDiamond(player);
    player.send(Incoming.CommonMsgProxy.wanbaVip, { vipLevel: standingAt(player).vip });
    privileges.tell(player);
    wanba.ask(player);
    payFollower(player);
  },

  login: {
    counters: (player) => {
      tellDiamond(player);
      hall.tell(player);
    },
  },

  lapses: { blueDiamond: { name: 'gamehall_diamond_title', claim: giveDay } },
  newDay: (player) => {
    // Only the daily bits are cleared. The new diamond and the rows that wait for levels stay
    // taken.
    hall.change(player, { av: 0 });
    const { rv } = privileges(player);
    // A mask with the bit of this one gift, whose type counts from 1 while bits count from 0. The
    // other privilege bits are kept.
    const today = withBits(0, [hallGifts.active.type - 1]);
    privileges.change(player, { rv: rv & ~today });
  },
});

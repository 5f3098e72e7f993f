/*
 * Plays the server's part for the copies of materials: it keeps experience and tries, sells and
 * sweeps, and settles fights on their maps. The state is a mirror of experience by kind, together
 * with the daily records from bossDays. Requests and rooms pass through isOpen before anything is
 * paid, and victories end in used, which takes the tries and adds experience. Levels, prices and
 * spoils come from the rules that the client uses too, so that both reckon alike.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { journey } from '#server/core/journey';
import { usedToday } from '#server/core/mapRoom';
import { attributesOf, hasSilverCard, rebirth, role, turnup } from '#server/core/records';
import { maySweep } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { vipPrivilege } from '#server/core/vip';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { Missed, missed } from '../../character/retrieval/missed.ts';
import { DropPlace } from '../hub/activity.ts';
import { extraDrop, paysTwice } from '../hub/world.ts';
import { bossDays, changeBoss } from '../state/world.ts';
import {
  COPY_SHARE,
  DAY,
  earningsAt,
  GEAR,
  levelAt,
  powerNeed,
  priceOf,
  REALM,
  REBIRTH,
  spoilsOf,
} from './rules.ts';
import { MATERIAL_MAP } from './scene.ts';

const { CampaignMsgProxy: Ask } = Outgoing;
const { CampaignMsgProxy: Tell } = Incoming;

/** Experience for a victory, and what players at the end of the road have. */
const LEARNT = 20;
const FURTHEST = 1000;
const JADE = 101201601;

/**
 * Experience by kind of copy, not by its id; a kind without an entry counts as 0.
 */
const experience = mirror('materials', Tell.materialCounterpartExp, () => ({}) as Record<number, number>);

const copies = () => Object.values(templates.mtcamp ?? {});
const kindOf = ({ type = 0 }: BossTemp) => type;
/**
 * Tries left. A recorded 0 must stay 0, hence ?? for the record, while a missing or zero atkCo
 * falls back to ONE_BOSS_NUM.
 */
const triesOf = (player: Player, { tid, atkCo }: BossTemp) =>
  bossDays(player)[tid]?.atkno ?? (atkCo || StaticData.ONE_BOSS_NUM);

/** The VIP privilege of sweeping. Owners of the silver card may do so, too. */
const SWEEP = 14;

/** How often each copy can be bought in a day. */
const purchases = () =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.MATERIAL_BUY), 'rows').length;

/** What the client asks before it sends anything; from the third level on by power. */
function isOpen(player: Player, copy: BossTemp): boolean {
  const { con = 0, conval = 0 } = copy;
  const level = levelAt(kindOf(copy), experience(player)[kindOf(copy)]);
  // Comes before the test of power, so that no level opens this kind ahead of its day.
  if (kindOf(copy) === GEAR && player.day < StaticData.LINGZHUANG_OPENTIME) return false;
  // Places count from 0, so level 4 reads place 3.
  if (level > 2) return (attributesOf(player).cap ?? 0) >= powerNeed(kindOf(copy), level - 1);
  const standing: Record<number, number> = {
    [REALM]: turnup(player)[1],
    [REBIRTH]: rebirth(player)[1],
    [DAY]: player.day,
  };
  // A copy without a condition compares 0 with 0 and is open; a kind not listed above counts as 0
  // and fails for any positive need.
  return (standing[con] ?? 0) >= conval;
}

const canSweep = (player: Player) => vipPrivilege(player, SWEEP) > 0 || hasSilverCard(player);

/** From the second level on a fight asks for more power than a sweep. */
function isForSale(player: Player, copy: BossTemp): boolean {
  const kind = kindOf(copy);
  const level = levelAt(kind, experience(player)[kind]);
  // Reads one place further than isOpen does: at level 4 a sweep of materials asks for 20,000 and
  // a fight for 40,000. Level 1 asks for nothing.
  const isStrong = level < 2 || (attributesOf(player).cap ?? 0) >= powerNeed(kind, level);
  return isOpen(player, copy) && (isStrong || canSweep(player));
}

function spoils(player: Player, copy: BossTemp): Amount[] {
  const level = levelAt(kindOf(copy), experience(player)[kindOf(copy)]);
  // If there is no table of bonuses, earningsAt gives undefined and spoilsOf falls back to a bonus
  // of 1.
  const usual = spoilsOf(copy, level, earningsAt(rebirth(player)[1])?.level);
  // Doubling comes after the rounding in spoilsOf: 14.4 becomes 14 and then 28, not 29.
  return amountsOf(usual, paysTwice(player) ? 2 : 1);
}

/** What a victory brings, with what is to be found there for a while. */
const won = (player: Player, copy: BossTemp) => [
  ...spoils(player, copy),
  ...extraDrop(player, DropPlace.MATERIAL),
];

/** Tries are used up, and the copy comes closer to its next level. */
function used(player: Player, copy: BossTemp, count: number, tries = count): void {
  const kind = kindOf(copy);
  // Two victories add 40. Whoever needs the spoils of the old level must work them out before this
  // line.
  experience.change(player, { [kind]: (experience(player)[kind] ?? 0) + LEARNT * count });
  // Tries may differ from count: a victory in a room counts once for experience and deeds, while
  // usedToday says how many tries it takes.
  changeBoss(player, copy.tid, { atkno: triesOf(player, copy) - tries });
  deed(player, Deed.BOSS, count);
  deed(player, Deed.STORES, count);
}

const copyAt = (mapId: number) => copies().find(({ mapid }) => mapid === mapId);

export default defineWorld({
  login: { counters: experience.tell },

  // Tries left in open copies are handed to the retrieval. Their reward is the usual spoils times
  // the tries, without the extra drops that a real victory may bring. Two copies with two tries
  // left make four times.
  dayEnds: (player) => {
    const left = copies().filter((copy) => isOpen(player, copy) && triesOf(player, copy) > 0);
    const reward = left.flatMap((copy) => amountsOf(spoils(player, copy), triesOf(player, copy)));
    const times = left.reduce((sum, copy) => sum + triesOf(player, copy), 0);
    if (times) missed(player, Missed.TRIALS, times, reward);
  },

  requests: {
    [Ask.buyNum]: (player, tid) => {
      const copy = templates.mtcamp?.[whole(tid)];
      const bought = (copy && bossDays(player)[copy.tid]?.buyno) ?? 0;
      // Past the end of its list priceOf repeats the last price, so the number of purchases has to
      // be limited separately below.
      const price = priceOf(bought);
      if (!copy || !isForSale(player, copy)) player.notice('campaign82');
      else if (bought >= purchases() || price === undefined) player.notice('304');
      else if (!pay(player, { tid: JADE, count: price })) player.notice('moneyType6');
      else changeBoss(player, copy.tid, { buyno: bought + 1, atkno: triesOf(player, copy) + 1 });
    },

    [Ask.sweep]: (player) => {
      if (!maySweep(player)) return;
      if (!canSweep(player)) {
        player.notice('campaign1');
        return;
      }
      // The same choice as at the end of the day: copies that are closed or used up are passed
      // over without a notice.
      const due = copies().filter((copy) => isOpen(player, copy) && triesOf(player, copy) > 0);
      if (!due.length) {
        player.notice('campaign5');
        return;
      }
      const found = due.flatMap((copy) => {
        // Noted before used lowers it, as it sets both the number of rewards and the tries taken.
        const count = triesOf(player, copy);
        // Calls won anew for each try, so extra drops are worked out per victory. All of them are
        // paid at the level held before the sweep, since used raises the experience afterwards.
        const goods = Array.from({ length: count }, () => won(player, copy)).flat();
        used(player, copy, count);
        return goods;
      });
      // Hands over the goods of all copies at once, so they are shown together.
      give(player, found, { show: true });
      player.send(Tell.onekey, {});
    },
  },

  /** A share brings one more try of its copy, once a day. */
  shared: (player, { type, parm }) => {
    const copy = type === COPY_SHARE ? templates.mtcamp?.[whole(parm)] : undefined;
    // The mark set below lives in the copy's daily record, so a second share for the same copy
    // ends here, while another copy can still get its try.
    if (!copy || bossDays(player)[copy.tid]?.share) return;
    changeBoss(player, copy.tid, { share: 1, atkno: triesOf(player, copy) + 1 });
  },

  rooms: {
    [MATERIAL_MAP]: {
      // Gives the key of the reason, or undefined to let the player in. An unknown map is refused
      // as well, which the assertions on copyAt below rely on.
      refusal: (player, { mapId }) => {
        const copy = copyAt(mapId);
        if (!copy || !isOpen(player, copy)) return 'campaign82';
        return triesOf(player, copy) > 0 ? undefined : 'campaign5';
      },
      foes: (player, { mapId }) => [foeOf(copyAt(mapId)!, role(player).chapter, 0.8)],
      reward: (player, { mapId }) => won(player, copyAt(mapId)!),
      // One victory, whatever number of tries usedToday names.
      won: (player, { mapId }, run) => used(player, copyAt(mapId)!, 1, usedToday(player, run)),
    },
  },

  grown: (player) => {
    // A journey of 0.5 gives 500 experience, which is level 3 for the kinds that reach it at 300.
    const reached = Math.round(FURTHEST * journey(player));
    // The others open with the rebirths.
    const open = copies().filter(({ con }) => con === REALM);
    // Sets the experience outright instead of adding to it.
    experience.change(player, Object.fromEntries(open.map((copy) => [kindOf(copy), reached])));
  },
});

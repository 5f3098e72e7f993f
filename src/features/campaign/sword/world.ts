/*
 * Plays the server's part of the tower. The lasting state is one record for each player in towers,
 * read by calling it and altered through towers.change; the chosen companions are kept apart in
 * company. A run starts with gather, which stores the team and charges the invitations, after
 * which the room checks entry, sets up foe and friends, and books the result. Requests and boxes
 * check their conditions again here, whatever the client has shown.
 */
import { type Person, personOf, whoCould } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { type MadeUpPlayer, madeUpPlayers } from '#server/core/madeUpPlayers';
import { isOfToday, usedToday } from '#server/core/mapRoom';
import { attributesOf, role } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { familyOf, familyOfFolk, isKin } from '../../family/state/sample/families.ts';
import { paysTwice } from '../hub/world.ts';
import { SwordRaidsInfo } from '../state/records/SwordRaidsInfo.ts';
import { floorAt, wipeCount } from './rules.ts';
import { FLOORS, floorsBy, madeFor } from './sample.ts';
import { FLOOR_BOX, SEATS, SWORD_MAP } from './scene.ts';

const { CampaignMsgProxy: Ask } = Outgoing;

const COUNT = 3;
/** People of the server who can be invited. */
const PEOPLE = 16;
/** Whom the player invites as relatives, and as others of the server: each kind has invitations of its own. */
const KIN = 1 as const;
const OTHERS = 2 as const;
const SPOILS = 314001601;

/**
 * A new record takes its defaults from SwordRaidsInfo, except for the daily challenges.
 */
const towers = mirror('sword', Incoming.CampaignMsgProxy.swordRaidsInfoUpdate, () => {
  const { level, stage, buy, family, server, mop, onekeyInfo } = new SwordRaidsInfo();
  return { level, stage, count: COUNT, buy, family, server, mop, onekeyInfo };
});

/**
 * Lends the record the derived values of the client's class, such as swordLeftBuyCount, so both
 * sides reckon alike. The result is a copy: changes have to go through towers.change.
 */
const infoOf = (player: Player) => Object.assign(new SwordRaidsInfo(), towers(player));

/** Whom the player takes along, by their ids. */
const company = new WeakMap<Player, readonly number[]>();

/**
 * Used both to offer guests and to check the chosen ones, so nobody outside this list can be
 * invited.
 */
const people = (player: Player) => whoCould(player, { count: PEOPLE });

/** As strong as he is, but at most as the player whom he accompanies: each floor is made for that. */
function companion({ id, name, sex, vip, madeUp, power }: Person, player: Player): MadeUpPlayer {
  // With 80% of the player's power, strength is 2 * 0.8 - 1 = 0.6; at half or less it stays at
  // 0.1. The lower bound of 1 keeps a player without power from causing a division by zero.
  const share = power / Math.max(1, attributesOf(player).cap ?? 0);
  return madeUp ?? { id, name, sex, vip, strength: Math.min(1, Math.max(0.1, 2 * share - 1)) };
}

/** What no record keeps: the best of the tower, and who would come along. */
function tellNews(player: Player): void {
  const [first] = madeUpPlayers(player.realm, 1);
  const cap = attributesOf(player).cap ?? 0;
  const { level } = towers(player);
  const highest = rivalFloor(1, player.day);
  // A tie leaves the rival in front. On day 10 the rival stands on floor 14, so the player is
  // named from floor 15 on.
  const best =
    level > highest
      ? { levelName: player.name, maxLevel: level }
      : { levelName: first.name, maxLevel: highest };
  player.send(Incoming.CampaignMsgProxy.swordRaidsInfoUpdate, {
    ...best,
    moodsName: first.name,
    guests: people(player).map((one) => ({
      uid: one.id,
      name: one.name,
      sex: one.sex,
      vip: one.vip,
      type: isKin(player, one.id) ? KIN : OTHERS,
      familyname: (one.role ? familyOf(one.role) : familyOfFolk(player.realm, one.id))?.name,
      cap: Math.ceil(cap * (0.5 + companion(one, player).strength / 2)),
    })),
  });
}

/** The floor that somebody else has reached by a day. */
const rivalFloor = (strength: number, day: number) => Math.ceil(Math.min(FLOORS, 4 + day) * strength);

/** Those who come along have been invited for it. */
function gather(player: Player, uids: readonly unknown[]): void {
  // The ids come from the client: they are made whole numbers, freed of duplicates and matched
  // against the known people before anything is counted.
  const known = new Set(people(player).map(({ id }) => id));
  const { familInviteCount, serverInviteCount, family, server } = infoOf(player);
  const asked = [...new Set(uids.map((uid) => whole(Number(uid))))].filter((uid) => known.has(uid));
  // Each kind is cut to its own remaining invitations first. Relatives then come first when the
  // two free seats are given out.
  const relatives = asked.filter((uid) => isKin(player, uid)).slice(0, familInviteCount);
  const others = asked.filter((uid) => !isKin(player, uid)).slice(0, serverInviteCount);
  const members = [...relatives, ...others].slice(0, SEATS - 1);
  // Set even when nobody is left, so that going alone clears the company of an earlier run.
  company.set(player, members);
  const invited = members.filter((uid) => isKin(player, uid)).length;
  // The invitations are used up here, before the fight, and are not given back after a defeat. One
  // relative and one other add 1 to each counter.
  if (members.length)
    towers.change(player, { family: family + invited, server: server + members.length - invited });
}

export default defineWorld({
  login: { counters: towers.tell },
  // Only what counts by the day starts over; level, stage and opened boxes stay.
  newDay: (player) => towers.change(player, { count: COUNT, buy: 0, family: 0, server: 0, mop: 0 }),

  requests: {
    // One request with two uses: with a list of ids it names the team, without one it asks for the
    // news.
    [Ask.getSwordRecordInfo]: (player, members) =>
      Array.isArray(members) ? gather(player, members.slice(0, SEATS)) : tellNews(player),

    [Ask.buySwordCount]: (player) => {
      // pay comes last because it takes the money as it answers; the checks before it must have
      // passed by then.
      const { count, maxCount, buy, swordLeftBuyCount, purchases } = infoOf(player);
      if (count >= maxCount) player.notice('sword31');
      else if (swordLeftBuyCount <= 0) player.notice('sword40');
      else if (!pay(player, purchases.cost)) player.notice('moneyType6');
      else towers.change(player, { count: count + 1, buy: buy + 1 });
    },

    [Ask.swordRaidsWipe]: (player) => {
      const { level, mop } = towers(player);
      if (!level || mop) {
        player.notice('campaign71');
        return;
      }
      // Marked before the gift, so a repeated request finds mop set and is refused.
      towers.change(player, { mop: 1 });
      // Level 9 brings 45 pieces, and times doubles them to 90 when paysTwice holds.
      give(
        player,
        { tid: SPOILS, count: wipeCount(level) },
        { show: true, times: paysTwice(player) ? 2 : 1 },
      );
    },
  },

  boxes: {
    [FLOOR_BOX]: (player, id) => {
      const { level, onekeyInfo } = towers(player);
      // An unknown id gives -1 + 1 = 0, which the next line turns away together with floors not
      // yet cleared and boxes already opened.
      const floor = TemplateManager.getSwordBossList().findIndex(({ tid }) => tid === id) + 1;
      if (!floor || floor > level || onekeyInfo[floor]) return;
      // The marks are copied into a new object, so those of the other floors survive the change.
      towers.change(player, { onekeyInfo: { ...onekeyInfo, [floor]: 1 } });
      give(player, amountsOf(TemplateManager.getPreviewByTypeId(FLOOR_BOX, id)), { show: true });
    },
    [SWORD_MAP]: (player, floor) => {
      const info = infoOf(player);
      // Great rewards can be taken only in their order, once each, and not before their floor is
      // cleared.
      if (floor !== info.getBigRewardNum() || info.stage >= floor || info.level < floor) return;
      towers.change(player, { stage: floor });
      give(player, amountsOf(TemplateManager.getPreviewByTypeId(SWORD_MAP, floor)), { show: true });
    },
  },

  rooms: {
    [SWORD_MAP]: {
      // A returned key refuses entry, undefined allows it. Past the last floor no boss is found,
      // so no map matches and entry is refused there too.
      refusal: (player, { mapId }) => {
        const { level, count } = towers(player);
        if (floorAt(level + 1)?.mapid !== mapId) return 'campaign68';
        return count > 0 ? undefined : 'sword19';
      },
      // Each companion makes the foe stronger by 0.4, so a full team of three meets 1.8 times the
      // strength. The floor is certain to exist because refusal has let the player in.
      foes: (player) => {
        const floor = towers(player).level + 1;
        const members = company.get(player)?.length ?? 0;
        return [foeOf(floorAt(floor)!, madeFor(floor), 1 + 0.4 * members)];
      },
      // An id that no longer leads to a person is dropped without a replacement.
      company: (player) =>
        (company.get(player) ?? []).flatMap((id) => {
          const one = personOf(player, id);
          return one ? companion(one, player) : [];
        }),
      reward: (player) => [{ tid: StaticData.TID_GOLD_ID, count: 1000 + 200 * towers(player).level }],
      won: (player, _map, run) => {
        const { level, count } = towers(player);
        // usedToday says how many challenges the run costs; level and count change together.
        towers.change(player, { level: level + 1, count: count - usedToday(player, run) });
        deed(player, Deed.BOSS);
      },
      lost: (player, _map, run) => {
        // The count starts afresh each day, so a lost run that is not of today takes nothing from
        // the new day's challenges.
        if (isOfToday(player, run)) towers.change(player, { count: towers(player).count - 1 });
      },
    },
  },

  ranks: {
    [RankType.sword_cross]: (player) => towers(player).level,
    // Counts the invited people of the server other than relatives, a number that starts over
    // every day.
    [RankType.sword_moods]: (player) => towers(player).server,
  },
  rivals: {
    [RankType.sword_cross]: rivalFloor,
    // On day 10 a rival of strength 0.5 gets 30 * 0.25 = 7.5, rounded up to 8.
    [RankType.sword_moods]: (strength, day) => Math.ceil(Math.min(60, 3 * day) * strength ** 2),
  },

  // Chapter 60 allows 10 floors and gives level 9, one short of that; at least four floors are
  // left at the top of the tower.
  grown: (player) => {
    // As far as players of this chapter come, with something left to do.
    const level = Math.min(FLOORS - 4, Math.max(0, floorsBy(role(player).chapter) - 1));
    // The box of the last cleared floor is left out, so one is waiting to be opened. At level 9
    // the opened ones are 1 to 8, and stage below becomes 5.
    const opened = Array.from({ length: Math.max(0, level - 1) }, (_, index) => [index + 1, 1]);
    towers.change(player, {
      level,
      stage: [0, 5, 10, 15, 20].findLast((floor) => floor < level) ?? 0,
      onekeyInfo: Object.fromEntries(opened),
    });
  },
});

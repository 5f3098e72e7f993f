/*
 * Binds families into the server world. What a client sends is passed through `text` or `whole`
 * and handed to the functions under `./sample`, which change the family or the player's own
 * record, `kin(player)`, and send back the news. The hooks for login, a new day, joining and
 * leaving keep that record, the tasks and the weekly count in step. Two clock timers give the
 * family its chatter and its applicants, and a short-lived waiting list gathers comings and goings
 * before relatives hear of them.
 */
import { Channel } from '#core/chat/channels';
import { answer, smallTalk } from '#core/chat/sample/talk';
import { TemplateManager } from '#core/data/TemplateManager';
import { onceFor } from '#core/onceFor';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { Measure } from '#core/tasks/deeds';
import { DAY_SECONDS } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { attributesOf, role } from '#server/core/records';
import { claimKept, measureTasks, offerTasks, tasksOf, tellTasks } from '#server/core/taskBook';
import { defineWorld } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { text, whole } from '#server/values';
import { familySkills, type Lessons } from './growth.ts';
import { Office, Op } from './protocol.ts';
import { altarTemplate, emblemTemplate, feltGrade, GIFTS, gradeTemplate, LONGEST_NOTICE } from './rules.ts';
import {
  admit,
  contribute,
  demandOf,
  type Family,
  familiesOf,
  familyOf,
  familyOfFolk,
  folkAround,
  hasPlace,
  isMember,
  kin,
  leaderOf,
  liveOn,
  membersOf,
  raiseAltar,
  raiseGrade,
  relativesOnline,
  relativesPlayed,
  release,
  tellAll,
  tellAltar,
  tellFamily,
  tellMembers,
  tellRequests,
  weekEndOf,
  weekOf,
} from './sample/families.ts';
import { decide, foundOwn, join, leave, letKnock, setTerms, tellList } from './sample/joining.ts';
import { appoint, buyEmblem, expel, post, raise, recruit, rename, useEmblem } from './sample/offices.ts';
import { endWeek, present, takeAllWeekly, takeWeekly, takeWelfare, tellRank } from './sample/rewards.ts';
import { TASK_GOODS, taskIds } from './sample/tasks.ts';
import { FAMILY_TALK } from './sample/words.ts';

export { isMember } from './sample/families.ts';

const { FamilyMsgProxy: Ask } = Outgoing;
const { FamilyMsgProxy: Tell } = Incoming;

/** The goods that stand for contribution. */
const CONTRIBUTION = 101_501_601;
/** Milliseconds until the next stranger asks to join, and until a relative says something. */
const KNOCKS = 90_000;
const TALKS = 150_000;
/** Milliseconds until relatives hear who has come or gone, and from one family to the next. */
const SOON = 5000;
const BREATH = 50;

/**
 * The skill book reads the player's state through this. `levels` is the stored object itself and
 * not a copy. The limit is `p3` of the template for the family's grade; without a family grade 0
 * is looked up, and a missing template gives a limit of 0.
 */
const lessonsOf = (player: Player): Lessons => ({
  levels: kin(player).skills,
  limit: Number(gradeTemplate(familyOf(player)?.grade ?? 0)?.p3 ?? 0),
  isJoin: isMember(player),
});

const skills = growthBook(familySkills, {
  state: lessonsOf,
  // Merges into the stored skills, so a skill that is not in `levels` keeps its level. The client
  // is sent the same `levels` that were merged.
  write: (player, levels) => {
    Object.assign(kin(player).skills, levels);
    player.send(Tell.familySkillInfo, levels);
  },
});

/**
 * What `message31033` can ask for, by its first number. The two arguments come from the client as
 * unknown values, so an entry converts those it uses before it passes them on.
 */
const operations: Record<number, (player: Player, a: unknown, b: unknown) => void> = {
  [Op.FOUND]: (player, name) => foundOwn(player, text(name, 50).trim()),
  // The gift is an index into `GIFTS`, hence the upper bound of its length less one.
  [Op.GIVE]: (player, gift) => present(player, whole(gift, 0, GIFTS.length - 1)),
  [Op.APPOINT]: (player, uid, office) => {
    // An office that is not among the values of `Office` leaves `known` undefined, and the request
    // then ends without any effect.
    const known = Object.values(Office).find((one) => one === whole(office));
    if (known !== undefined) appoint(player, whole(Number(uid), 1), known);
  },
  [Op.EXPEL]: (player, uid) => expel(player, whole(Number(uid), 1)),
  [Op.TERMS]: (player, power, auto) => setTerms(player, whole(power), whole(auto, 0, 1)),
  [Op.RAISE_FAMILY]: (player) => raise(player, raiseGrade),
  [Op.RAISE_ALTAR]: (player) => raise(player, raiseAltar),
};

/** What altar and emblem give each member. */
function attributes(player: Player): Record<string, number> {
  // The attributes of altar and emblem are added to this object in place, so it has to be one that
  // nobody else keeps.
  const sum = skills.attributes(player);
  const family = familyOf(player);
  if (!family) return sum;
  // A member feels the altar only as far as his own chapter allows: with an altar of 10 and a
  // `feltGrade` of 4 he gets the template of 4.
  const altar = altarTemplate(Math.min(family.altar, feltGrade(role(player).chapter)));
  for (const { attrid = 0 } of [altar ?? {}, emblemTemplate(family.badge) ?? {}]) {
    // `tid` and `p1` are taken out so that they are not added up as attributes. `p1` comes back in
    // the next line as `cap`: a `p1` of 120 adds 120 to it. A missing template ends as a `cap` of
    // 0.
    const { tid, p1, ...given } = TemplateManager.getAttriTempsById(attrid) ?? { tid: 0 };
    for (const [name, value] of Object.entries({ ...given, cap: Number(p1 ?? 0) }))
      if (typeof value === 'number') sum[name] = (sum[name] ?? 0) + value;
  }
  return sum;
}

// Life in a family

function beginTalks(game: GameServer): void {
  game.clock.everySeen(TALKS, () => {
    // Made anew each round. The first online member found speaks for his family, so one with five
    // members online still has one talk per round and not five.
    const talked = new Set<Family>();
    for (const player of game.players.online()) {
      const family = familyOf(player);
      if (!family || talked.has(family)) continue;
      talked.add(family);
      smallTalk(player.realm, Channel.FAMILY, FAMILY_TALK, folkAround(player), relativesOnline(player));
    }
  });
  // Runs for each player online, whatever his office; whether a stranger turns up is left to
  // `letKnock`.
  game.clock.every(KNOCKS, () => {
    for (const player of game.players.online()) letKnock(player);
  });
}

/** Families that hear in a moment who is there, and who has come or gone. */
const stirred = onceFor((_realm: Realm) => new Map<string, Set<Player>>());

/**
 * The others see who has come or gone. A list for each of a full family takes long: they have one for many, and when
 * hundreds lose their connections together, the families take turns.
 */
function tellPresence(player: Player): void {
  // The first to come or go puts a set into the waiting list and starts a timer. Whoever follows
  // before it runs out is only added to that set, so relatives get one list for them together. A
  // player without a family stops at the check.
  const { family } = kin.seen(player);
  const waiting = stirred(player.realm);
  const others = waiting.get(family);
  others?.add(player);
  if (!family || others) return;
  // The timer below holds this same set, so later movers count too. If A alone has moved, A gets
  // no list; if A and B have moved, both get one, since each has to hear of the other.
  const moved = new Set([player]);
  waiting.set(family, moved);
  // The family is already in the map, so `size` counts it: the first waits 5050 milliseconds, and
  // one that joins nine waiting families 5500.
  player.game.clock.after(SOON + BREATH * waiting.size, () => {
    // Taken off the list before anything is sent, so that the next move starts a new wait instead
    // of landing in a set that is done with.
    waiting.delete(family);
    // Nobody needs to hear of himself alone.
    for (const one of relativesOnline(player, family))
      if (moved.size > 1 || !moved.has(one)) tellMembers(one);
  });
}

/** Whoever leaves a family has no tasks there. Those of today come back with the next one as they were. */
function beginTasks(player: Player): void {
  // Offers only when there are no family tasks yet. Login and joining both come through here, and
  // neither may deal a second set.
  if (isMember(player) && !tasksOf(player, 'family').length) offerTasks(player, 'family', taskIds);
}

/** A family of the player's strength: the one whose weaker half he would join. */
function placeFor(player: Player): Family {
  const all = Object.values(familiesOf(player.realm)).filter(hasPlace);
  const own = attributesOf(player).cap;
  // The first family with room whose demand the player meets, or else the last one with room. If
  // no family has room the index is -1 and the result undefined, which `begin` checks for.
  return all.find((family) => demandOf(player, family) <= own) ?? all[all.length - 1];
}

/** Makes the player a member: an ordinary one, or the leader. */
function begin(player: Player, office: number): void {
  // Runs before the choice, so that the place is picked among the families as they stand
  // afterwards.
  liveOn(player);
  const family = placeFor(player);
  if (isMember(player) || !family) return;
  // The present leader steps down before the new one is admitted; otherwise the family would have
  // two.
  if (office === Office.LEADER) family.offices[leaderOf(family)] = Office.DEPUTY;
  admit(player, family, player.id, office);
}

export default defineWorld({
  hearers: { [Channel.FAMILY]: relativesPlayed },

  screenData: { family_list: tellList, family_member_list: tellMembers },

  requests: {
    ...skills.requests,
    [Ask.joinFamily]: (player, id) => join(player, text(id, 20)),
    [Ask.sendAgree]: (player, uid) => decide(player, whole(Number(uid), 1), true),
    [Ask.sendRefuse]: (player, uid) => decide(player, whole(Number(uid), 1), false),
    [Ask.sendExitFamily]: leave,
    [Ask.sendFamilyRecruit]: recruit,
    // Trimmed after the length is dealt with, so a notice of nothing but spaces reaches `post` as
    // an empty string.
    [Ask.sendNewNotice]: (player, notice) => post(player, text(notice, LONGEST_NOTICE).trim()),
    [Ask.sendRename]: (player, name) => rename(player, text(name, 50).trim()),
    [Ask.sendChangEmblem]: (player, id) => useEmblem(player, whole(id, 1)),
    [Ask.sendActiveEmblem]: (player, id) => buyEmblem(player, whole(id, 1)),
    [Ask.sendDayWelfar]: takeWelfare,
    [Ask.recevieFamilyWeekReward]: (player, index) => takeWeekly(player, whole(index, 1)),
    // The range keeps the lookup inside `operations`. A new operation beyond `RAISE_ALTAR` needs
    // an entry there and a wider range here.
    [Ask.message31033]: (player, op, a, b) => operations[whole(op, Op.FOUND, Op.RAISE_ALTAR)](player, a, b),
  },
  joins: {
    // Listens in on the ordinary chat message. Made-up relatives answer only when a member has
    // typed text into the family channel.
    [Outgoing.ChatMsgProxy.sendChatMsg]: (player, channel, _1, _2, typed) => {
      if (channel !== Channel.FAMILY || !isMember(player) || typeof typed !== 'string') return;
      answer(player, Channel.FAMILY, typed, folkAround(player), () => relativesPlayed(player));
    },
  },

  rankPages: {
    [RankType.family_total_rank]: (player) =>
      tellRank(player, RankType.family_total_rank, ({ total }) => total),
    [RankType.family_week_rank]: (player) => tellRank(player, RankType.family_week_rank, ({ week }) => week),
  },

  purses: {
    [CONTRIBUTION]: {
      // Contribution does not lie in the bag: this purse reads and changes `offer` in the player's
      // record, and `add` tells the client the new amount.
      held: (player) => kin(player).offer,
      add: (player, amount) => {
        kin(player).offer += amount;
        tellAltar(player);
      },
    },
  },

  attributes,

  login: {
    // Sets the membership right before anything is sent: `offices` is keyed by player id, so a
    // player who is missing there loses his family first, and the messages below already show him
    // without one.
    player: (player) => {
      // The family may be gone, or have sent the player away.
      if (!(player.id in (familyOf(player)?.offices ?? {}))) kin(player).family = '';
      liveOn(player);
      // Filled in only while it is unset. Left at 0, the next `newDay` would find a later week and
      // end one that the player never had.
      kin(player).weeks ||= weekOf(player);
      player.send(Tell.familySkillInfo, kin(player).skills);
      tellFamily(player);
      tellPresence(player);
    },
    counters: (player) => {
      tellAltar(player);
      tellRequests(player);
      beginTasks(player);
    },
  },
  familied: (player) => {
    // The tasks are offered first, so that there is something to measure.
    beginTasks(player);
    measureTasks(player);
  },
  claimed: {
    family: (player, { tid, p1 }) => {
      give(player, TASK_GOODS, { show: true });
      contribute(player, Number(p1));
      tellTasks(player, [tid]);
    },
  },

  newFace: (player) => {
    const family = familyOf(player);
    if (family) tellAll(player, family);
  },

  leave: (player) => {
    // Noted at once, while the relatives get their lists later from the timer in `tellPresence`.
    kin(player).seen = player.game.clock.second();
    tellPresence(player);
  },

  lapses: {
    familyTasks: { name: 'family_title', claim: (player) => claimKept(player, 'family') },
    altar: { name: 'family_altar', until: weekEndOf, claim: takeAllWeekly },
  },
  // Clears the daily counts, closes the week if a new one has begun, and then deals new tasks.
  // Family and altar are sent last, so the client sees the state after these changes.
  newDay: (player) => {
    const own = kin(player);
    Object.assign(own, { exits: 0, welfare: 0, gifts: [], recruits: 0 });
    liveOn(player);
    const week = weekOf(player);
    // `endWeek` runs while `own.weeks` still names the old week. With 12 stored and 13 now it runs
    // once and 13 is stored; on the following days both are equal and nothing ends.
    if (week > own.weeks) endWeek(player);
    own.weeks = week;
    // Unlike `beginTasks`, this does not ask whether tasks are there already, since those would be
    // yesterday's.
    if (isMember(player)) offerTasks(player, 'family', taskIds);
    tellFamily(player);
    tellAltar(player);
  },

  journeyCards: {
    family_data: (player) => {
      const family = familyOf(player);
      // The day of joining counts as the first: after half a day this gives 0 + 1 = 1, after a day
      // and a half 2.
      const days = Math.floor((player.game.clock.second() - kin(player).joined) / DAY_SECONDS) + 1;
      const members = membersOf(player).length;
      return family
        ? { fname: family.name, fgrade: family.grade, fmembers: members, fdays: days }
        : undefined;
    },
  },

  measures: { [Measure.FAMILY]: (player) => (isMember(player) ? 1 : 0) },

  setup: beginTalks,

  // Serves real players and made-up ones. Only the former carry a `realm`, which decides where the
  // family is looked up. Without a family no fields are added.
  seen: (who, realm) => {
    const family = 'realm' in who ? familyOf(who) : familyOfFolk(realm, who.id);
    return family ? { familyid: family.id, familyname: family.name } : {};
  },
  // Without a family the name is empty and the badge 0, so that both fields are there in either
  // case.
  shown: (player) => {
    const family = familyOf(player);
    return { player: { familyname: family?.name ?? '', useBadge: family?.badge ?? 0 } };
  },
  shownOfMadeUp: ({ id }, _level, { realm }) => {
    const family = familyOfFolk(realm, id);
    return { player: { familyname: family?.name ?? '', useBadge: family?.badge ?? 0 } };
  },

  // Prepares a player who starts further on. He joins before his skills grow, because their limit
  // comes from the family's grade. His contribution follows from the day: day 10 gives 400 + 200 =
  // 600.
  grown: (player) => {
    begin(player, Office.MEMBER);
    skills.grown(player);
    kin(player).offer = 400 + player.day * 20;
  },
  starts: {
    /** `family:1` makes the player a member, `family:8` a deputy and `family:10` the leader; `family:0` leaves him alone. */
    family: (player, office) => {
      const wanted = whole(Number(office), 0, Office.LEADER);
      const family = familyOf(player);
      // `begin` does nothing for a member, so the old family has to be left first, even for a mere
      // change of office.
      if (family) release(player, family, player.id);
      // Set back after the release, so that the player starts without an exit to his name.
      Object.assign(kin(player), { exits: 0, left: 0 });
      // 0 stops here without a family. A number from 1 up to just below `DEPUTY` makes an ordinary
      // member.
      if (wanted) begin(player, wanted >= Office.DEPUTY ? wanted : Office.MEMBER);
    },
  },
});

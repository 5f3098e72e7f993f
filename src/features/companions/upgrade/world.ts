/*
 * Keeps on the server what the companions of a player have learnt, by companion type, and turns it
 * into attributes. A request to improve something goes to one of the growth books, which reads the
 * state through stateOf and hands the new levels to its write; write stores them first and then
 * tells the client. Names for skins take a separate way, through rename. At login the stored
 * skills, grades and names are sent in full.
 */
import { addAttributes, partsOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { LONGEST_NAME } from '#core/player/followerNames';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { defineWorld, slice } from '#server/defineWorld';
import { Code, nameFault } from '#server/names';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { RENAMED } from '../core/requests.ts';
import { lineOf, namesOf, showFollower } from '../core/sample/lineBooks.ts';
import { companionFetters, companionSkills, LEARNERS, TYPES } from './growth.ts';
import { lessons, skillGoodsOf, specialOf } from './sample.ts';

const { ImmortalMsgProxy: Tell } = Incoming;

/** By companion type: the levels of the skills, and the grade of the fetter. */
const learnt = slice('companionLessons', () => ({
  skills: {} as Record<number, Record<string, number> | undefined>,
  fetters: {} as Record<number, number | undefined>,
}));

/**
 * Lays the lessons over the line's own record, so fereSkill and fetter from here win over fields
 * of the same name. A type with nothing stored yet reads as no skills and grade 0.
 */
const stateOf = (type: number) => (player: Player) => ({
  ...lineOf(player, type),
  fereSkill: learnt(player).skills[type] ?? {},
  fetter: learnt(player).fetters[type] ?? 0,
});

const skillBook = (type: number) =>
  growthBook(companionSkills[type], {
    state: stateOf(type),
    write(player, levels) {
      // The new levels go over the stored ones, so slots that are missing from levels keep what
      // they had.
      const known: Record<string, number> = { ...learnt(player).skills[type], ...levels };
      const special = specialOf(type);
      const others = partsOf(companionSkills[type]).filter((slot) => slot !== special);
      // The special skill is not asked for itself, or it could never open. With two other slots at
      // 3 and 0 it stays as it is; at 3 and 1 it is set to 1.
      if (others.every((slot) => known[slot])) known[special] = 1;
      learnt(player).skills[type] = known;
      player.send(Tell.immSkillData, { [type]: known });
    },
  });
const fetterBook = (type: number) =>
  growthBook(companionFetters[type], {
    state: stateOf(type),
    write(player, { [SHARED]: grade }) {
      learnt(player).fetters[type] = grade;
      player.send(Tell.immFetterUpdate, { [type]: grade });
    },
  });
/**
 * Requests, attributes and growth below run through this same list, so a type added to LEARNERS or
 * TYPES takes part in the three.
 */
const books = [...LEARNERS.map(skillBook), ...TYPES.map(fetterBook)];

/** Gives a skin a name of the player's own, under which everybody sees it. */
function rename(player: Player, op: unknown, subType: unknown, told: unknown): void {
  // An op that RENAMED does not know gives no type, and the request is then refused through isOwn.
  const type = RENAMED[whole(op)];
  // Children are no companions, and hear of it themselves.
  if (type === MasterType.CHILD) return;
  const skin = whole(subType);
  const name = text(told);
  const fault = nameFault(name, LONGEST_NAME);
  // The type is checked before lineOf is called with it. A skin that has no grade compares as
  // undefined > 0, which is false.
  const isOwn = !!type && TYPES.some((one) => one === type) && lineOf(player, type).sgradeDict[skin] > 0;
  if (fault || !isOwn) {
    player.notice(fault === Code.FORBIDDEN_WORD ? 'rename103' : 'rename108');
    // When the name is fine and only the skin is not owned, there is no fault to report and
    // NOT_NOW is sent.
    player.send(Tell.immRenameUpdate, { code: fault ?? Code.NOT_NOW });
    return;
  }
  // Type 3 and skin 12 make the key "3_12", so equal skin numbers of two types do not clash.
  const key = `${type}_${skin}`;
  namesOf(player)[key] = name;
  player.send(Tell.immRenameUpdate, { names: { [key]: name }, code: Code.DONE });
  // Others see the skin in use, so a new name for another skin needs no new showing.
  if (lineOf(player, type).use === skin) showFollower(player, type);
}

export default defineWorld({
  requests: { ...joinRequests(...books), [Outgoing.ImmortalMsgProxy.sendImmRename]: rename },
  login: {
    player(player) {
      const { skills, fetters } = learnt(player);
      player.send(Tell.immSkillData, skills);
      player.send(Tell.immFetterUpdate, fetters);
      player.send(Tell.immRenameUpdate, { names: namesOf(player) });
    },
  },
  attributes(player) {
    const sum: Record<string, number> = { cap: 0 };
    for (const book of books) addAttributes(sum, book.attributes(player));
    return sum;
  },
  grown(player) {
    for (const book of books) book.grown(player);
  },
  drops: lessons.map(({ type, from }) => ({
    goods: [skillGoodsOf(type)],
    from,
    road: 1.5,
    boss: 60,
    count: 2,
  })),
});

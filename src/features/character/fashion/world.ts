/*
 * Runs the server's part of fashions and suits: their requests, their attributes, the boxes for
 * complete suits and the drops of their materials. Suit grades lie in suitInfo of the gear groups,
 * and beside each grade the suit book stores a rate worked out from it. The fashion book reads
 * that rate back as a factor, so what a fashion gives depends on its suit, and a change of the
 * suit has to be stored before the fashion is told again. The boxes taken are kept apart, in a
 * mirror of their own.
 */
import { addAttributes, partsOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { lessonTask } from '#core/tasks/sample/lessons';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { lookBook } from '#server/core/lookBook';
import { gearGroups, fashions as record, role } from '#server/core/records';
import { rewardBook } from '#server/core/rewardBook';
import { risingDrops } from '#server/core/roadDrops';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { fashions } from './fashions.ts';
import { silkOf, silkRoad } from './sample/fashions.ts';
import { rateAt, THREAD } from './sample/suits.ts';
import { boxOf, collectionSteps, factorOf, fashionOf, suits } from './suits.ts';

const { PlayerMsgProxy: Ask } = Outgoing;

type Grades = Record<string, number>;

const suitGrades = (player: Player): Grades => gearGroups(player).suitInfo;

const book = lookBook(fashions, {
  record,
  seen: 'b',
  power: 'cap',
  factor: (player, fashion) => factorOf(fashion, suitGrades(player)),
});

const suitBook = growthBook(suits, {
  state: suitGrades,
  write(player, grades) {
    // Grade 3 becomes 1000 + 20 * 3 = 1060, which factorOf reads as 1.06. Grade 0 becomes 0, which
    // factorOf passes over, so the factor stays 1.
    const rates = Object.entries(grades).map(([suit, grade]) => [`scapr_${suit}`, rateAt(grade)]);
    const changed = { ...grades, ...Object.fromEntries(rates) };
    // The stored record is spread first, so the changed suits win and all others keep their grades
    // and rates.
    gearGroups.change(player, { suitInfo: { ...suitGrades(player), ...changed } });
    // This has to follow the change, because the factor of the book reads the stored suit grades.
    // It walks through grades and not changed, whose scapr_ keys are no suit numbers.
    for (const suit of Object.keys(grades)) book.retell(player, fashionOf(Number(suit)));
  },
});

/** The boxes that the player has taken for complete suits. */
const boxes = mirror('suitBoxes', Incoming.PlayerMsgProxy.suitCollectUpdate, (): Grades => ({}));

const rewards = rewardBook<number>({
  // The steps count from 0 and the boxes from 1, hence the shift. After COMBIN_DAY nothing can be
  // claimed.
  claimable: (player) =>
    player.day <= StaticData.COMBIN_DAY
      ? collectionSteps(suitGrades(player), boxes(player)).claimable.map((index) => index + 1)
      : [],
  goods: (_player, box) => String(templates.previewtemp?.[boxOf(box)] ?? ''),
  // Boxes 2 and 3 become { 2: 1, 3: 1 }, the form in which collectionSteps looks for a 1 under the
  // box number.
  claimed: (player, taken) => boxes.change(player, Object.fromEntries(taken.map((box) => [box, 1]))),
  refusal: 'combination05',
});

/** The last second of the days in which complete suits are rewarded. */
const collectionEnd = (player: Player) => dayStart(player.opened) + StaticData.COMBIN_DAY * DAY_SECONDS - 1;

/**
 * The road needs at least one entry, or taking it apart fails as soon as the module loads.
 */
const [{ part: first, from: opens }] = silkRoad;

export default defineWorld({
  lapses: { suitBoxes: { name: 'fashion_suits', until: collectionEnd, claim: rewards.settle } },
  requests: {
    ...book.requests,
    ...suitBook.requests,
    [Ask.sendSuitReward]: (player, box) => rewards.claim(player, (one) => one === box),
  },
  login: { counters: (player) => boxes.tell(player) },
  attributes: (player) => {
    const sum = book.attributes(player);
    addAttributes(sum, suitBook.attributes(player));
    return sum;
  },
  grown: (player) => {
    // The comparison is strict: a fashion whose silk starts in chapter 5 counts as found from
    // chapter 6 on.
    const found = silkRoad.filter(({ from }) => from < role(player).chapter);
    book.grown(
      player,
      found.map(({ part }) => part),
    );
  },
  measures: {
    [Measure.FASHIONS]: (player) => partsOf(fashions.raise).filter((part) => record(player)[part]).length,
  },
  claimed: {
    // Whoever is to make a fashion next has enough silk for the first.
    turnup: (player, { tid }) => {
      if (tid === lessonTask.fashion - 1) give(player, { tid: silkOf(first), count: 3 });
    },
  },
  drops: [
    // Enough for the first one.
    { goods: [silkOf(first)], from: opens, to: opens, boss: 100, count: 3 },
    ...risingDrops(
      silkRoad.map(({ part, from }) => ({ tid: silkOf(part), from })),
      { road: 1, boss: 40, count: 2 },
    ),
    { goods: [StaticData.TID_FASHION_ID], from: opens + 1, road: 1, boss: 40 },
    { goods: [StaticData.AVATAR_PCTPILL], from: opens + 3, boss: 15 },
    { goods: [THREAD], from: 10, boss: 30 },
  ],
});

/*
 * Plays the server's side of the armour: it keeps each player's record, raises pieces and suits,
 * sells the gifts and adds up the attributes. The rules come from the same `growth.ts` and
 * `rules.ts` that the client uses, so costs and gates agree on both sides. Whatever changes in the
 * record is also sent in one kind of message, of which each sender fills just the fields it
 * changed.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { times } from '#core/growth/gives';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { growthBook, raisedPart } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text } from '#server/values';
import { flashUpgradeAttr } from '../../gods/core/curves.ts';
import { forms } from '../../gods/core/growth/forms.ts';
import { HarmonyGoods } from '../state/goods.ts';
import { isHarmonyReady } from '../state/sample/isHarmonyReady.ts';
import {
  type ArmourRecord,
  armourGives,
  armourGrades,
  armourSteps,
  gradeSuit,
  SUIT,
  stepSuit,
} from './growth.ts';
import { armourGifts, isBought, levelFor, priceOf } from './rules.ts';

const { HarmonyMsgProxy: Tell } = Incoming;

/**
 * The first four fields make up an `ArmourRecord`; the gifts stand beside them. A piece without an
 * entry counts as 0.
 */
const armour = slice('harmonyArmour', () => ({
  stepInfo: {},
  gradeInfo: {},
  stepSuitInfo: {},
  gradeSuitInfo: {},
  gifts: {} as Record<string, number>,
}));

/**
 * Names in the message on the left, names in the record on the right. The login message spells out
 * the same pairs and has to follow a change here.
 */
const FIELDS = {
  steps: 'stepInfo',
  grades: 'gradeInfo',
  stepSuit: 'stepSuitInfo',
  gradeSuit: 'gradeSuitInfo',
} as const;

const book = (growth: Growth<ArmourRecord>, field: keyof typeof FIELDS) =>
  growthBook(growth, {
    state: armour,
    write(player, values) {
      // Merges, so pieces that are not in `values` keep their level.
      Object.assign(armour(player)[FIELDS[field]], values);
      player.send(Tell.harmonyArmorStepInfo, { [field]: values });
    },
  });

const books = [
  book(armourSteps, 'steps'),
  book(armourGrades, 'grades'),
  book(stepSuit, 'stepSuit'),
  book(gradeSuit, 'gradeSuit'),
];

/** The armour with its suits, and what the step suit makes of the player's forms. */
function attributes(player: Player): Record<string, number> {
  const given = armourGives(armour(player));
  // `cap` gathers the fighting power, `p1`, of the armour and later of the forms.
  const sum: Record<string, number> = { cap: given.p1 ?? 0 };
  addAttributes(sum, given);
  const level = stepSuit.grade(armour(player), SUIT);
  const { p1, p2 } = TemplateManager.upgradeTempCate?.getTempByParams(stepSuit.master, SUIT, 1) ?? {};
  // Without a suit level the list is empty and the forms add nothing.
  for (const form of level ? partsOf(forms) : []) {
    const { grade = 0 } = raisedPart(player, MasterType.FLASH_COMPANION, form) ?? {};
    // Just the extra share is added here, taken from what the form gives at its present grade.
    const more = times(attributesAt(forms, form, grade), flashUpgradeAttr(1, level, Number(p1), Number(p2)));
    sum.cap += more.p1 ?? 0;
    addAttributes(sum, more);
  }
  return sum;
}

function sell(player: Player, key: string): void {
  const record = armour(player);
  const gift = armourGifts().find(({ index }) => index === key);
  // All checks come before the payment, so a refusal costs nothing. The record is passed on
  // because `levelFor` would otherwise read the client's `App.harmony`. At step suit level 2, gift
  // 3 is refused, as its target is 3.
  if (!gift || isBought(record.gifts, gift) || levelFor(gift, record) < gift.target) player.notice('armor8');
  else if (pay(player, { tid: StaticData.TID_JADE_ID, count: priceOf(gift).price })) {
    // The key needs the prefix that `isBought` looks for.
    record.gifts[`gift_${key}`] = 1;
    give(player, gift.rewardStr, { show: true });
    player.send(Tell.harmonyArmorStepInfo, { gifts: { [`gift_${key}`]: 1 } });
  } else player.notice('moneyType6');
}

export default defineWorld({
  requests: {
    ...joinRequests(...books),
    [Outgoing.HarmonyMsgProxy.getArmorGift]: (player, key) => sell(player, text(key)),
  },
  login: {
    player(player) {
      const { gifts, ...record } = armour(player);
      player.send(Tell.harmonyArmorStepInfo, {
        steps: record.stepInfo,
        grades: record.gradeInfo,
        gifts,
        stepSuit: record.stepSuitInfo,
        gradeSuit: record.gradeSuitInfo,
      });
    },
  },
  attributes,
  grown(player) {
    if (!isHarmonyReady(player)) return;
    for (const one of books) one.grown(player);
    // From the start, 30 chimes carry one piece to step 5 (2 + 4 + 6 + 8 + 10), and 90 sand give
    // nine grades to each of ten pieces.
    give(player, [
      { tid: HarmonyGoods.CHIME, count: 30 },
      { tid: HarmonyGoods.SAND, count: 90 },
    ]);
  },
  drops: [
    { goods: [HarmonyGoods.SAND], from: 200, road: 2, boss: 50, count: 4 },
    { goods: [HarmonyGoods.CHIME], from: 200, boss: 25 },
  ],
});

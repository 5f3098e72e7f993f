import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { looks, tellAttributes } from '#server/core/records';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { messageOf } from '../formMessage.ts';
import { bodyOf, type FormRecord, formTemplate, freshForms, godOfForm } from '../forms.ts';
import { awakened, awakenings, talents, training, trainingAll, trainingSkills } from '../growth/awakening.ts';
import { FormOp, forms, mainSkill, mastery, passives } from '../growth/forms.ts';
import { memories, memoryOf, memoryPoints, memorySkills } from '../growth/memories.ts';
import { gods } from './godBooks.ts';

const { FlashMsgProxy: Tell, PlayerMsgProxy: Own } = Incoming;
const { FlashMsgProxy: Ask } = Outgoing;

type Numbers = Record<string, number>;

/** Milliseconds that a form lasts, and that it takes from its beginning until the next one. */
const [LASTS, COOLS] = [15_000, 60_000];
const HELPERS = 6;
/** What the helpers of a form add to their own strength, in percent. */
const HELP = 5;
/** What a form has of its element. */
const ELEMENTS = [
  ...(['poisondam', 'thunderdam', 'iceconedam', 'metedam'] as const),
  ...(['deifigenki', 'deifikonhone', 'deifikiketsu'] as const),
];
/** Memories that a boss leaves in whoever has one. */
const POINTS = 1;

/** How far the forms of a player are, the server's time at which the last one was taken, and its body. */
export const ownForms = slice('forms', () => ({ ...freshForms(), taken: 0, isTaken: 0, body: '' }));

function change(player: Player, changes: Partial<FormRecord>): void {
  const record = ownForms(player);
  for (const [name, value] of Object.entries(changes)) {
    const table = record[name as keyof FormRecord];
    Object.assign(record, { [name]: typeof table === 'object' ? { ...table, ...(value as object) } : value });
  }
  player.send(Tell.flashUp, messageOf(changes));
}

type Table = Exclude<
  { [Name in keyof FormRecord]: FormRecord[Name] extends Numbers ? Name : never }[keyof FormRecord],
  undefined
>;

const bookOf = (growth: Growth<FormRecord>, table: Table, then?: (player: Player, grades: Numbers) => void) =>
  growthBook(growth, {
    state: ownForms,
    write(player, grades) {
      change(player, { [table]: grades });
      then?.(player, grades);
    },
  });

export const formBooks = {
  forms: bookOf(forms, 'upInfo', (player, levels) => {
    // The first one is in use at once.
    if (!ownForms(player).use) change(player, { use: Number(Object.keys(levels)[0]) });
    tellHelp(player);
  }),
  mastery: bookOf(mastery, 'masInfo'),
  passives: bookOf(passives, 'msInfo'),
  mainSkill: bookOf(mainSkill, 'mainSkillInfo'),
  awakenings: bookOf(awakenings, 'godItemInfo'),
  awakened: bookOf(awakened, 'godInfo'),
  talents: bookOf(talents, 'talSkillInfo'),
  trainingSkills: bookOf(trainingSkills, 'traSkillInfo'),
  memories: bookOf(memories, 'abhijnanaInfo'),
  memorySkills: bookOf(memorySkills, 'abhijnanaSkillInfo', (player, grades) => {
    const spent = Object.keys(grades).reduce(
      (sum, memory) => sum + memoryPoints(Number(memory), grades[memory] - 1),
      0,
    );
    change(player, { abhijnanaNum: ownForms(player).abhijnanaNum - spent });
  }),
  training: growthBook(training, {
    state: ownForms,
    ways: [trainingAll],
    write(player, grades, points) {
      const kinds = Object.keys(grades).map((kind) => [
        kind,
        { lv: grades[Number(kind)], exp: points[Number(kind)] },
      ]);
      change(player, { traInfo: Object.fromEntries(kinds) });
    },
  }),
};
const books: readonly GrowthBook<FormRecord>[] = Object.values(formBooks);

const powerOf = (player: Player, form: number): number =>
  attributesAt(forms, form, ownForms(player).upInfo[form] ?? 0)?.p1 ?? 0;

const helpersOf = (player: Player): number[] =>
  Object.values(ownForms(player).helpInfo).flatMap((list) => [...(list ?? [])]);

/** What the forms give, with all that belongs to them; `cap` is the fighting power. */
export function formAttributes(player: Player): Numbers {
  const sum: Numbers = { cap: 0, isbs: ownForms(player).isTaken };
  for (const book of books) addAttributes(sum, book.attributes(player));
  // Whoever helps gives a little of his own once more.
  for (const helper of helpersOf(player)) {
    const given = attributesAt(forms, helper, ownForms(player).upInfo[helper] ?? 0);
    const share = (value: number) => Math.round((value * HELP) / 100);
    sum.cap += share(given?.p1 ?? 0);
    const values = Object.entries(given ?? {}).map(([name, value]) => [name, share(Number(value))]);
    addAttributes(sum, Object.fromEntries(values));
  }
  // Of the elements, only that of the form in use strikes.
  const { use, upInfo } = ownForms(player);
  const inUse = attributesAt(forms, use, upInfo[use] ?? 0);
  for (const name of ELEMENTS) sum[name] = Number(inUse?.[name]) || 0;
  return sum;
}

/** Tells how strong those who help are together. */
function tellHelp(player: Player): void {
  const _helpCap = helpersOf(player).reduce((sum, helper) => sum + powerOf(player, helper), 0);
  player.send(Tell.flashUp, { _helpCap });
}

export function tellForms(player: Player): void {
  const { taken, isTaken, body, ...record } = ownForms(player);
  player.send(Tell.flashUp, {
    ...messageOf(record),
    ot: LASTS,
    cd: COOLS,
    cdtime: taken ? taken + COOLS : 0,
  });
  tellHelp(player);
}

// The form in a fight

/** The player takes the form in use. Others see its body, or that of its memory. */
function take(player: Player): void {
  const record = ownForms(player);
  const now = player.game.clock.now();
  if (!record.use || now < record.taken + COOLS) return;
  // The player's clock is a little behind. Asked for too early, the next form would be refused.
  player.send(Tell.flashUp, { cdtime: now + COOLS });
  const memory = memoryOf(record, record.use);
  const template = memory
    ? formTemplate(MasterType.ABHIJNANA_FORM, memory)
    : formTemplate(MasterType.FLASH_COMPANION, record.use, record.upInfo[record.use]);
  const body = bodyOf(template ?? {});
  Object.assign(record, { taken: now, isTaken: 1, body });
  player.send(Own.playerAttrUpdate, { isbs: 1 });
  looks.change(player, { bs: body });
  player.game.clock.after(LASTS, () => {
    if (ownForms(player).taken === now) endForm(player);
  });
}

/** The player has his own body again. */
export function endForm(player: Player): void {
  const record = ownForms(player);
  if (!record.isTaken) return;
  record.isTaken = 0;
  // The dark form may have followed at once.
  const { bs } = looks(player);
  if (bs && bs !== record.body) return;
  player.send(Own.playerAttrUpdate, { bs: 0, isbs: 0 });
  looks.change(player, { bs: '' });
}

/** Who helps a form: others that the player has, each once. */
function help(player: Player, form: number, helpers: unknown): void {
  const { upInfo } = ownForms(player);
  const chosen = Array.isArray(helpers) ? helpers.map((one) => whole(one)) : [];
  const known = [...new Set(chosen)].filter((other) => other !== form && upInfo[other] > 0);
  if (!upInfo[form]) return;
  change(player, { helpInfo: { [form]: known.slice(0, HELPERS) } });
  tellHelp(player);
  tellAttributes(player);
}

export const formRequests = joinRequests(...books, {
  requests: {
    [Ask.useFlash]: (player: Player, _op: unknown, taken: unknown) =>
      taken ? take(player) : endForm(player),
    [Ask.message31026]: (player: Player, op: unknown, form: unknown, helpers: unknown) => {
      const subType = whole(form);
      if (op === FormOp.USE && ownForms(player).upInfo[subType]) {
        change(player, { use: subType });
        tellAttributes(player);
      } else if (op === FormOp.HELPERS) help(player, subType, helpers);
    },
  },
});

/** Whoever has a memory finds more of them with every boss. */
export function remember(player: Player, bosses: number): void {
  const { abhijnanaInfo, abhijnanaNum } = ownForms(player);
  if (Object.values(abhijnanaInfo).some((grade) => grade > 0))
    change(player, { abhijnanaNum: abhijnanaNum + POINTS * bosses });
}

/** Forms of the gods that a player of a chapter has, and what else such players have raised. */
export function growForms(player: Player): void {
  const { gwStepDic } = gods(player);
  const owned = partsOf(forms).filter((form) => gwStepDic[godOfForm(form)] > 0);
  if (!owned.length) return;
  for (const form of owned) ownForms(player).upInfo[form] ||= 1;
  ownForms(player).use ||= owned[0];
  formBooks.forms.grown(player, owned);
  for (const name of [
    'mastery',
    'passives',
    'mainSkill',
    'training',
    'awakenings',
    'awakened',
    'trainingSkills',
  ] as const)
    formBooks[name].grown(player);
}

import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes, templateOf } from '#core/growth/attributes';
import type { GreatLook } from '#core/growth/Look';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { looks } from '#server/core/records';
import { slice } from '#server/defineWorld';
import { remembered } from '#server/Keeper';
import type { Player } from '#server/Player';
import { greatLine } from '../../core/sample/greatLine.ts';
import { formOf } from '../form.ts';
import {
  type DarkState,
  darkCloths,
  darkParts,
  darkSkills,
  darkSuits,
  darkWeapons,
  darkWings,
  freshDark,
} from '../growth.ts';

const { PlayerMsgProxy: Tell } = Incoming;

type Numbers = Record<string, number>;

const dark = slice('darkSeries', freshDark);
/**
 * The skill by which the player has taken the dark form; its end, and the end of its cooldown, in milliseconds. There
 * is none after a form that a map has lent.
 */
const form = slice('darkForm', () => ({ skill: 0, end: 0, ready: 0, isLent: false }));

/** A table as a message has it: `g_<part>`. */
const named = (sign: string, table: Numbers): Numbers =>
  Object.fromEntries(Object.entries(table).map(([one, value]) => [`${sign}_${one}`, value]));

const MESSAGES = {
  parts: Tell.darkEquipReturn,
  suits: Tell.darkSuitReturn,
  skills: Tell.darkSkillReturn,
} as const;

const bookOf = (growth: typeof darkParts, table: keyof typeof MESSAGES) =>
  growthBook<DarkState>(growth, {
    state: dark,
    write(player, levels) {
      Object.assign(dark(player)[table], levels);
      player.send(MESSAGES[table], named('g', levels));
    },
  });

export const partBook = bookOf(darkParts, 'parts');
export const suitBook = bookOf(darkSuits, 'suits');
export const skillBook = bookOf(darkSkills, 'skills');
export const darkLines = [darkCloths as GreatLook, darkWeapons, darkWings].map((look) => greatLine({ look }));

/** For roles that start further on: whoever has a cloth has all of its parts. */
export function grownParts(player: Player, parts: readonly number[]): void {
  for (const part of parts) dark(player).parts[part] ||= 1;
  partBook.grown(player, parts);
}

/** Puts a suit into a place, and out of the one where it stood. */
export function place(player: Player, suit: number, seat: number): void {
  const { suits, places } = dark(player);
  const count = String(TemplateManager.getConfigValue(ConfigConst.UMBRA_SUIT_ARRAY)).split(',').length;
  if (isDark(player)) player.notice('flash55');
  else if (!suits[suit] || seat > count) player.notice('darkSeries_6');
  else {
    const former = Object.keys(places).filter((one) => places[one] === suit);
    const changed = { ...Object.fromEntries(former.map((one) => [one, 0])), [seat]: suit };
    Object.assign(places, changed);
    player.send(Tell.darkSuitReturn, named('p', changed));
  }
}

// The dark form

const isDark = (player: Player): boolean => !player.game.clock.hasCome(form(player).end / 1000);

function tellForm(player: Player): void {
  const { skill, end, ready } = form(player);
  const bsTatus = isDark(player);
  player.send(Tell.playerAttrUpdate, { isbs: Number(bsTatus) });
  player.send(Tell.darkSuitReturn, { bsTatus, bsSkill: skill, endTime: end, cdTime: ready });
}

/** Takes the dark form by a skill of a suit that fights, or goes on with another one; 0 ends it. */
export function takeForm(player: Player, skill: number): void {
  const suits = Object.values(dark(player).places);
  const isKnown = suits.some((suit) => Number(templateOf(darkSuits, suit)?.p1) === skill);
  if (!skill) endForm(player);
  else if (!isKnown) player.notice('skill006');
  else if (isDark(player)) form(player).skill = skill;
  else if (form(player).ready > player.game.clock.now()) player.notice('godwill29');
  else beginForm(player, skill);
}

/** On the way to a map where all fight in the dark form: it can be taken at once, and again after the map. */
export function lendForm(player: Player): void {
  Object.assign(form(player), { ready: 0, isLent: true });
}

function beginForm(player: Player, skill: number): void {
  const { clock } = player.game;
  const { upgradeTempCate: templates } = TemplateManager;
  const { p3, p4 } = templates?.getTempByParams(MasterType.FEATURE_BATTLE_SKILL, skill, 1) ?? {};
  const [lasts, cooldown] = [1000 * Number(p3), 1000 * Number(p4)];
  const end = clock.now() + lasts;
  Object.assign(form(player), { skill, end, ready: clock.now() + cooldown });
  looks.change(player, { bs: formOf(player.sex) });
  tellForm(player);
  clock.after(lasts, () => {
    if (form(player).end === end) endForm(player);
  });
}

/** Leaves the dark form, and no other that the player has taken since. */
export function endForm(player: Player): void {
  const own = form(player);
  if (!own.end) return;
  own.end = 0;
  if (own.isLent) Object.assign(own, { ready: 0, isLent: false });
  if (looks(player).bs === formOf(player.sex)) looks.change(player, { bs: '' });
  tellForm(player);
}

/** Whoever comes back does so in the own body. */
export function tellDark(player: Player): void {
  const { parts, suits, skills, places } = dark(player);
  player.send(Tell.darkEquipReturn, named('g', parts));
  player.send(Tell.darkSkillReturn, named('g', skills));
  endForm(player);
  player.send(Tell.darkSuitReturn, {
    ...named('g', suits),
    ...named('p', places),
    cdTime: form(player).ready,
  });
}

const givenByAll = remembered((player: Player) => {
  const sum: Numbers = { cap: 0 };
  for (const book of [partBook, suitBook, skillBook, ...darkLines])
    addAttributes(sum, book.attributes(player));
  return sum;
});

/** Only the form is a matter of time, so all the rest need not be reckoned anew. */
export const attributes = (player: Player): Numbers => ({
  ...givenByAll(player),
  isbs: Number(isDark(player)),
});

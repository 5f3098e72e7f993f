import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { realmName } from '#core/gates/realmName';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { FunnyVo } from '../FunnyVo.ts';

type Value = number | string | undefined;

/** The powers of a line of companions. */
interface Powers {
  cap?: number;
  soldier_cap?: number;
  nine_cap?: number;
  demon_cap?: number;
  wing_cap?: number;
  magic_wing_cap?: number;
}

const companions = neighbour('imm', {
  getImmInfoByType: (_line: number): Powers | undefined => undefined,
  getSkinGrade: (_skin: number): number => 0,
  fashionCaps: 0,
  artifactCaps: 0,
  wingsCaps: 0,
});
const goods = neighbour('goods', { getUpgradeGrade: (_id: number): number => 0 });
const talisman = neighbour('talisman', { combattalismenvo: { cap: 0 } });
const godWill = neighbour('godwill', { godCap: 0 });

const PET = 47;
const PARTNER = 43;
const SWORDS = 124;
const FIRE = 91;
const ARTIFACTS = 41;
const WINGS = 45;
const SPIRIT_EQUIPMENT = 157;

/** Powers are compared in units of ten thousand. */
const UNIT = 10_000;
/** Beyond it a number names a growth system; the others are suits. */
const MOST_SUITS = 1000;

const powerOf = (line: number, field: keyof Powers = 'cap') =>
  companions.getImmInfoByType(line)?.[field] ?? 0;

const CAPS: Record<number, (() => number) | undefined> = {
  1: () => powerOf(PET),
  2: () => powerOf(PARTNER),
  3: () => powerOf(SWORDS),
  4: () => powerOf(FIRE),
  5: () => powerOf(ARTIFACTS, 'soldier_cap'),
  6: () => companions.fashionCaps,
  7: () => powerOf(WINGS, 'wing_cap'),
  8: () => App.player.suitInfo.cap ?? 0,
  9: () => powerOf(ARTIFACTS, 'nine_cap'),
  10: () => App.player.tenMountCap,
  11: () => powerOf(ARTIFACTS, 'demon_cap'),
  12: () => powerOf(WINGS, 'magic_wing_cap'),
  13: () => App.player.mount_cap,
  14: () => powerOf(SPIRIT_EQUIPMENT),
  15: () => talisman.combattalismenvo.cap,
  16: () => godWill.godCap,
};

/** The power of a growth system, in units of ten thousand. */
export function getUpgradeCapByType(kind: number): number {
  return Math.floor((CAPS[kind]?.() ?? 0) / UNIT);
}

function gradeOf(system: number): number {
  return system > MOST_SUITS ? goods.getUpgradeGrade(system) : (App.player.suitInfo[system] ?? 0);
}

interface Condition {
  holds: (value: number, system: number, part: number, record?: FunnyVo) => boolean;
  /** The key of what the player reads while it doesn't. */
  tip?: TextKey;
  /** The value in words, where it is no number for players. */
  told?: (value: number) => string;
}

const CONDITIONS: Record<number, Condition | undefined> = {
  1: { holds: (value) => standing.vip() >= value, tip: 'public087' },
  2: { holds: (value) => standing.rebirth() >= value, tip: 'imm104' },
  3: { holds: (value) => standing.realm() >= value, tip: 'flash46', told: realmName },
  4: { holds: (value) => DateUtil.getDayNumber2() >= value, tip: 'public082' },
  5: { holds: (value) => standing.godScript() >= value, tip: 'godscript_25' },
  6: { holds: (value) => App.playerVo.allRmb >= value },
  7: { holds: (value, _system, part) => part === 0 || gradeOf(part) >= value },
  8: { holds: (value) => standing.level() >= value },
  9: { holds: (value) => standing.chapter() >= value },
  10: { holds: (_value, _system, _part, record) => !!record?.actData.p3 },
  11: { holds: (value, system) => value <= getUpgradeCapByType(system) },
};

const whole = (value: Value) => Number.parseInt(String(value ?? 0), 10) || 0;

/** Whether one of the conditions holds that open an activity. With `tell` the player reads why not. */
export function checkOpenCondit(
  kind: Value,
  value: Value,
  system?: Value,
  part?: Value,
  record?: FunnyVo,
  tell = false,
): boolean {
  const condition = CONDITIONS[whole(kind)];
  if (!condition || condition.holds(whole(value), whole(system), whole(part), record)) return true;
  if (tell && condition.tip)
    msgTip(Language.getString(condition.tip, condition.told?.(whole(value)) ?? whole(value)));
  return false;
}

/** Raw powers, by the numbers that triggered boxes have for them. */
const POWERS: Record<number, (() => number) | undefined> = {
  1: CAPS[1],
  2: CAPS[2],
  3: CAPS[3],
  4: CAPS[4],
  5: () => companions.artifactCaps,
  6: () => companions.fashionCaps,
  7: () => companions.wingsCaps,
};

const ownsSkin = (tid: number) =>
  companions.getSkinGrade(Number(TemplateManager.getGoodsTempsById(tid)?.utid ?? 0)) > 0;

/** Whether the condition holds under which a box is offered. */
export function checkTriggerBoxOpen(
  kind: Value,
  value: Value,
  line?: Value,
  tid?: Value,
  record?: FunnyVo,
): boolean {
  const need = whole(value);
  switch (whole(kind)) {
    case 1:
      return need <= (POWERS[whole(line)]?.() ?? 0) && ownsSkin(whole(tid));
    case 2:
      return standing.level() >= need;
    case 3:
      return standing.chapter() >= need;
    case 4:
      return standing.realm() >= need;
    case 5:
      return !!record?.actData.p3;
    default:
      return true;
  }
}

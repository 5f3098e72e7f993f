/*
 * Holds the gates before what the script opens, and answers whether a way leads somewhere. The
 * furnace and the array get their openers here, while marriage and child only lend out gates.
 * `isReadable` answers quietly, `tellReadable` hands the same kind of gates to `passes` to have
 * the missing one named.
 */
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { chapter, godScript, switchOn } from '#core/gates/gates';
import { opener } from '#core/gates/opener';
import { openers } from '#core/gates/openers';
import { type Gate, gate, passes } from '#core/gates/passes';
import type { Ways } from '#core/gates/ways';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { SCRIPT_LEVEL } from './levels.ts';

const SWITCH = 1102;

/** What everything asks for that the script opens. */
const fromLevel = (level: number): Gate[] => [
  switchOn(SWITCH),
  chapter(StaticData.GODSCRIPT_OPEN_CHAPTER),
  godScript(level),
];

/** Of features to come. */
export const scriptGates = {
  marriage: () => fromLevel(StaticData.GODSCRIPT_MARRIAGE_LV),
  child: () => fromLevel(StaticData.GODSCRIPT_SON_LV),
};

/**
 * The cast lets this plain name stand where `opener` takes a `ScreenId`.
 */
const FURNACE = 'BlastFurnaceFrame' as ScreenId;

export const scriptWays = {
  openBlastFurnace: opener(FURNACE, () => fromLevel(SCRIPT_LEVEL.furnace), { tab: 0 }),
  openPolySpirit: opener(UIConst.POLY_SPIRIT, () => fromLevel(SCRIPT_LEVEL.array), { tab: 0 }),
};

type WayName = keyof Ways | keyof typeof openers;
type OpenWay = { isOpen?: (tab?: number) => boolean } | undefined;

const isThere = (screen: string): Gate => gate(() => App.uiset.isRegistered(screen), '4');

/** Whether a way leads somewhere: its screen exists, and its gates are open. */
export function isReadable(name: WayName, screen: string, tab?: number, gates?: () => Gate[]): boolean {
  // A screen that isn't registered settles it, before any gate or way is looked at.
  if (!isThere(screen).test()) return false;
  // A contributed way comes before a built-in one of the same name.
  const way = (contributedTable('ways')[name as keyof Ways] ??
    openers[name as keyof typeof openers]) as OpenWay;
  // Missing gates and a way without `isOpen` count as open.
  return (gates?.() ?? []).every(({ test }) => test()) && (way?.isOpen?.(tab) ?? true);
}

/** Says what is missing. */
export function tellReadable(screen: string, gates: () => Gate[] = () => []): boolean {
  return passes(isThere(screen), ...gates());
}

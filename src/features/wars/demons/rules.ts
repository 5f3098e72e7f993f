import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

/** The type of the besieged ark's map. */
export const ARK_MAP = 961;
/** The ranking of a fight's strikers, by its key. */
export const ARK_RANK = 'boss';
/** The ranking of the families that have held the ark the longest. */
export const WAVE_RANK = 'ice_fire_family_rank';
/** That of the best in the camp that has won the last war. */
export const HEROES_RANK = 'ark_heroes';
export const Camp = { RED: 1, BLUE: 2 } as const;

/** What the first value of request 999 asks for. */
export const InvadeOp = { SUPPORT: 1, WORSHIP: 2, CLAIM: 3 } as const;

/** What one inspiration costs, and how many there are. */
export const inspiration: Amount = { tid: StaticData.TID_JADE_ID, count: 20 };
export const MOST_INSPIRATIONS = 5;

/** The waves that bring something, and the preview of what by their places. */
export const WAVE_STEPS = [5, 10, 20, 35, 50, 75] as const;
export const WAVE_PREVIEW = 614;
/** A worship brings this. */
export const WORSHIP_PREVIEW = '615_1';
export const WORSHIPS = 3;

export interface IcePlayer extends RankVO {
  cap?: number;
  familyname?: string;
}

const numbers = (key: string): number[] => parseNotation(TemplateManager.getConfigValue(key), 'numbers');

export const offsets = (): number[] => numbers(ConfigConst.ICE_FIRE_SONG_TIME);

/** The last wave, what relatives and inspirations add in thousandths, at most how much relatives do in percent, and supports. */
export function commons() {
  const [, lastWave, kin, most, inspired, , supports] = numbers(ConfigConst.ICE_FIRE_SONG_COMMOM);
  return {
    lastWave: lastWave || 100,
    kin: kin || 500,
    most: most || 0,
    inspired: inspired || 500,
    supports: supports || 5,
  };
}

/** What relatives on the map add to the player's damage, in percent. */
export function familyBonus(members: number): number {
  const { kin, most } = commons();
  const bonus = (Math.max(0, members - 1) * kin) / 10;
  return most ? Math.min(bonus, most) : bonus;
}

export const inspireBonus = (count: number): number => (count * commons().inspired) / 10;

/** What one support costs. */
export function stake(): Amount | undefined {
  const [[tid = 0, count = 0] = []] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.ICE_FIRE_SONG_GUESS),
    'rows',
  );
  return tid ? { tid, count } : undefined;
}

/** The camp of a place in the personal ranking. */
export const campOf = (place: number): number =>
  numbers(ConfigConst.ICE_FIRE_SONG_RED_SORT).includes(place) ? Camp.RED : Camp.BLUE;

/** What a support of a camp pays for each one that was staked; 0 while nobody knows. The weaker one pays more. */
export function oddsOf(camp: number, list: readonly (Pick<IcePlayer, 'cap'> | undefined)[]): number {
  const totals: Record<number, number> = { [Camp.RED]: 0, [Camp.BLUE]: 0 };
  for (const [index, one] of list.entries()) if (one) totals[campOf(index + 1)] += one.cap ?? 0;
  const [own, other] = camp === Camp.RED ? [totals[1], totals[2]] : [totals[2], totals[1]];
  if (!own) return 0;
  const odds = other ? 1 + Math.min(1, (other / own) ** 0.33) : 1;
  return Math.trunc(100 * odds) / 100;
}

/** Each tenth wave is one greater demon. */
export const isBossWave = (wave: number): boolean => wave % 10 === 0;

import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import type { AncestorVo } from './AncestorVo.ts';
import { guardOf, powerOf } from './rules.ts';

/** Whoever waits can be woken or swept now, or puts the player to a test that he can pass. */
export const waits = ({ isRed, isAct, isTas, sonType, custom, hide }: AncestorVo): boolean =>
  isRed && !hide && (!isAct || isTas || standing.power() >= powerOf(guardOf(sonType, custom + 1)));

export const checkAncestorRed = (group: 1 | 2): boolean => App.knight.ancestorDict[group].some(waits);

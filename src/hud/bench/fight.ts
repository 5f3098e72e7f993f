/** What the bars add to the fight of a chapter. Needs a page that the sample world serves. */
import { ComConst } from '#core/tables/ComConst';
import { PathConst } from '#core/tables/PathConst';
import { clock } from '#engine';
import type { Figure } from '#engine/bench/compare';
import type { MapData } from '#scene/MapData';
import { barsCost, beOneOfTwo, isOneOfTwo } from './twoGames.ts';

const MAP = 100_030;
/** Long enough for several groups of foes: some seconds are quiet, and one turn must be like the other. */
const TURN = 15_000;

async function map(): Promise<MapData> {
  return (await fetch(`${ComConst.RES_URL}${PathConst.PATH_MAP}${MAP}.json`)).json();
}

export async function bench(): Promise<Figure[]> {
  if (isOneOfTwo()) return beOneOfTwo(map, () => clock.advance(TURN));
  const value = await barsCost('hud/bench/fight.ts');
  return [{ name: 'a fight with all bars, against one without', value, unit: '×', bound: 1.5 }];
}

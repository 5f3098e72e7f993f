import { App } from '#core/App';
import { COMPANION_TYPES, LINES } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { fillSlots } from '#core/growth/fillSlots';
import { MasterType } from '#core/tables/MasterType';
import { ImmJianVo } from './records.ts';

type Numbers = Record<string, number>;
/** By array: the skin in each of its places, 0 in an empty one. */
export type Arrays = Record<string, Numbers>;

/** The companion type whose skins stand in the arrays of a master type. */
export const typeInArrays = (master: number): number =>
  COMPANION_TYPES.find((type) => LINES[type]?.arrays === master) ?? 0;

/** So many of its companions open the arrays of a master type: all of them wait for the same. */
export function companionsFor(master: number): number {
  return Number(TemplateManager.upgradeTempCate?.getTempByParams(master, 1, 1)?.p4) || 1;
}

/** What is known of the arrays of a master type: their places, where each skin stands, and the power of the skins. */
export function arraysOf(master: number): { places: Arrays; holders: Numbers; powers: Numbers } {
  const { _emperorFireDict, _emperorFireIonfoDict, _fireCapDict } = App.imm;
  if (master === MasterType.FIRE_ARRAY)
    return { places: _emperorFireDict, holders: _emperorFireIonfoDict, powers: _fireCapDict };
  const { _jianDict, _jianIonfoDict, _zedlingCapDict } = App.imm;
  return { places: _jianDict, holders: _jianIonfoDict, powers: _zedlingCapDict };
}

/** All arrays of a master type with empty places. The template of an array says how many it has. */
export function getImmJIan(master: number): Arrays {
  const arrays = TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {};
  return Object.fromEntries(
    Object.entries(arrays).map(([array, { 1: temp }]) => {
      const places = Array.from({ length: Number(temp?.p2) || 0 }, (_, index) => [index + 1, 0]);
      return [array, Object.fromEntries(places)];
    }),
  );
}

export function getImmJianObj(master: number, array: number): Numbers | undefined {
  return arraysOf(master).places[array];
}

/** The places of an array, as its screen shows them. */
export function getImmJianVo(master: number, array: number): ImmJianVo[] {
  return Object.entries(getImmJianObj(master, array) ?? {}).map(([place, skin]) =>
    Object.assign(placed(master, array, skin), { index: Number(place) }),
  );
}

/** Whether the skin of a record stands in any array. */
export function updateJIanStatus({ immMasType, temp }: ImmJianVo): boolean {
  return !!temp && !!arraysOf(immMasType).holders[UpgradeTemplate.getSubTypeByTid(temp.tid)];
}

/** The best skins for the places of an array, among those that stand in no other one. */
export function ImmJianArr(master: number, array: number): Numbers | undefined {
  const line = App.imm.getImmInfoByType(typeInArrays(master));
  if (!line) return undefined;
  const { places, holders, powers } = arraysOf(master);
  const free = Object.keys(line.stempDict)
    .map(Number)
    .filter((skin) => line.stempDict[skin] && line.sgradeDict[skin] > 0)
    .filter((skin) => (holders[skin] ?? array) === array);
  const candidates = free.map((id) => ({ id, power: powers[id] ?? 0 }));
  return fillSlots(Object.keys(places[array] ?? {}), candidates).slots;
}

function placed(immMasType: number, immSonType: number, skin: number): ImmJianVo {
  const immType = typeInArrays(immMasType);
  const temp = App.imm.getImmInfoByType(immType)?.stempDict[skin];
  const cap = arraysOf(immMasType).powers[skin] ?? 0;
  return Object.assign(new ImmJianVo(), { immMasType, immSonType, immType, temp, cap });
}

import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { evolution } from '../core/growth/evolution.ts';
import type { ImmotalEvoVo } from '../core/ImmotalEvoVo.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';

const { PET } = MasterType;

/** The pets that evolve, as far as the player knows of them. */
export function evolvingPets(): ImmotalUpVo[] {
  const { upDict = {} } = App.imm.getImmInfoByType(PET) ?? {};
  return App.imm
    .getSkinUpgradeTemp(ImmortalSonType.PET_EVO)
    .flatMap(({ tid }) => upDict[UpgradeTemplate.getSubTypeByTid(tid)] ?? [])
    .filter(({ hide }) => !hide)
    .sort((a, b) => App.imm.datasSort(a.temp, b.temp));
}

/** The evolution tree of a pet, in the order of the picture. */
export function treeOf(pet: number): ImmotalEvoVo[] {
  const nodes = Object.values(App.imm.getImmInfoByType(PET)?.evoNode[pet] ?? {});
  return nodes.sort((a, b) => a.index - b.index);
}

export const canEvolve = (pet: number): boolean =>
  treeOf(pet).some(({ evoId }) => canRaise(evolution, evoId));

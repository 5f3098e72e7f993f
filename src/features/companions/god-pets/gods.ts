import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { zup } from '#core/zup';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';

const { PET } = MasterType;

/** So many pets at work wake the skill of a god pet. */
export const WORKERS_NEEDED = 4;

/** What changes god pets, their skills and those who work for them. */
export const GOD_EVENTS = [
  GEvent.IMM_INFO_UPDATE,
  GEvent.GOODS_UPDATE,
  GEvent.GOD_PET_WORK_INFO,
  GEvent.GOD_PET_SKILL_INFO,
  GEvent.PET_CP_INFO,
  // It opens places at work.
  GEvent.VIP_INFO_UPDATE,
];
/** What changes their equipment. */
export const GEAR_EVENTS = [
  GEvent.GOD_PET_EQUIP_UP,
  GEvent.GOD_PET_SKILL_UP,
  GEvent.IMM_INFO_UPDATE,
  GEvent.UPDATE_ANIMAL_DATAS,
  GEvent.GOODS_UPDATE,
];

/** Those whose goods nobody knows are told of once. */
const unknown = new Set<number>();

function hasGoods({ temp }: ImmotalUpVo): boolean {
  if (TemplateManager.getGoodsTempsById(Number(temp.cost))) return true;
  if (!unknown.has(temp.tid))
    zup.warn(`The god pet ${temp.tid} waits for goods that there aren't: ${temp.cost}`);
  unknown.add(temp.tid);
  return false;
}

/** The god pets that the player may see: some show only once they are here, or their goods. */
export function godPets(): ImmotalUpVo[] {
  const { upDict } = App.imm.getImmInfoByType(PET) ?? {};
  return App.imm
    .getSkinUpgradeTemp(ImmortalSonType.PET_GOD)
    .flatMap(({ tid }) => upDict?.[UpgradeTemplate.getSubTypeByTid(tid)] ?? [])
    .filter((god) => !god.hide && hasGoods(god));
}

export function petRow(): Companion {
  const row = companionBy(PET);
  if (!row) throw new Error('Nobody brings the pets');
  return row;
}

/** The skill of a god pet, by its number. */
export const skillOfGod = ({ p2 }: UpgradeTemp): number => Number(p2) || 0;

/** Pets must be strong together before a god merges with them. */
export const areStrong = (): boolean =>
  (App.imm.getImmInfoByType(PET)?.cap ?? 0) >= StaticData.GOD_PET_LIMIECAP;

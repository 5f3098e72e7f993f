import { App } from '#core/App';
import { LINES } from '#core/companions/lines';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { applyFields, type FieldRules } from '#core/net/applyFields';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { followerGives } from './growth/lines.ts';
import type { ImmortalVO } from './ImmortalVO.ts';
import { nodeOfEvo, skinOfEvo } from './ImmotalEvoVo.ts';

export type Numbers = Record<string, number>;
type Rules = FieldRules<keyof ImmortalVO & string>;

const activateTip = neighbour('activateTip', {
  show: (
    _kind: number,
    _name: string,
    _power: number,
    _model: string,
    _part: string,
    _sex?: number,
  ): void => {},
  showEvo: (_kind: number, _name: string, _power: number, _model: string, _part: string): void => {},
});

const told = { except: 'zero' } as const;

/** Whoever hears of a new level sees these already, and what comes later not yet. */
const first: Rules = {
  cap: told,
  use: told,
  soldier_cap: {},
  wing_cap: {},
  fairy_cap: 'nine_cap',
  demon_cap: {},
  magic_wing_cap: {},
  1: { to: 'grade', ...told },
};
const later: Rules = {
  snum_1: { to: 'snum', ...told },
  gp_1: { to: 'gp', ...told },
  snuma_1: { to: 'snum43', ...told },
  snumb_1: { to: 'snum47', ...told },
  snume_1: { to: 'snum41', ...told },
  snumf_1: { to: 'snum45', ...told },
};
/** What comes of each skin, by what stands before its number. */
const ofSkins: Rules = {
  'skg_#': { into: 'sgradeDict', except: 'negative' },
  'cap_#': { into: 'capDict', ...told },
  'snum_#': { into: 'snumDict', ...told },
  'skcap_#': { into: 'scapDict', ...told },
};
/** How far the spirits have evolved, by the kind of their evolution. */
const ofEvolutions = { 'evo_#': { into: 'spiritEvoDict' } } as const;
const ofSkills: Rules = { '#': { into: 'fereSkill', ...told } };

/** The parts of a figure that some lines change; the others show a body. */
const PARTS: Readonly<Record<number, string | undefined>> = {
  [MasterType.WEAPON]: AvatarConsts.PART_WEAPON,
  [MasterType.WINGS]: AvatarConsts.PART_WING,
  [MasterType.SPIRIT]: AvatarConsts.PART_SOUL,
};
export const partOf = (type: number): string => PARTS[type] ?? AvatarConsts.PART_BODY;

const MODELS = 2;
const EVOLUTIONS = 7;

/** Takes what the server tells of a companion type, and of those of its skins that there are. */
export function immData(type: number, body: Numbers): void {
  const line = App.imm.getImmInfoByType(type);
  if (!line) return;
  celebrate(line, body);
  applyFields(body, line, first);
  if (type === MasterType.PET && body.use) App.imm.updateCurPetSkill();
  if (body[1]) DispatcherManager.dispatch(GEvent.IMM_LEVEL_UP);
  applyFields(body, line, later);
  // One field serves three lines, of which each reads its own.
  if (body.snumg_1) line.snum91 = line.snum124 = line.snum157 = body.snumg_1;
  const known = Object.entries(body).filter(([name]) => line.stempDict[name.split('_')[1]]);
  applyFields(Object.fromEntries(known), line, ofSkins);
  if (type === MasterType.SPIRIT) applyFields(body, App.imm, ofEvolutions);
  for (const skin of line.skins.all) skin.grade = line.sgradeDict[skin.subType] ?? 0;
  line.dataInitDone = true;
  DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, type);
}

/** The levels of a companion's skills, by their places. */
export function immSkillData(type: number, body: Numbers): void {
  const line = App.imm.getImmSkillInfoByType(type);
  if (!line) return;
  applyFields(body, line, ofSkills);
  DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, type);
}

/** Welcomes a skin that is in use for the first time; not those that a log-in tells of. */
function celebrate(line: ImmortalVO, body: Numbers): void {
  const { immType, stempDict, sgradeDict, dataInitDone } = line;
  const { use } = body;
  const temp = stempDict[use];
  if (!use || !temp || !dataInitDone || use in sgradeDict || body[`skg_${use}`] !== 1) return;
  const sex = immType === MasterType.SPIRIT ? 0 : StaticData.SEX_BOY;
  const model = fieldsOf(temp)[MODELS]?.split(',')[0] ?? StaticData.MEIREN_NOOPEN;
  activateTip.show(immType, temp.name ?? '', powerOf(immType, use), model, partOf(immType), sex);
  DispatcherManager.dispatch(GEvent.IMM_ACTIVATE);
}

/** Welcomes the new look of a pet whose great evolutions have begun. */
export function showEvoEff(body: Numbers, type: number): void {
  const pet = App.imm.getImmInfoByType(MasterType.PET);
  const fresh = Object.keys(body).map(Number);
  for (const evoId of fresh.filter((id) => pet && !(id in pet.evoInfo)).sort((a, b) => a - b)) {
    const skin = skinOfEvo(evoId);
    const temp = pet?.stempDict[skin];
    const fields = fieldsOf(temp);
    const status = (fields[EVOLUTIONS]?.split(',') ?? []).map(Number).indexOf(nodeOfEvo(evoId)) + 1;
    if (!temp || !status) return;
    const model = fields[MODELS].split(',')[status] ?? StaticData.MEIREN_NOOPEN;
    // It may have many stars by now.
    const power = pet?.scapDict[skin] || powerOf(MasterType.PET, skin);
    activateTip.showEvo(MasterType.PET, temp.name ?? '', power, model, partOf(type));
  }
}

const fieldsOf = (temp: UpgradeTemp | undefined) => String(temp?.p5 ?? '').split('|');
/** What a skin begins with, as its page says. */
const powerOf = (type: number, skin: number) => followerGives(LINES[type]?.skins ?? 0, skin, 1)?.p1 ?? 0;

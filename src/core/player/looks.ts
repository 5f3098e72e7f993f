import { TemplateManager } from '../data/TemplateManager.ts';
import { int } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { applyFields } from '../net/applyFields.ts';
import { AvatarConsts } from '../tables/AvatarConsts.ts';
import { MasterType } from '../tables/MasterType.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import { activateTip, announce } from './announce.ts';
import type { Grades } from './PlayerManager.ts';
import type { PlayerVO } from './PlayerVO.ts';

/** A companion line, as far as its looks are told by the player's messages. */
export interface LookRecord {
  use?: number;
  /** Grades by sub type. */
  sgradeDict: Record<string, number>;
  /** Soul pills by sub type. */
  snumDict: Record<string, number>;
  upDict: Record<string, { grade: number } | undefined>;
  /** The first template of each look. */
  stempDict: Record<string, UpgradeTemp | undefined>;
}

const blank = (): LookRecord => ({ sgradeDict: {}, snumDict: {}, upDict: {}, stempDict: {} });

const companions = neighbour('imm', { getImmInfoByType: (_type: number): LookRecord | undefined => blank() });

/** The companion line that a look belongs to; none where its templates are missing. */
export function lookRecord(master: number): LookRecord | undefined {
  return companions.getImmInfoByType(master);
}

/** Takes grades by sub type, and other values under their names. Answers the sub types that are new to the player. */
export function takeGrades(body: Grades, owned: Grades): string[] {
  const fresh = subTypes(body).filter((subType) => !owned[subType] && int(body[subType]) === 1);
  applyFields(body, owned, { '#': { whole: true }, '*': {} });
  return fresh;
}

/** Takes the same grades, and the pills, onto the companion line. */
export function takeLooks(body: Grades, line: LookRecord): void {
  applyFields(body, line, { 'snum_#': { into: 'snumDict' }, '#': { into: 'sgradeDict', whole: true } });
  for (const subType of subTypes(body)) {
    const look = line.upDict[subType];
    if (look) look.grade = int(body[subType]);
  }
}

/** Welcomes a new fashion, once the player has the first-run scene behind. */
export function showFashionActiveView(subType: string, { newbie, sex }: PlayerVO): void {
  const temp = newbie ? announce(MasterType.FASHION, subType) : undefined;
  if (!temp) return;
  const { name = '', p5 = '' } = temp;
  activateTip.show(MasterType.FASHION, name, firstPower(temp), String(p5), AvatarConsts.PART_BODY, sex);
}

export function showMountTip(subType: string, line: LookRecord): void {
  const temp = line.stempDict[subType];
  if (!temp?.p5) return;
  const { name = '', p5 } = temp;
  activateTip.show(MasterType.MOUNT, name, firstPower(temp), String(p5), AvatarConsts.PART_MOUNT);
}

/** What a look gives at its first grade. */
const firstPower = ({ attrid = 0 }: UpgradeTemp) => TemplateManager.getAttriTempsById(attrid + 1)?.p1 ?? 0;

function subTypes(body: Grades): string[] {
  return Object.keys(body).filter((name) => /^\d+$/.test(name));
}

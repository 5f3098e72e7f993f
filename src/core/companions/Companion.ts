import { contributedTable } from '../contributions.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import type { Growth } from '../growth/Growth.ts';
import type { Look } from '../growth/Look.ts';
import type { Master } from '../growth/masterGrowth.ts';
import { neighbour } from '../neighbours.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import type { TextKey } from '../text/TextTable.ts';
import { type CompanionLine, LINES } from './lines.ts';

/** A companion type, for all of its screens, dots and lessons: a row in `looks`, whose `master` is that of its skins. */
export interface Companion extends Look {
  /** The companion type. */
  type: number;
  /** The frame with its pages. */
  frame: string;
  /** The server's switch for skins and their stars. */
  skinSwitch?: number;
  /** Raises the companion itself to the next level, or as far as the goods go. The one part is `SHARED`. */
  level: Growth;
  levels: Growth;
  /** By the places 1 to 7. */
  skills?: Growth;
  /** What the stars of all skins bring together. */
  fetters?: Master;
  /** By skin. */
  advance?: Growth;
  /** What it is called, by its key. */
  name: TextKey;
  /** The war order that rewards raising it. */
  warOrder: number;
  /** The lesson that raises it for the first time, one of `GuideConst`. */
  lesson?: string;
}

const companions = neighbour('imm', {
  getImmAvatar: (_type: number, _skin: number): string | undefined => undefined,
});

type Given = 'master' | 'alone' | 'model' | 'shared' | 'pctPill';

/** Fills in what follows from the companion type. */
export function defineCompanion(row: Omit<Companion, Given> & Pick<Partial<Companion>, 'alone'>): Companion {
  const { skins, pctPill } = lineOf(row.type);
  return {
    alone: true,
    ...row,
    master: skins,
    shared: true,
    pctPill: pctPill ?? { tid: () => 0 },
    model: (template) => modelOfSkin(row.type, template),
  };
}

/** By its companion type, or by the master type of its skins. */
export function companionBy(type: number): Companion | undefined {
  return Object.values(contributedTable('looks')).find(
    (look): look is Companion =>
      'frame' in look && ((look as Companion).type === type || look.master === type),
  );
}

/** The field of a skin's `p5` that names its models: one for each stage of its life or evolution. */
const MODELS = 2;

/** The models of a skin, the plainest first. */
export function modelsOf({ p5 }: UpgradeTemp): string[] {
  return (
    String(p5 ?? '')
      .split('|')
      [MODELS]?.split(',') ?? []
  );
}

function modelOfSkin(type: number, template: UpgradeTemp): string | undefined {
  const skin = UpgradeTemplate.getSubTypeByTid(template.tid);
  return companions.getImmAvatar(type, skin) || modelsOf(template)[0];
}

function lineOf(type: number): CompanionLine {
  const line = LINES[type];
  if (!line) throw new Error(`There is no companion type ${type}`);
  return line;
}

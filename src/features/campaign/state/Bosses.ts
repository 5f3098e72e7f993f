import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { applyFields, type FieldRules } from '#core/net/applyFields';
import type { BossTemp } from '#core/tables/templates';
import { type BossListRow, bossLists } from './bossLists.ts';
import { CampVO } from './CampVO.ts';

/** What the server says of a boss; only what has changed. */
export type BossReport = Pick<CampVO, 'tid'> & Partial<Omit<CampVO, 'type' | 'templateInfo'>>;

/** Templates by tower or season, and by floor. */
export type Floors = Record<number, Record<number, BossTemp>>;

type Lists = { readonly [Name in keyof typeof bossLists]: CampVO[] };

const REPORTED: FieldRules<keyof CampVO> = {
  h: {},
  atkno: {},
  atktime: {},
  buyno: {},
  fn: {},
  share: {},
  bluegrade: {},
  bluetype: {},
};

/** The first floor of a tower, by the last digits of its template. */
const isFirst = ({ tid }: BossTemp) => tid % 100 === 1;

class BossBook {
  /** The first boss of each tower, and by tower and floor all of them. */
  readonly animalBossDict: Floors = {};
  readonly seasonCopyBossDict: Floors = {};

  private readonly _bossDict: Record<number, CampVO> = {};
  /** Lists are built when first read, mostly after the log-in: what was said before waits for them here. */
  private readonly reports: Record<number, BossReport | undefined> = {};
  private _animalSceneList?: BossTemp[];
  private _seasonCopyList?: BossTemp[];

  constructor() {
    for (const [name, row] of Object.entries<BossListRow>(bossLists)) {
      let list: CampVO[] | undefined;
      const get = () => {
        list ??= this.build(row);
        return list;
      };
      Object.defineProperty(this, name, { get, enumerable: true });
    }
  }

  /** The towers of the beasts, each by its first floor. */
  get animalSceneList(): BossTemp[] {
    this._animalSceneList ??= towers(TemplateManager.getAnimalBossList(), this.animalBossDict);
    return this._animalSceneList;
  }

  get seasonCopyList(): BossTemp[] {
    this._seasonCopyList ??= towers(TemplateManager.getseasonCopyBossList(), this.seasonCopyBossDict);
    return this._seasonCopyList;
  }

  /** A boss of a list that has been read. Of two lists that hold it, the last one's. */
  getBossById(tid: number): CampVO | undefined {
    return this._bossDict[tid];
  }

  takeReports(reports: readonly BossReport[]): void {
    for (const report of reports) {
      this.reports[report.tid] = { ...this.reports[report.tid], ...report };
      const boss = this._bossDict[report.tid];
      if (boss) applyFields(report, boss, REPORTED);
    }
  }

  private build({ templates, type, attacks, takes, order }: BossListRow): CampVO[] {
    const taken = takes ? templates().filter(takes) : [...templates()];
    if (order) taken.sort(order);
    return taken.map((template) => {
      const boss = GObj.create(CampVO);
      boss.tid = template.tid;
      boss.type = type ?? template.type ?? 0;
      boss.atkno = template.atkCo || attacks?.() || 0;
      boss.templateInfo = template;
      applyFields(this.reports[boss.tid] ?? {}, boss, REPORTED);
      this._bossDict[boss.tid] = boss;
      return boss;
    });
  }
}

/**
 * All bosses that the player can challenge, list by list. A list is built when it is first read and stays as it is;
 * templates and switches that change later don't reach it.
 */
export const Bosses = BossBook as new () => BossBook & Lists;

function towers(templates: readonly BossTemp[], floors: Floors): BossTemp[] {
  for (const template of templates) {
    const { sonType = 0, grade = 0 } = template;
    floors[sonType] ??= {};
    floors[sonType][grade] = template;
  }
  return templates.filter(isFirst);
}

import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { partsOf, templateOf } from '#core/growth/attributes';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { type ArtifactRecord, artifacts } from './artifacts/growth.ts';
import {
  type ArtifactState,
  DragonFamillyInfo,
  type DragonKVo,
  DragonMineVo,
  DragonResultVo,
  type FloorFamily,
  type MineLogEntry,
} from './protocol.ts';
import {
  getCapCoe,
  getGoodsInfoFromType,
  getValueFromConfig,
  getValueFromType,
  hourly,
  warHours,
} from './rules.ts';

/** An artifact, with the template of its first grade. */
export class DragonArtifactVo implements ArtifactState {
  temp: UpgradeTemp = { tid: 0 };
  readonly type = MasterType.DRAGON_ARTIFACT;
  advan = 0;
  grade = 0;
  gp = 0;
  skillLv = 0;

  /** The template that stands for it now, which tells the quality. */
  get tid(): number {
    return this.temp.tid;
  }
}

/** What a skill gives per level, where no companions are counted. */
const FIGURES: readonly (readonly [name: string, of: (value: number, level: number) => number])[] = [
  ['fortwaratk', (value, level) => value * level],
  ['fortwardef', (value, level) => value * level],
  ['forwarslay', (value, level) => 5 + (value / 10) * level],
  ['forwarinv', (value, level) => 5 + (value / 10) * level],
  ['fortwarkaji', (value, level) => value * level],
  ['fortwardz', (value, level) => 490 + (value / 10) * level],
];

/** Companions that count, by the `p1` of the skill, with what each of them adds. */
const COMPANIONS: Readonly<Record<number, readonly [name: string, line: number] | undefined>> = {
  1: ['critpluspet', MasterType.PET],
  2: ['critplusfere', MasterType.PARTNER],
  3: ['critplusfire', MasterType.FIRE],
  4: ['critplusblade', MasterType.ZEDLING],
};

const companions = neighbour('imm', { getCurHaveNum: (_line: number): number => 0 });

/** Numbers that come by tenths are written without what the machine adds to them. */
const plain = (value: number) => String(Number(value.toFixed(6)));

/** The dragon mines: who holds them, what they bring, and the artifacts that dragons have left there. */
export class DragonCraftManager implements ArtifactRecord {
  /** By floor. */
  _stepInfo: Record<number, FloorFamily | undefined> = {};
  stepAllInfo: Record<number, Record<number, DragonKVo | undefined> | undefined> = {};
  /** What the player has looked at last, at 4. */
  lookKuangInfo: Record<number, DragonKVo | undefined> = {};
  _famLogVo: readonly MineLogEntry[] = [];
  _presonLogVo: readonly MineLogEntry[] = [];
  /** Scores of the day whose reward is claimed. */
  status: readonly number[] = [];
  _buyc = 0;
  /** Attacks that can still be bought today. */
  remain = 0;
  /** The mine that a search has found last. */
  _kPointInfo: { floor?: number } = {};
  _kIndex = 0;
  /** Searches that have found one. */
  _pcount = 0;
  _artifactsInfoDict: Record<number, DragonArtifactVo | undefined> = {};
  _artifactsItemDict: Record<number, number | undefined> = {};
  _dragonResultVo = new DragonResultVo();
  /** A mine is seized as soon as the screen stands. */
  autoDragon = false;
  private own = new DragonMineVo();
  private family = new DragonFamillyInfo();

  static get instance(): DragonCraftManager {
    return instanceOf(DragonCraftManager);
  }

  init(): void {
    Object.assign(this, { _stepInfo: {}, _kPointInfo: {}, stepAllInfo: {}, lookKuangInfo: {} });
    Object.assign(this, { _artifactsItemDict: {}, _artifactsInfoDict: {} });
    Object.assign(this, { _famLogVo: [], _presonLogVo: [], status: [] });
    this._buyc = this.remain = this._kIndex = this._pcount = 0;
    this.own = GObj.create(DragonMineVo);
    this._dragonResultVo = GObj.create(DragonResultVo);
    this.family = GObj.create(DragonFamillyInfo);
    for (const artifact of partsOf(artifacts)) {
      const temp = templateOf(artifacts, artifact);
      if (!temp || temp.hide) continue;
      const isWhole = !temp.p3 || Number(temp.p3) === 0;
      const record = Object.assign(new DragonArtifactVo(), { temp, advan: Number(isWhole) });
      this._artifactsInfoDict[UpgradeTemplate.getSubTypeByTid(temp.tid)] = record;
    }
  }

  dragonMineInfo(): DragonMineVo {
    return this.own;
  }

  dragonFamillyInfo(): DragonFamillyInfo {
    return this.family;
  }

  /** The message holds all there is of it. */
  takeMine(record: Partial<DragonMineVo>): void {
    Object.assign(this.own, new DragonMineVo(), record);
  }

  get stepInfo(): Record<number, FloorFamily | undefined> {
    return this._stepInfo;
  }

  /** Attacks left today. */
  get buyc(): number {
    return this._buyc;
  }

  get holdsMine(): boolean {
    return !!this.own.state && !!this.own.owntime;
  }

  /** Beginning and end of today's war, in seconds of the server. */
  get today(): readonly [start: number, end: number] {
    const [start = 0, end = 0] = warHours();
    return [DateUtil.curDateZero() + start, DateUtil.curDateZero() + end];
  }

  get isWar(): boolean {
    const [start, end] = this.today;
    return App.clock.hasCome(start) && !App.clock.hasCome(end);
  }

  readonly getValueFromType = getValueFromType;
  readonly getValueFromConfig = getValueFromConfig;
  readonly getCapCoe = getCapCoe;
  readonly getGoodsInfoFromType = getGoodsInfoFromType;

  getPreviewGoodsInfo(quality: number, place: number): GoodsInfo | undefined {
    return hourly(quality)[place];
  }

  /** How much of some goods the mines have brought today. */
  getProfileByTid(tid: number): number {
    return this.own.income[tid] ?? 0;
  }

  /** Whoever may take a mine at once: there is war, he holds none, and has an attack left. */
  checkAutoDragon(): boolean {
    return this.isWar && !this.holdsMine && this._buyc > 0;
  }

  /** What can be activated comes first, then what is whole. */
  datasSort(a: UpgradeTemp, b: UpgradeTemp): number {
    return this.weightOf(b) - this.weightOf(a) || (a.sort ?? 0) - (b.sort ?? 0);
  }

  private weightOf({ tid }: UpgradeTemp): number {
    const artifact = UpgradeTemplate.getSubTypeByTid(tid);
    const record = this._artifactsInfoDict[artifact];
    if (record?.advan) return 1;
    return record && RedPointUtils.checkArtifactsAdvanRed(artifact, true) ? 2 : 0;
  }

  /** What a skill does at a level, as markup. */
  getArtifactSkillDesc(skill: UpgradeTemp, level: number, colour: string): string {
    const gives = TemplateManager.getAttriTempsById(skill.attrid ?? 0);
    if (!gives?.desc) return '';
    const [name, line] = COMPANIONS[Number(skill.p1)] ?? [];
    const figures = line
      ? [Number(gives[name!]) * level, companions.getCurHaveNum(line)]
      : [FIGURES.findLast(([field]) => typeof gives[field] === 'number')].flatMap((figure) =>
          figure ? figure[1](Number(gives[figure[0]]), level) : [],
        );
    return figures.reduce<string>(
      (text, figure) => text.replace('{}', `<font color='${colour}'>${plain(figure)}</font>`),
      gives.desc,
    );
  }
}

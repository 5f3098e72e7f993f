import { GObj } from '../GObj.ts';
import { errorNull } from '../globals.ts';
import type {
  AppellTemp,
  AttrTemp,
  BossTable,
  BossTemp,
  BountyTemp,
  ComposeTemp,
  ConditionTemp,
  ItemTemp,
  RandomTemp,
  SwitchTemp,
  Table,
  TaskTemp,
  Templates,
} from '../tables/templates.ts';
import type { GoodsInfo } from './GoodsInfo.ts';
import { goodsList } from './goodsList.ts';
import { UpgradeTempCate } from './UpgradeTempCate.ts';
import { VendueTempCate } from './VendueTempCate.ts';

type Id = number | string;

/** Boss lists by their tables, made when first asked for. */
const bossLists = new Map<string, BossTemp[]>();

/**
 * The game's static data, by table and id. The records are shared: what one feature writes into a record, all
 * others read.
 */
export class TemplateManager {
  static upgradeTempCate: UpgradeTempCate;
  static vendueTempCate: VendueTempCate;

  private static _allTemplateData?: Templates;
  private static switches: Record<string, SwitchTemp> = {};

  static get allTemplateData(): Templates | undefined {
    return TemplateManager._allTemplateData;
  }

  /** Takes the merged template files, once at start; again only where a second game begins in one process. */
  static set(templates: Templates | undefined): void {
    if (TemplateManager._allTemplateData) TemplateManager.forget();
    TemplateManager._allTemplateData = templates;
    TemplateManager.switches = { ...templates?.switchtemp };
    if (!templates) return;
    templates.configtemp ??= {};
    TemplateManager.upgradeTempCate ??= GObj.create(UpgradeTempCate);
    TemplateManager.upgradeTempCate.setup(templates.upgradetemp);
    templates.attrtemp = Object.assign(templates.attrtemp ?? {}, templates.attrtemp2);
    TemplateManager.vendueTempCate ??= GObj.create(VendueTempCate);
    TemplateManager.vendueTempCate.setup(templates.venduetemp);
  }

  private static forget(): void {
    TemplateManager.upgradeTempCate = GObj.create(UpgradeTempCate);
    TemplateManager.vendueTempCate = GObj.create(VendueTempCate);
    bossLists.clear();
  }

  // Records by id

  static getAttriTempsById(id: Id): AttrTemp | undefined {
    return TemplateManager._allTemplateData?.attrtemp?.[id];
  }

  static getGoodsTempsById(id: Id): ItemTemp | undefined {
    return TemplateManager._allTemplateData?.itemtemp?.[id];
  }

  static getTaskTempsById(id: Id): TaskTemp | undefined {
    return TemplateManager._allTemplateData?.tasktemp?.[id];
  }

  static getRandomById(id: Id): RandomTemp | undefined {
    return TemplateManager._allTemplateData?.randomtemp?.[id];
  }

  static getAppellTempById(id: Id): AppellTemp | undefined {
    return TemplateManager._allTemplateData?.appelltemp?.[id];
  }

  static getComposeTempById(id: Id): ComposeTemp | undefined {
    return TemplateManager._allTemplateData?.composetemp?.[id];
  }

  static getBoYoTempsById(id: Id): BountyTemp | undefined {
    return TemplateManager._allTemplateData?.bountyordertemp?.[id];
  }

  static getfamilyGhostCampBoss(id: Id): BossTemp | undefined {
    return TemplateManager._allTemplateData?.familyghostboss?.[id];
  }

  static getHarmonyBoss(id: Id): BossTemp | undefined {
    return TemplateManager._allTemplateData?.harmonyboss?.[id];
  }

  static getOtherCampByType(type: number): BossTemp | undefined {
    return records(TemplateManager._allTemplateData?.othercamp).find((camp) => camp.type === type);
  }

  static getLeisureMap(): BossTemp | undefined {
    return records(TemplateManager._allTemplateData?.leisuremap)[0];
  }

  static getConditionTempByconditionId(conditionId: Id): ConditionTemp[] {
    const conditions = records(TemplateManager._allTemplateData?.conditiontemp);
    return conditions.filter((condition) => condition.conditionId === Number(conditionId));
  }

  /** The text of a notice; nothing when the value names none. */
  static getNoticetempById(id: unknown): string | undefined {
    return TemplateManager._allTemplateData?.noticetemp?.[String(id)]?.text;
  }

  /** The text of a notice, or the value itself: messages mix notice ids with names and numbers. */
  static getNoticetempStr<T>(value: T): T | string {
    return TemplateManager.getNoticetempById(value) || value;
  }

  // Function switches

  /** What the server has said about a function: nothing while it is off. */
  static getSwitchObjById(id: Id): SwitchTemp | undefined {
    return TemplateManager.switches[id];
  }

  /** Takes changed switches, each with its record, or null when it is off now. Answers the ids. */
  static changeSwitches(changes: Record<string, Omit<SwitchTemp, 'tid'> | null>): number[] {
    for (const [id, record] of Object.entries(changes)) {
      if (record) TemplateManager.switches[id] = { ...record, tid: Number(id) };
      else delete TemplateManager.switches[id];
    }
    return Object.keys(changes).map(Number);
  }

  // Configuration entries as they are written; `App.config` has the read ones

  static getConfigValue(name: string): string {
    return String(TemplateManager._allTemplateData?.configtemp?.[name]?.value ?? '');
  }

  /** An entry written as JSON; nothing when it is missing or broken. */
  static getConfigValue3<T = Record<string, never>>(name: string): T | undefined {
    const text = TemplateManager.getConfigValue(name);
    if (!text) return undefined;
    try {
      return JSON.parse(text) as T;
    } catch {
      errorNull(`The configuration entry ${name} is no JSON: ${text}`);
      return undefined;
    }
  }

  static setConfigValue(name: string, value: string): void {
    const entries = TemplateManager._allTemplateData?.configtemp;
    if (entries) entries[name] = { ...entries[name], value };
  }

  static deleteConfigByName(name: string): void {
    delete TemplateManager._allTemplateData?.configtemp?.[name];
  }

  // Previews of rewards: goods lists

  static getPreviewByKey(key: string): string | undefined {
    return TemplateManager._allTemplateData?.previewtemp?.[key];
  }

  static getPreviewByTypeId(type: Id, index: Id): string | undefined {
    return TemplateManager.getPreviewByKey(`${type}_${index}`);
  }

  static getPreviewGInfoByKey(key: string): GoodsInfo[] {
    return goodsList(TemplateManager.getPreviewByKey(key));
  }

  static getPreviewGInfo(type: Id, index: Id): GoodsInfo[] {
    return goodsList(TemplateManager.getPreviewByTypeId(type, index));
  }

  // Bosses and stages, rising by id: screens pair a boss's place in its list with settings for each layer

  static getAncestorBossList = ladder('ancestorcollectionboss');
  static getPsBossList = ladder('godspiritboss');
  static getUmbraBossList = ladder('umbraboss');
  static getNewUmbraBossList = ladder('umbraboss2');
  static getFunnyCopyBossList = ladder('akushondanjonboss');
  static getFairyBossList = ladder('immortalequipboss');
  static getSouthRelicBossList = ladder('southrelicboss');
  static getSouthRelicHigherBossList = ladder('southrelichigherboss');
  static getTaleBossList = ladder('multiboss');
  static getTurnupBossList = ladder('turnupboss');
  static getGoldMousePveBossList = ladder('goldmousepveboss');
  static getFFMountainBossList = ladder('ffmountainboss');
  static getDemonTowerList = ladder('demontower');
  static getFuDevilBossList = ladder('subduebosstemp');
  static getNewFuDevilBossList = ladder('newsubduebosstemp');
  static getInnerBossList = ladder('ysjpveboss', 'ysjbatpvpboss');
  static getOtherCampList = ladder('othercamp');
  static getShadowBossList = ladder('shadowboss');
  static getOuterList = ladder('ysjcropvpboss');
  static getSeniorVipList = ladder('highvipboss');
  static getSeasonbosstemp = ladder('seasonbosstemp');
  static getOneBossList = ladder('oneboss');
  static getVipBossList = ladder('vipboss');
  static getMtcampList = ladder('mtcamp');
  static getAnimalBossList = ladder('animalboss');
  static getseasonCopyBossList = ladder('seasoncopyboss');
  static getfamilyGhostBossList = ladder('familyghostboss');
  static getSwordBossList = ladder('swordboss');
  static getWushenBossList = ladder('wushenboss');
  static getMonsterDevilList = ladder('ysmountainpvpboss');
}

/** A getter of the records of the tables, as one list. */
function ladder(...tables: BossTable[]): () => BossTemp[] {
  const name = tables.join();
  return () => {
    let list = bossLists.get(name);
    if (!list) {
      list = tables.flatMap((table) => records(TemplateManager.allTemplateData?.[table]));
      list.sort((a, b) => a.tid - b.tid);
      bossLists.set(name, list);
    }
    return list;
  };
}

function records<Row>(table: Table<Row> | undefined): Row[] {
  return Object.values(table ?? {});
}

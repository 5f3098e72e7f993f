import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing, turnOf } from '#core/gates/standing';
import { Bag } from '#core/goods/bags';
import { heldCount } from '#core/goods/held';
import { membersAbove } from '#core/growth/membersAbove';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { ItemTemp } from '#core/tables/templates';
import { ForgeRecord, type ForgeStanding } from './ForgeRecord.ts';
import { COLOUR_SLOTS, SLOTS } from './slots.ts';

const EQUIPMENT = 2;

const soul = neighbour('soul', { getUnlockSoulTotalYear: 0 });

/** A golden piece by its rebirth, star and slot. */
const keyOf = (rebirths: number, star: number, slot: number) => `${rebirths}_${star}_${slot}`;

/** The forge: how far each slot is in each way, what the masters reward, and which golden pieces can be made. */
export class StoreManager extends ForgeRecord implements ForgeStanding {
  /** The template of each golden piece, by rebirth, star and slot. */
  storeUpLvDict: Record<number, Record<number, Record<number, number>>> = {};
  /** How many pieces of each kind lie in the bag, by the same keys. */
  storeEquipDict: Record<string, number> = {};
  /** The pieces that the player offers for a golden one, and which one that is. */
  currStoreCheckDict: GoodsInfo[] = [];
  currStoreVo: { step: number; star: number } | null = null;
  private readonly canMake: Record<string, boolean> = {};
  /** The bag has changed since the pieces in it were counted. */
  private isOutdated = false;

  init(): void {
    this.getStoreUpObj();
  }

  // Masters

  get gemGrades(): number {
    return this.getGemTotalGrade();
  }

  get suitSteps(): readonly number[] {
    return COLOUR_SLOTS.map(
      (slot) => App.goods.getGoodsListByBagAndType(Bag.COLOR_EQUIPMENT, slot)[0]?.templateInfo?.step ?? 0,
    );
  }

  get soulYears(): number {
    return soul.getUnlockSoulTotalYear;
  }

  /** The grades of all gems in the ten slots together. */
  getGemTotalGrade(): number {
    return App.goods
      .getGoodsListByBagType(Bag.GEMS)
      .filter(({ p1 }) => Number(p1) > 0)
      .reduce((sum, { goodsGrade }) => sum + goodsGrade, 0);
  }

  /** How many slots have evolved that far. */
  getEvoReachLvCount(grade: number): number {
    return membersAbove(
      SLOTS.map((slot) => this.evoInfo[slot]),
      grade,
    ).have;
  }

  /** The levels of the casting attributes of all worn gear together. */
  getCastingSoulAttrAllLV(): number {
    return App.goods
      .getGoodsListByBagType(Bag.EQUIPMENT)
      .filter(({ templateInfo }) => templateInfo)
      .reduce((sum, { p7 }) => sum + this.getCastingSoulAttrLVByIds(parseNotation(p7, 'numbers')), 0);
  }

  /** What the attribute templates of casting say of their level. */
  getCastingSoulAttrLVByIds(ids: readonly number[]): number {
    return ids.reduce((sum, id) => sum + (Number(TemplateManager.getAttriTempsById(id)?.p1) || 0), 0);
  }

  // What fits a slot

  /** The best piece of a kind and quality that the player can wear. */
  getCanWearMaxLevelEquiByType(sonType: number, quality: number): ItemTemp | null {
    const [realm, level] = [App.player.turnupInfo.grade || 0, standing.level()];
    let best: ItemTemp | null = null;
    for (const piece of equipment()) {
      const { step = 0, needgrade = 0, tid, qua } = piece;
      if (GoodsTemplate.sonType(tid) !== sonType || qua !== quality) continue;
      const fits = step < realm || (step === realm && needgrade < level);
      const ahead = step - (best?.step ?? 0) || needgrade - (best?.needgrade ?? 0);
      if (fits && (!best || ahead > 0)) best = piece;
    }
    return best;
  }

  /** What composing would make next for a slot. */
  getCanWearMaxLevelEquiByType2(sonType: number): ItemTemp | null {
    if ((App.player.turnupInfo.grade || 0) <= 0) return null;
    const [worn] = App.goods.getGoodsListByBagAndType(Bag.EQUIPMENT, sonType);
    const recipe = worn
      ? App.compose.getComposeByMat(worn.tid)[0]
      : TemplateManager.getComposeTempById(App.compose.getTidByEquipSubType(sonType));
    return (recipe && TemplateManager.getGoodsTempsById(recipe.nmat)) ?? null;
  }

  // Golden pieces

  /** Whether there is a golden piece of a step and star. */
  getStoreUpConBoo(step: number, star: number): boolean {
    const least =
      Number.parseInt(TemplateManager.getConfigValue(ConfigConst.GOLDEN_STAR_REINCARNATION), 10) || 1;
    const limits = parseNotation(TemplateManager.getConfigValue(ConfigConst.GOLDEN_STAR_UPPER_LIMIT), 'rows');
    const [, most = -1] = limits.find(([own]) => own === step) ?? [];
    return step >= least && star <= most;
  }

  /** Which of them can be made now, by `rebirth_star_slot`. */
  get storeUpPointDict(): Readonly<Record<string, boolean>> {
    if (this.isOutdated) this.countGoldenPieces();
    return this.canMake;
  }

  /** Whoever asks next has the pieces counted: a fight brings goods by the dozen. */
  bagChanged(): void {
    this.isOutdated = true;
  }

  /** Reads which golden pieces there are. None can be made before the bag has been counted. */
  getStoreUpObj(): void {
    for (const { tid, star, qua, step = 0 } of equipment()) {
      const rebirths = turnOf(step);
      const isGolden = !!star && qua === GoodsQuality.QUALITY_11 && this.getStoreUpConBoo(step, star);
      if (!isGolden || !rebirths) continue;
      const slot = GoodsTemplate.sonType(tid);
      this.canMake[keyOf(rebirths, star, slot)] = false;
      this.storeUpLvDict[rebirths] ??= {};
      this.storeUpLvDict[rebirths][star] ??= {};
      this.storeUpLvDict[rebirths][star][slot] = tid;
    }
  }

  /** Counts the pieces in the bag that golden ones are made of. */
  checkEquipAllNum(): void {
    this.storeEquipDict = {};
    for (const { quality, sonType, templateInfo } of App.goods.getGoodsListByTypes([EQUIPMENT], Bag.MAIN)) {
      const counts = quality === GoodsQuality.QUALITY_6 || quality === GoodsQuality.QUALITY_11;
      if (!counts || !templateInfo || !SLOTS.includes(sonType)) continue;
      const key = keyOf(turnOf(templateInfo.step ?? 0), templateInfo.star ?? 0, sonType);
      this.storeEquipDict[key] = (this.storeEquipDict[key] ?? 0) + 1;
    }
  }

  /** Looks which golden pieces of a rebirth and star can be made now. */
  checkStoreUpStar(rebirths: number, star: number): boolean | undefined {
    const pieces = this.storeUpLvDict[rebirths]?.[star];
    if (!pieces) return false;
    for (const [slot, tid] of Object.entries(pieces)) {
      const { p4, p5 } = TemplateManager.getGoodsTempsById(tid) ?? {};
      const held = this.storeEquipDict[keyOf(rebirths, Math.max(star - 1, 0), Number(slot))] ?? 0;
      const hasMore = !p4 || heldCount(Number(p4)) >= Number(p5);
      this.canMake[keyOf(rebirths, star, Number(slot))] = held >= StaticData.STORE_UP_NEED_NUM && hasMore;
    }
    return undefined;
  }

  private countGoldenPieces(): void {
    this.isOutdated = false;
    this.checkEquipAllNum();
    for (const [rebirths, stars] of Object.entries(this.storeUpLvDict))
      for (const star of Object.keys(stars)) this.checkStoreUpStar(Number(rebirths), Number(star));
  }
}

function equipment(): ItemTemp[] {
  const items = Object.values(TemplateManager.allTemplateData?.itemtemp ?? {});
  return items.filter(({ tid }) => GoodsTemplate.masterType(tid) === EQUIPMENT).sort((a, b) => a.tid - b.tid);
}

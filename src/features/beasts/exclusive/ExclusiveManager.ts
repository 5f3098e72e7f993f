import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { MasterType } from '#core/tables/MasterType';
import { ExclusiveVo } from './ExclusiveVo.ts';
import { fanLimit } from './growth.ts';

/** What the player wears himself, by the master type of its templates. Everything else is a companion's. */
const worn: Readonly<Record<number, (() => number) | undefined>> = {
  [MasterType.HEAD_IMAGE]: () => App.playerVo.currentHead,
  [MasterType.HEAD_FRAME]: () => App.playerVo.currentFrame,
  [MasterType.THEME]: () => App.playerVo.curTheme,
  [MasterType.FASHION]: () => App.player.fashionUse,
};

/** Of a look that is left out of all lists. */
const HIDDEN = 2;

/** The cards that are made for single players. */
export class ExclusiveManager {
  static get instance(): ExclusiveManager {
    return instanceOf(ExclusiveManager);
  }

  /** All cards of the player's server. */
  allinfoDict: ExclusiveVo[] = [];
  /** By their goods, their sub types, and in the groups of their tabs. */
  itemDict: Record<string, ExclusiveVo | undefined> = {};
  tidDict: Record<string, ExclusiveVo | undefined> = {};
  allDict: Record<string, ExclusiveVo[]> = {};
  maxCaplv = 0;
  curCap = 0;
  /** Who likes the player's own card. */
  fans = 0;

  init(): void {
    this.maxCaplv = fanLimit();
    const { upgradeTempCate } = TemplateManager;
    const cards = upgradeTempCate?.getSubTempByMasType(MasterType.EXCLUSIVE_CARD) ?? {};
    for (const [subType, { 1: temp }] of Object.entries(cards)) {
      const rank = upgradeTempCate?.getTempByParams(MasterType.EXCLUSIVE_CARD_RANK, subType, 1);
      if (!temp || !rank) continue;
      const card = Object.assign(GObj.create(ExclusiveVo), { temp, rank });
      if (!card.isServer) continue;
      const goods = Number.parseInt(String(temp.cost), 10);
      card.count = heldCount(goods);
      this.itemDict[goods] = card;
      this.tidDict[subType] = card;
      const group = Number(temp.p1);
      this.allDict[group] ??= [];
      this.allDict[group].push(card);
      this.allinfoDict.push(card);
    }
  }

  get grades(): Record<string, number> {
    return Object.fromEntries(this.allinfoDict.map(({ subType, grade }) => [subType, grade]));
  }

  /** The cards whose bundles are on sale, by sub type. */
  get open(): Record<string, boolean> {
    return Object.fromEntries(
      this.allinfoDict.flatMap(({ subType, open }) => (open ? [[subType, open]] : [])),
    );
  }

  datasSort(a: ExclusiveVo, b: ExclusiveVo): number {
    return (a.temp.sort ?? 0) < (b.temp.sort ?? 0) ? -1 : 1;
  }

  /** The player's own card first, then the one whose looks are worn, then those of the noblest owners. */
  readonly rankSort = (a: ExclusiveVo, b: ExclusiveVo): number =>
    Number(b.isMy) - Number(a.isMy) ||
    Number(b.isWC) - Number(a.isWC) ||
    b.rankVo.vip - a.rankVo.vip ||
    this.datasSort(a, b);

  voSort(a: ExclusiveVo, _b: ExclusiveVo): number {
    return a.isRed ? -1 : 1;
  }

  /** The third field of a look's model, which is the one on the player. */
  divStr(text: string | number | undefined): string {
    return String(text ?? '').split(ComConst.SPL2)[2] ?? '';
  }

  getP1ExclusiveVoS(group: number, skipsHidden = false): ExclusiveVo[] {
    return (this.allDict[group] ?? []).filter(({ temp }) => !skipsHidden || !temp.hide);
  }

  /** The bundles on sale. */
  getP1ExclusiveBuy(skipsBought = false): ExclusiveVo[] {
    return Object.keys(this.open)
      .flatMap((subType) => this.tidDict[subType] ?? [])
      .filter(({ isBuy, isCharge }) => isBuy && !(skipsBought && isCharge));
  }

  /** Whether all looks of a card are worn now. */
  getIsUse(subType: number): boolean {
    const looks = looksOf(this.tidDict[subType]);
    return looks.length > 0 && looks.every(isWorn);
  }

  isHide(tid: number): boolean {
    const look =
      TemplateManager.upgradeTempCate?.getGradeTempByTId(tid) ?? TemplateManager.getAppellTempById(tid);
    return look?.hide === HIDDEN;
  }

  /** The player has more or fewer of some goods. */
  upgradeGoodsNum(goodsId: number, count: number): void {
    const card = this.itemDict[goodsId];
    if (card) card.count = count;
  }
}

/** The ids of all that belongs to a card. */
export const looksOf = (card: ExclusiveVo | undefined): number[] =>
  String(card?.temp.p6 ?? '')
    .split(ComConst.SPL1)
    .flatMap((id) => Number(id) || []);

export function isWorn(look: number): boolean {
  if (TemplateManager.getAppellTempById(look)) return App.playerVo.apid === look;
  const [master, subType] = [UpgradeTemplate.getMasterTypeByTid(look), UpgradeTemplate.getSubTypeByTid(look)];
  const companion = App.imm.getImmTypeBySkinType(master);
  return (worn[master]?.() ?? App.imm.getImmInfoByType(companion)?.use) === subType;
}

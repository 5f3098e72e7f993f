import { contributedTable } from '#core/contributions';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { moneyGoods } from '#core/goods/money';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { PathConst } from '#core/tables/PathConst';
import { resources, type Texture } from '#engine';
import { iconFolders } from './iconFolders.ts';
import { goodsMoneyIcons, inlineIcons, moneyIcons, moneyKey } from './moneyIcons.ts';

type IconId = string | number | null | undefined;
/** An address or a sheet key, for the source of a picture. */
export type IconGetter = (...ids: IconId[]) => string;
export type IconGetters = Record<keyof typeof iconFolders, IconGetter>;

declare module '#core/contributions' {
  interface Feature {
    /** Getters of `IconManager` whose pictures lie elsewhere than in the getter's folder. */
    icons?: Partial<IconGetters>;
  }
}

const addressOf = (path: string) => ComConst.RES_URL + path + FileConst.png;
const iconPath = (name: IconId) => addressOf(PathConst.PATH_ICON + name);
const goodsIcon = (tid: IconId) => iconPath(TemplateManager.getGoodsTempsById(Number(tid))?.icon ?? 0);
const textureOf = (key: string | undefined) =>
  (key === undefined ? undefined : resources.get<Texture>(moneyKey(key))) ?? null;

const money = {
  /** The sign for a key in curly braces within a text. */
  getIcon: (key: string) => textureOf(inlineIcons[key]) ?? undefined,
  getIconByMoneyType: (type: number) => textureOf(moneyIcons[type]?.icon),
  getGrayByMoneyType: (type: number) => textureOf(moneyIcons[type]?.gray),
  getTidByMoneyType: (type: number) => moneyGoods(type),
  getIconByMoneyTid: (tid: number) => textureOf(goodsMoneyIcons[tid]),
};

const goods = {
  /** By the `icon` of a goods template. */
  getGoodsIconURL: iconPath,
  getGoodsBigIconURL: goodsIcon,
  getGoodsSmallIconSrc: goodsIcon,
  /** The small picture beside a price: a sign of money, or the goods' own icon. */
  getSmallIcon: (tid: IconId) => {
    const sign = goodsMoneyIcons[Number(tid)];
    return sign ? moneyKey(sign) : goodsIcon(tid);
  },
  getSmallIconByTid: (tid: IconId) => goods.getSmallIcon(tid),
  getSkillIconById: (id: IconId) => addressOf(PATH.skill_icon + id),
  getQuaFrame: (quality: number) => GoodsQuality.getQualityTexture(quality),
  getQuaIcon: (quality: number) => GoodsQuality.getQuaIconByStar(quality),
  getBigQuaIcon: (quality: number) => GoodsQuality.getQuaBannerByStar(quality),
  getQuaSmallTag: (quality: number) => GoodsQuality.getQuaSmallIconByStar(quality),
};

/** Names of animations, for the effect factory. */
const animations = {
  getHeadBgAnimation: (name: IconId) => `headframe_${name}`,
  getAppellAnimation: (name: IconId) => `title_${name}`,
};

/** Pictures named by several ids join them: (1, 3) is "1_3.png". */
const getters = Object.fromEntries(
  Object.entries(iconFolders).map(([getter, folder]) => [
    getter,
    (...ids: IconId[]) =>
      iconPath(`${folder}/${ids.filter((id) => id !== null && id !== undefined).join('_')}`),
  ]),
) as IconGetters;

/** Turns ids, types and keys into the source of a picture. */
export const IconManager = { ...getters, ...animations, ...money, ...goods };

/** Takes the getters that features bring. */
export function registerIcons(): void {
  Object.assign(IconManager, contributedTable('icons'));
}

import { GoodsQuality } from '../data/GoodsQuality.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import { neighbour } from '../neighbours.ts';
import { MasterType } from '../tables/MasterType.ts';
import { Language } from '../text/Language.ts';

/** A piece of the player's growth, shown to the world in the chat. */
export interface ItemShow {
  /** Master type, sub type and grade of its template. */
  mt: number;
  st: number;
  gr: number;
  star?: number;
  /** A progress or title; "1" where there is none. */
  pro?: string;
  /** Its fighting power. */
  cap?: number;
  sw?: number;
  sumCap?: number;
  /** The stars of those who teach a beast's skills, in their order: "12|5|0|0|40". */
  multiNum?: string;
  /** For each skill of a beast "1" when it has a level, else "0". */
  skillStatus?: string;
}

/** To show pieces of these master types costs a horn, */
export const BY_HORN: readonly number[] = [
  MasterType.KNIGHT_COLLECTION_CARD,
  MasterType.DIFF_GOD_CARD,
  MasterType.SPECIAL_EQUIPMENT,
  MasterType.SOUL_RING,
];
/** unless the player has this VIP grade. */
export const HORNLESS_VIP = 2;

declare module '#core/contributions' {
  interface Feature {
    /** Popups that show such a piece as their player has it, by master type. All others have one popup. */
    itemShows?: Record<number, string>;
  }
}

const beasts = neighbour('animalsManager', {
  getAnimalLvAndStarByTotalLv: (total: number): readonly number[] => [total, 0],
});

/** What is shown, as markup; the empty text for a piece that has no template. */
export function describeShow(item: ItemShow | undefined): string {
  const temp = item && TemplateManager.upgradeTempCate?.getTempByParams(item.mt, item.st, 1);
  if (!temp) return '';
  const { mt, gr, star = 0 } = item;
  const { name = '' } = temp;
  if (mt === MasterType.BEAST) {
    const [level, stars] = beasts.getAnimalLvAndStarByTotalLv(gr);
    return Language.getString(
      'am_7',
      GoodsQuality.getColorStringByQuality(temp.qua || 1),
      name,
      level,
      stars,
    );
  }
  if (mt === MasterType.GODDESS_BODY) {
    const names = String(temp.p5 ?? '').split(',');
    return Language.getString('chat35', GoodsQuality.getColorByGoddessStar(star), names[star] ?? '', gr);
  }
  const quality = UpgradeTemplate.getQualityByTid(temp.tid);
  return Language.getString('chat35', GoodsQuality.getColorStringByQuality(quality), name, gr);
}

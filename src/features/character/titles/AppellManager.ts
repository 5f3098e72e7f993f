import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { AppellTemp } from '#core/tables/templates';

/** Not in any list, and only for those who have it or could. */
const NEVER = 2;
const SECRET = 1;

/** The player's titles. How each of them stands is written into its own template. */
export class AppellManager {
  /** The fighting power of all titles together. */
  totalCap = 0;

  get all(): AppellTemp[] {
    return Object.values(TemplateManager.allTemplateData?.appelltemp ?? {});
  }
}

export const isActive = ({ isact }: AppellTemp) => isact === 1;

/** The goods that give a title lie in the bag. */
export const isActivatable = (title: AppellTemp) =>
  !isActive(title) && !!title.isopen && !!title.p5 && heldCount(Number(title.p5)) > 0;

export const isRaisable = (title: AppellTemp) =>
  isActive(title) &&
  !!title.p4 &&
  (title.grade ?? 0) < MaxLevel.BIG_APPELL_MAX_LEVEL &&
  heldCount(Number(title.p4)) > 0;

/** Whether the player sees a title. Some exist only on certain channels. */
export function isListed(title: AppellTemp, channel: string | undefined): boolean {
  if (!title.isopen || title.hide === NEVER) return false;
  if (isActive(title) || isActivatable(title)) return true;
  const channels = title.showsn.split(',');
  return title.hide !== SECRET && (channels.includes('all') || channels.includes(channel ?? ''));
}

/** The worn one first, then what can be had or raised, then the player's own; the rest in its order. */
export function sorted(titles: readonly AppellTemp[], worn: number): AppellTemp[] {
  const ranks: ((title: AppellTemp) => boolean)[] = [
    ({ tid }) => tid === worn,
    (title) => isActivatable(title) || isRaisable(title),
    isActive,
    () => true,
  ];
  const rankOf = (title: AppellTemp) => ranks.findIndex((test) => test(title));
  return titles.toSorted((a, b) => rankOf(a) - rankOf(b) || a.tid - b.tid);
}

import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';

/** The pieces of the bag that can be offered for the golden piece that the player wants. */
export function offersFor(slot: number): GoodsInfo[] {
  const { step, star } = App.store.currStoreVo ?? { step: 0, star: 0 };
  const quality = star > 1 ? GoodsQuality.QUALITY_11 : GoodsQuality.QUALITY_6;
  return App.goods.searchStoreEquip(step, quality, star - 1, slot);
}

/** What has to be offered, in words; peak rebirths count anew. */
function offerText(normal: [first: TextKey, later: TextKey], peak: [first: TextKey, later: TextKey]) {
  const { step, star } = App.store.currStoreVo ?? { step: 0, star: 0 };
  const past = step - MaxLevel.REVOLVE_LEFE_NORMAL_STEP;
  const [turn, [first, later]] = past > 0 ? [past, peak] : [step, normal];
  return { turn, star, key: star > 1 ? later : first };
}

/** Says what the golden piece is made of. */
export function recipeText(): string {
  const { turn, star, key } = offerText(['store136', 'store137'], ['store150', 'store151']);
  const values = star > 1 ? [turn, star - 1, turn, star] : [turn, turn, star];
  return Language.getString(key, ...values);
}

/** Says which pieces can be chosen. */
export function choiceText(): string {
  const { turn, star, key } = offerText(['store141', 'store142'], ['store152', 'store153']);
  return Language.getString(key, ...[turn, star, turn, star - 1].slice(0, star > 1 ? 4 : 3));
}

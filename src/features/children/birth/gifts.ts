import { TemplateManager } from '#core/data/TemplateManager';

/** What comes after so many births. */
export interface BornGift {
  index: number;
  /** The goods of a title. */
  tid: number;
  /** Births that it takes. */
  value: number;
}

export const GIFTS = 159;

export function bornGifts(): BornGift[] {
  const gifts: BornGift[] = [];
  for (let index = 1; ; index++) {
    const text = TemplateManager.getPreviewByTypeId(GIFTS, index);
    if (!text) return gifts;
    const [tid, value] = text.split(',').map(Number);
    gifts.push({ index, tid, value });
  }
}

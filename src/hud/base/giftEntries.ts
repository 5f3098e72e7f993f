import { App } from '#core/App';
import { type Gifts, giftDot } from '#widgets/gifts/Gift';
import type { Entry } from './entries.ts';

declare module '#widgets/gifts/Gift' {
  interface GiftEntry extends Partial<Omit<Entry, 'type' | 'dot'>> {}
}

/** For the `entries` of a feature: the buttons that lead to its gifts, each until its gift is taken. */
export function giftEntries(gifts: Gifts): Entry[] {
  return Object.entries(gifts).flatMap(([screen, gift]): Entry[] => {
    const { entry } = gift;
    if (!entry) return [];
    const { rule, events: known = [] } = giftDot(gift);
    const { bar = 'top', open = () => App.ui.openMain(screen), events = [] } = entry;
    const show = () => (entry.show?.() ?? true) && !gift.isTaken();
    return [{ ...entry, bar, open, dot: rule, show, events: [...known, ...events] }];
  });
}

import type { Load } from '#core/loadClass';
import type { Gift, Gifts } from './Gift.ts';
import type { GiftFrame } from './GiftFrame.ts';

type Screen = Load<new (id?: string) => GiftFrame>;

/** The screen of a gift, or the `view` of a tab. Its look has the given name. */
export const giftScreen =
  (name: string, gift: Gift): Screen =>
  async () => {
    const { GiftFrame } = await import('./GiftFrame.ts');
    class OwnFrame extends GiftFrame {
      override readonly gift = gift;
    }
    return Object.defineProperty(OwnFrame, 'name', { value: name });
  };

/** For the `frames` of a feature: a screen for each of its gifts. */
export const giftScreens = (gifts: Gifts): Record<string, Screen> =>
  Object.fromEntries(Object.entries(gifts).map(([name, gift]) => [name, giftScreen(name, gift)]));

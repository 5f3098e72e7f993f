import { ShopItemRenderer } from './ShopItemRenderer.ts';

/** The one offer above the boards, with the only large button. */
export class ShopOffer extends ShopItemRenderer {
  protected override readonly inks = [0xfff6e2, 0xffc9b8] as const;

  /** There is room for two lines. */
  protected override showName(name: string): void {
    this.nameTxt.text = name;
  }
}

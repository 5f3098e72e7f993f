/*
 * Renders one early opening: an icon, what opens, and what it takes otherwise. Both texts pass
 * through words, because an entry may hold the words themselves or the keys of texts; the entries
 * built in content.ts hold keys.
 */
import { words } from '#activities/words';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { EarlyOpening } from './earlyOpenings.ts';

/** A feature that opens early, and what it takes otherwise. */
export class VipOpenSmallItemView extends BaseItemRenderer<EarlyOpening | undefined> {
  declare limitLab: Label;
  declare vipLab: Label;
  declare imageIcon: ImageIcon;

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    this.limitLab.text = words(data.desc);
    this.vipLab.text = words(data.vipopen);
    this.imageIcon.source = IconManager.getVipOpenIcon(data.pic);
  }
}

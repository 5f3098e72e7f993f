/*
 * Shows what something gives now beside what it gives next, and centres the first half when
 * nothing follows. Both head and show only store their texts and then call initData, which draws
 * everything from that store, so the two may come in either order.
 */
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';

/** Between the middle and that of each side. */
const ASIDE = 100;

/** What something gives now and next, under headings; without something next, that stands alone. */
export class GainsView extends BaseUI {
  declare currGroup: DisplayObject;
  declare currDescLab: Label;
  declare currAttrLab: Label;
  declare arrowImg: DisplayObject;
  declare nextGroup: DisplayObject;
  declare nextDescLab: Label;
  declare nextAttrLab: Label;

  private texts = { heads: [] as TextKey[], now: '', next: undefined as string | undefined };

  /** The keys of both headings. */
  head(...heads: [now: TextKey, next: TextKey]): void {
    this.texts.heads = heads;
    this.initData();
  }

  show(now: string, next: string | undefined): void {
    Object.assign(this.texts, { now, next });
    this.initData();
  }

  override initData(): void {
    // Calls that come before the parts are ready stop here, yet lose nothing, since their texts
    // are already stored.
    if (!this.initFinish) return;
    const { heads, now, next } = this.texts;
    const [currHead = '', nextHead = ''] = heads.map((key) => Language.getString(key));
    this.currDescLab.text = currHead;
    this.nextDescLab.text = nextHead;
    this.currAttrLab.text = now;
    this.nextAttrLab.text = next ?? '';
    // With a next text the current half stands at -100, without one at 0. An empty string counts
    // as no next, here and in the line below.
    this.currGroup.horizontalCenter = next ? -ASIDE : 0;
    for (const part of [this.arrowImg, this.nextGroup]) showPart(part, !!next);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GainsView: GainsView;
  }
}

registerPart('GainsView', GainsView);

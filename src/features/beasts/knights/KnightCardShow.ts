import type { ItemShow } from '#core/chat/ItemShow';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { StarRow } from '#widgets/base/StarRow';
import { setScene } from '#widgets/figure/SceneView';

/** A card of a collection that somebody shows to the world. */
export class KnightCardShow extends PopUI {
  declare ownerLab: Label;
  declare starView: StarRow;
  declare gradeLab: Label;
  declare proLab: Label;
  private shown: readonly [item: ItemShow, owner: string] | undefined;

  override preData(item: ItemShow, owner = ''): void {
    this.shown = [item, owner];
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.shown) return;
    const [{ mt, st, gr, star = 0, cap = 0, pro = '' }, owner] = this.shown;
    const { tid = 0, name } = templateOf({ master: mt }, st) ?? {};
    setScene(this, {
      name,
      note: Language.getString('card_power'),
      value: cap,
      relic: IconManager.getCollKnightHeadIconByTid(tid),
    });
    this.ownerLab.text = Language.getString('chat_shown_by', owner);
    this.starView.stars = star;
    this.gradeLab.text = Language.getString('public028', gr);
    this.proLab.text = Language.getString('knights_gathered', pro);
  }
}

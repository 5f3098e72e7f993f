/*
 * Draws a popup about somebody's card from the message alone. Master type and card number find the
 * template, which gives name and picture, while power, level, stars and progress are shown as they
 * were sent. The viewer's own record is not read, so the figures stay those of the owner.
 */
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

  protected override draw({ mt, st, gr, star = 0, cap = 0, pro = '' }: ItemShow, owner = ''): void {
    // Without a template the picture falls back to tid 0 and the name stays undefined.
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

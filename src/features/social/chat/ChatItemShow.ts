/*
 * Shows a piece from the chat in a popup, with its owner, grade and power. Drawing stores the
 * item, the owner and the chat line, then updateView finds the template and chooses between a
 * figure and a picture of goods. Subclasses can replace updateView and still use showPiece to fill
 * the scene.
 */
import type { ItemShow } from '#core/chat/ItemShow';
import { contributions } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { modelOf } from '#core/growth/Look';
import type { ChatVO } from '#core/player/ChatVO';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { setScene } from '#widgets/figure/SceneView';
import type { Subject } from '#widgets/figure/SubjectView';

/** Something that a player shows to the world, in large. */
export class ChatItemShow extends PopUI {
  declare ownerLab: Label;
  declare gradeLab: Label;
  protected item: ItemShow | null = null;
  protected owner = '';
  protected line: ChatVO | null = null;

  /**
   * The arguments come untyped and each may be left out. They are brought to null or an empty
   * string here, so the other methods need not deal with undefined.
   */
  protected override draw(item?: unknown, owner?: unknown, line?: unknown): void {
    this.item = (item ?? null) as ItemShow | null;
    this.owner = String(owner ?? '');
    this.line = (line ?? null) as ChatVO | null;
    this.updateView();
  }

  protected updateView(): void {
    const { item } = this;
    // Labels can't be filled before the view is ready, and without an item there is nothing to
    // show.
    if (!this.initFinish || !item) return;
    // The template is taken at grade 1, whatever grade the piece has; the real grade comes from
    // item.gr.
    const template = TemplateManager.upgradeTempCate?.getTempByParams(item.mt, item.st, 1);
    if (!template) return;
    this.ownerLab.text = Language.getString('chat_shown_by', this.owner);
    this.gradeLab.text = Language.getString('public028', item.gr);
    this.showPiece(template.name ?? '', this.subjectOf(item, template));
  }

  protected showPiece(name: string, subject: Subject): void {
    // The subject is spread last, so its figure or relic joins the common fields. A piece without
    // a power shows 0.
    setScene(this, { name, note: Language.getString('card_power'), value: this.item?.cap ?? 0, ...subject });
  }

  /** What can be worn or ridden is seen by itself; the rest by the goods that it began as. */
  private subjectOf({ mt }: ItemShow, template: UpgradeTemp): Subject {
    // Looks are gathered from all features that contribute them, and the first row whose master
    // equals mt wins.
    const look = contributions('looks')
      .flatMap((rows) => Object.values(rows))
      .find(({ master }) => master === mt);
    // The model can depend on the sex of the one who spoke; without a chat line it is taken as 1.
    if (look) return { figure: { [look.part]: modelOf(look, template, this.line?.sex ?? 1) } };
    // An empty or missing cost falls back to p1. parseInt reads the leading number, so '1203,5'
    // gives 1203.
    const goods = TemplateManager.getGoodsTempsById(
      Number.parseInt(String(template.cost || template.p1), 10),
    );
    // Unknown goods get the 'treasure' picture instead of an empty place.
    return { relic: goods ? IconManager.getGoodsIconURL(goods.icon) : 'treasure' };
  }
}

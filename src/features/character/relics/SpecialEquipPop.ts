/*
 * Shows one relic in a popup, in two modes that draw() picks by what it is given. A number means
 * the player's own relic: its grade comes from the relics growth, and the controls for raising it
 * are filled in. An ItemShow from the chat means somebody else's: grade, power and the line about
 * the pair come from that object, and the controls are hidden. Updates of relics or goods lead to
 * a redraw.
 */
import type { ItemShow } from '#core/chat/ItemShow';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { askToShow } from '#widgets/chat/showInChat';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { pairGrade, relics } from './relics.ts';

/** One of the player's two relics; or somebody else's, as the chat shows it. */
export class SpecialEquipPop extends PopUI {
  declare nowNext: NowNext;
  declare suitLab: Label;
  declare statusLab: Label;
  declare costLine: CostLine;
  declare advanceBtn: RaiseButton;
  declare showBtn: Button;
  declare ownGroup: DisplayObject;
  private relic = 0;
  private equipTemp: UpgradeTemp | undefined;
  private showData: ItemShow | undefined;

  /** Somebody else's. */
  get isShowEquip(): boolean {
    return !!this.showData;
  }

  /**
   * Without an argument the first relic is shown.
   */
  protected override draw(shown: number | ItemShow = 1): void {
    // Set anew on every draw, also to undefined, since grade and isShowEquip read it and would
    // otherwise keep answering for a relic shown before.
    this.showData = typeof shown === 'object' ? shown : undefined;
    this.relic = typeof shown === 'object' ? Number(shown.st) : shown;
    this.equipTemp = templateOf(relics, this.relic);
    const { equipTemp: template, grade, relic, showData } = this;
    // Returns before anything is written, so an unknown relic leaves the labels as they were.
    if (!template) return;
    // The value takes the first number that is not zero: the power that the chat sent, then p1 of
    // the attributes. Math.max lets a sleeping relic of grade 0 preview what grade 1 brings, and
    // the note says that it is a preview.
    setScene(this, {
      name: template.name,
      note: Language.getString(grade ? 'power_held' : 'power_preview'),
      value: Number(showData?.cap) || attributesAt(relics, relic, Math.max(grade, 1))?.p1 || 0,
      relic: String(template.p5),
    });
    this.statusLab.text = grade ? `+${grade}` : this.hint;
    this.statusLab.textColor = GoodsQuality.getColorByQuality(template.qua ?? 1);
    this.suitLab.text = String(showData?.pro ?? '');
    showPart(this.ownGroup, !showData);
    showPart(this.showBtn, !showData);
    // updatePoint() works with the player's own state, so it must not run for a relic from the
    // chat.
    if (!showData) this.updatePoint();
  }

  override initEvent(): void {
    this.showBtn.addEventListener(Events.TOUCH_TAP, this.__showHandler, this);
    this.listen([GEvent.SPECIAL_EQUIP_UPDATE, GEvent.GOODS_UPDATE], this.redraw);
  }

  private get grade(): number {
    // Any grade that was sent wins, even 0, because ?? falls through only when there is none.
    return Number(this.showData?.gr ?? relics.grade(relics.state(), this.relic));
  }

  /** What a relic that still sleeps waits for. */
  private get hint(): string {
    // A relic that can be woken at once says so. Otherwise the hint names the goods in p1, the
    // same that relics.ts asks for at grade 0.
    if (canRaise(relics, this.relic)) return Language.getString('445');
    const seal = TemplateManager.getGoodsTempsById(Number(this.equipTemp?.p1));
    return Language.getString('relics_awakened_by', seal?.name ?? '');
  }

  private updatePoint(): void {
    const { relic, grade } = this;
    const { is, cost } = this.advanceBtn.raise(relics, relic);
    this.nowNext.follow(relics, relic, { attack: attackMean });
    this.costLine.cost = cost;
    // At the top there is no next grade to pay for, so the cost line goes.
    showPart(this.costLine, is !== 'top');
    const isReady = canRaise(relics, relic);
    // Three labels: one for a relic that is already awake, one for a sleeping one that can be
    // woken now, and one for a sleeping one that cannot.
    this.advanceBtn.label = Language.getString(grade ? 'public008' : isReady ? 'public012' : 'mount14');
  }

  private __showHandler(): void {
    const { grade, relic, equipTemp } = this;
    // These are the fields that draw() reads back when the popup opens from the chat: st chooses
    // the relic, gr its grade, cap its power.
    askToShow(equipTemp?.name ?? '', {
      mt: MasterType.SPECIAL_EQUIPMENT,
      st: relic,
      gr: grade,
      star: pairGrade(),
      cap: attributesAt(relics, relic, grade)?.p1 ?? 0,
      pro: '',
    });
  }
}

/*
 * Draws a popup for one look: its figure, grade and power in the scene, a note below, and a button
 * with its cost for the next grade. Opening it turns the master and subtype into a look, keeps
 * both in fields, subscribes to changes and draws once. From then on each event of the look or of
 * the goods runs the same redraw, which reads the grade afresh instead of keeping it.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { type Look, type Wearable, wearableBy } from '#core/growth/Look';
import { costOf } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Label, parseMarkup } from '#engine';
import { onRise } from '../../base/onRise.ts';
import { PopUI } from '../../base/PopUI.ts';
import type { CostLine } from '../../dialogs/CostLine.ts';
import { showPart } from '../../dialogs/showPart.ts';
import { setScene } from '../../figure/SceneView.ts';
import type { NowNext } from '../NowNext.ts';
import type { RaiseButton } from '../RaiseButton.ts';
import { figureOf, noteOf } from './figureOf.ts';

const INTERVAL = 100;
/** From the middle of the screen. */
const OVER_FIGURE = -130;

/** Each grade has room for more pills. */
function pillNote({ soulPill, shared }: Look, { p1, p2 }: UpgradeTemp): string {
  const pill = TemplateManager.getGoodsTempsById(soulPill())?.name ?? '';
  // Shared pills take their number from p1, others from p2; a missing or non-numeric one counts as
  // 0.
  return Language.getString('mount05', pill, Number(shared ? p1 : p2) || 0);
}

/** Raises a look grade by grade, and activates it where no page does. */
export class LookUpFrame extends PopUI {
  declare descLab: Label;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  private look: Wearable | undefined;
  private subType = 0;

  protected override draw(master: number, subType: number): void {
    const look = wearableBy(master, subType);
    this.look = look;
    this.subType = subType;
    // Without a look nothing is subscribed or drawn.
    if (!look) return;
    this.listen([look.event, GEvent.GOODS_UPDATE], this.updateView);
    // A function and not a number, so that the grade can be read again after a change.
    const grade = () => look.raise.grade(look.state(), subType);
    onRise(this, look.event, grade, () =>
      App.uiEffFactory.showEffect(EffectData.ITEM_UPGRADE_MC, INTERVAL, 0, OVER_FIGURE),
    );
    this.nowNext.follow(look.raise, subType, { lines: 3 });
    this.updateView();
  }

  private updateView(): void {
    const { look, subType } = this;
    // Undefined without a look as well as without a template; either way what was drawn before
    // stays.
    const template = look && templateOf(look.raise, subType);
    if (!template) return;
    const grade = look.raise.grade(look.state(), subType);
    setScene(this, {
      name: template.name,
      note: noteOf(grade),
      value: NumberUtil.grouped(Math.round(look.power(look.state(), subType))),
      figure: figureOf(look, template),
    });
    // Only null or undefined from raiseNote falls through to the pill note. An empty string counts
    // as an answer and hides the label.
    const note = look.raiseNote?.(subType) ?? ('soulPills' in look ? pillNote(look as Look, template) : '');
    this.descLab.textFlow = parseMarkup(note);
    showPart(this.descLab, !!note);
    // The page speaks of the look at its top; here the usual notice does.
    const { is } = this.upgradeBtn.raise({ ...look.raise, texts: look.upTexts ?? {} }, subType);
    this.upgradeBtn.labelKey = grade ? 'store087' : 'public012';
    showPart(this.costLine, is !== 'top');
    this.costLine.cost = costOf(look.raise, subType, grade);
  }
}

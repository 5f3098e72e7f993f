import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { costOf, player } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '../base/PopUI.ts';
import type { CostLine } from '../dialogs/CostLine.ts';
import { showPart } from '../dialogs/showPart.ts';
import { type Scene, setScene } from '../figure/SceneView.ts';
import { followGrowth } from './followGrowth.ts';
import type { NowNext, NowNextStyle } from './NowNext.ts';
import type { RaiseButton } from './RaiseButton.ts';

const INTERVAL = 100;
/** From the middle of the screen. */
const OVER_SUBJECT = -130;

/**
 * Raises one part of a growth, which it is opened with: the part in large, what it gives now and a grade on, and the
 * press that raises it. Its skin is a `RaiseLook`:
 *
 *     class HelmPopup extends RaisePopup {
 *       protected override readonly growth = helms;
 *       protected override sceneOf(helm: number) { return { name: …, relic: … }; }
 *     }
 */
export abstract class RaisePopup extends PopUI {
  declare nowNext: NowNext;
  declare descLab: Label;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  protected abstract readonly growth: Growth;
  protected readonly style: NowNextStyle = { lines: 3, attack: attackMean };
  /** The first grade that is celebrated when it is reached. */
  protected readonly celebrates: number = 1;
  protected part = 0;
  private shown = { part: 0, grade: 0 };

  /** What the land shows of the part. */
  protected abstract sceneOf(part: number, grade: number): Scene;

  /** Markup under what it gives, such as what it still waits for. */
  protected noteOn(_part: number, _grade: number): string {
    return '';
  }

  protected get grade(): number {
    return this.growth.grade(player.stateOf(this.growth), this.part);
  }

  protected override draw(part?: unknown): void {
    this.part = Number(part) || 0;
    this.updateView();
  }

  override initEvent(): void {
    followGrowth(this, this.growth, () => this.updateView());
    this.listen(GEvent.GOODS_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  /** A part that there isn't shows nothing. */
  protected updateView(): void {
    const { growth, part, grade } = this;
    if (!this.initFinish || !part || !templateOf(growth, part)) return;
    if (this.shown.part === part && this.shown.grade < grade && grade >= this.celebrates)
      App.uiEffFactory.showEffect(EffectData.ITEM_UPGRADE_MC, INTERVAL, 0, OVER_SUBJECT);
    this.shown = { part, grade };
    setScene(this, this.sceneOf(part, grade));
    this.nowNext.follow(growth, part, this.style);
    const note = this.noteOn(part, grade);
    this.descLab.textFlow = parseMarkup(note);
    showPart(this.descLab, !!note);
    const { is } = this.upgradeBtn.raise(growth, part);
    this.upgradeBtn.label = Language.getString(grade ? 'store087' : 'public012');
    const cost = costOf(growth, part, grade);
    this.costLine.cost = cost;
    showPart(this.upgradeBtn, is !== 'top');
    showPart(this.costLine, is !== 'top' && cost.length > 0);
  }
}

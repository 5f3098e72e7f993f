/*
 * Shows the champion couple from page 0 of the couples' ranking, or a note when there is none.
 * askPage draws at once with what is known and again when the page arrives, so updateView has to
 * cope with empty records and with being called repeatedly.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import type { RankVO } from '#core/ranks/records';
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { askPage } from './CpArenaRankView.ts';

/** The couple that has won the last week, in all its looks, with the stars of its tokens. */
export class CpArenaRankChampionView extends BaseUI {
  declare championGroup: DisplayObject;
  declare figureView1: SubjectView;
  declare figureView2: SubjectView;
  declare nameLab1: Label;
  declare nameLab2: Label;
  declare tokenGroup: DisplayObject;
  declare tokenList: List;
  declare noneLab: Label;

  override initData(): void {
    askPage(this, RankType.COUPLES_SPORT_RANK, 0, (record) =>
      this.updateView(record?.cpRole1 ?? {}, record?.cpRole2 ?? {}),
    );
  }

  private updateView(one: Partial<RankVO>, other: Partial<RankVO>): void {
    // Both names are needed; a page that has not come yet gives two empty records and so the note.
    // The names can be used without a check further down because of this.
    const isTold = !!one.name && !!other.name;
    showPart(this.championGroup, isTold);
    showPart(this.noneLab, !isTold);
    if (!isTold) return;
    // Takes entry 1 of each kind of token and leaves out those that are missing or hidden. Of
    // three kinds, one shown, one hidden and one without entry 1, a single token is listed.
    const tokens = Object.values(
      TemplateManager.upgradeTempCate.getSubTempByMasType(MasterType.COUPLE_TOKEN_KIND) ?? {},
    ).flatMap(({ 1: kind }) => (kind && !kind.hide ? kind : []));
    this.figureView1.show({ figure: figureOfPlayer(one) });
    this.figureView2.show({ figure: figureOfPlayer(other) });
    this.tokenList.dataProvider = new ArrayCollection(tokens);
    showPart(this.tokenGroup, tokens.length > 0);
    this.nameLab1.text = Language.getString('public020', one.name!);
    this.nameLab2.text = Language.getString('public020', other.name!);
  }
}

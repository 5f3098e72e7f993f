/*
 * Draws the whole ladder anew from one number, the count of ranks reached, whenever the ranks or
 * the rebirth grade change. That count decides which items are lit, where the red dot stands, the
 * power in the scene and the realm text beside the button. updateView then selects the rank that
 * comes next, and updateRank fills in the texts of the selection. A tap on another rank runs
 * updateRank alone.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { attributesAt } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import './GodRankItem.ts';
import './GodRankSkillItem.ts';
import { effectOf, godRanks, godSkill, realmFor } from './ranks.ts';

const LADDER = 1;

/** The ladder of the god ranks around the player, and the god skills that come with them. */
export class GodRankFrame extends BaseUI {
  /**
   * These fields get no value here; the names match the ids of the parts in the skin, and renaming
   * one means renaming both.
   */
  declare itemList: List;
  declare skillList: List;
  declare ownView: SubjectView;
  declare rankLab: Label;
  declare attrLab: Label;
  declare realmLab: Label;
  declare ascendBtn: RaiseButton;
  /**
   * One collection for the life of the frame: its contents are replaced while the list keeps its
   * data provider.
   */
  private readonly ranks = new ArrayCollection<{ index: number; isActive: boolean; dot: boolean }>();

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.ownView.show({ figure: ownFigure() });
    this.itemList.dataProvider = this.ranks;
    // The skill items need nothing but their index, so this list is filled once and is left alone
    // by updateView.
    const indexes = Array.from({ length: StaticData.GOD_RANK_GRADE }, (_, index) => ({ index }));
    this.skillList.dataProvider = new ArrayCollection(indexes);
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.updateRank, this);
    // The rebirth grade is heard too, since the realm shown beside the button can change without a
    // new god rank.
    this.listen([GEvent.GOD_RANK_UPDATE, GEvent.TURNUP_GRADE_UPDATE], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  /**
   * A count, and so also the index of the next rank: with 3 reached, the ranks 0, 1 and 2 are lit
   * and 3 is next.
   */
  private get reached(): number {
    return App.godRank.info.currPro;
  }

  private updateView(): void {
    const { reached } = this;
    // Ranks count from 0, so reached > last means that the ladder is complete.
    const last = StaticData.GOD_RANK_GRADE - 1;
    // Asked once for the ladder; only the next rank can carry the dot, and with all reached no
    // index matches.
    const isDue = canRaise(godRanks, LADDER);
    this.ranks.replaceAll(
      Array.from({ length: last + 1 }, (_, index) => ({
        index,
        isActive: index < reached,
        dot: isDue && index === reached,
      })),
    );
    setScene(this, {
      name: reached ? Language.getString('godrank01', reached) : Language.getString('godrank_none'),
      value: NumberUtil.grouped(attributesAt(godRanks, LADDER, reached)?.p1 ?? 0),
    });
    this.ascendBtn.raise(godRanks, LADDER);
    // Without a realm to reach nothing stands beside it.
    if (reached > last) Object.assign(this.ascendBtn, { left: 52, right: 52 });
    this.realmLab.text =
      reached > last ? '' : Language.getString('godrank_realm', standing.realm(), realmFor(reached));
    // Set after the items are replaced. With all ranks reached the last stays chosen, as the count
    // itself would point past the end. An update while another rank is being looked at moves the
    // choice back here.
    this.itemList.selectedIndex = Math.min(reached, last);
    // Called directly, so the texts don't depend on a CHANGE event for a choice made in code.
    this.updateRank();
  }

  /** What the chosen rank brings. */
  private updateRank(): void {
    // A list without a choice has the index -1, which is shown as the first rank.
    const index = Math.max(this.itemList.selectedIndex, 0);
    const skill = godSkill(index);
    const lines = attributeLines(effectOf(skill)).map((line) => `${line.name} +${shownValue(line)}`);
    // A rank without a skill clears the text, so that of the rank before doesn't stay.
    this.rankLab.text = skill?.desc ?? '';
    this.attrLab.text = lines.join('   ');
  }
}

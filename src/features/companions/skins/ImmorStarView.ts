/*
 * Runs the star page of one companion type, which a subclass names in _type. The lineup takes its
 * skins from listed and hands the one to show to itemSelected, which keeps it in selected and
 * redraws scene, stars, skills, comparison, cost and buttons. The rename and chat buttons read
 * selected when tapped, so they work on the skin last shown. SKIN_EVENTS make the lineup update.
 * For pets the page also moves a guide on as it opens and closes.
 */
import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { costOf, headroom } from '#core/growth/raiseState';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { StarRow } from '#widgets/base/StarRow';
import { showInChat } from '#widgets/chat/showInChat';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../../character/skills/guide.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import './ImmorStarSkillItem.ts';
import { offerStar, tellMissing } from './offerStar.ts';
import { SKIN_EVENTS, skinPower, skinScene } from './skinScene.ts';
import { type StarSkill, starSkillsOf } from './starSkills.ts';

const { TYPE_CELESTIAL_PET_STAR, STEP_3, STEP_4 } = GuideConst;

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The page on which the skins of a companion get their stars, and learn a skill with some of them. */
export abstract class ImmorStarView extends BaseUI {
  declare renameBtn: EntryButton;
  declare showBtn: EntryButton;
  declare itemList: LookLineup;
  declare starGroup: StarRow;
  declare skillGroup: List;
  declare nowNext: NowNext;
  declare costItem: CostLine;
  declare upstarBtn: RaiseButton;

  /** The companion type. */
  protected abstract readonly _type: number;
  private selected: ImmotalUpVo | undefined;
  private readonly skills = new ArrayCollection<StarSkill>([]);

  override initView(): void {
    this.renameBtn.artImg.source = 'icons/sign/quill-ink.png';
    this.showBtn.artImg.source = 'icons/sign/megaphone.png';
    this.skillGroup.dataProvider = this.skills;
  }

  override initEvent(): void {
    // The getter throws for an unknown type, so this read fails before a listener is attached.
    const { row } = this;
    // Set before offerStar first runs: that one fills in tellMissing only where whenShort is still
    // unset.
    this.upstarBtn.whenShort = (lack) =>
      SwitchHelps.canOpenFirstVip() ? SwitchHelps.openRecharge() : tellMissing(lack);
    this.renameBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(row.frame, 'ImmRenameView', this._type, this.selected?.subType),
    );
    this.showBtn.addEventListener(Events.TOUCH_TAP, this.__clickShowBntHandler, this);
    this.itemList.follow({
      look: row,
      growth: row.raise,
      listed: () => this.listed(),
      show: (skin) => this.itemSelected(skin),
    });
    this.listen(SKIN_EVENTS, () => this.itemList.update());
  }

  override initData(): void {
    if (this._type === MasterType.PET) guide.execute(TYPE_CELESTIAL_PET_STAR, STEP_3, this.upstarBtn);
  }

  override removeEvent(): void {
    if (this._type === MasterType.PET) guide.execute(TYPE_CELESTIAL_PET_STAR, STEP_4);
  }

  private get row(): Companion {
    const row = companionBy(this._type);
    if (!row) throw new Error(`Nobody brings the companion ${this._type}`);
    return row;
  }

  /** The ordinary ones that have stars. */
  private listed(): ImmotalUpVo[] {
    const { upList = {} } = App.imm.getImmInfoByType(this._type) ?? {};
    // Group 0 holds the ordinary skins. The filter makes a new array, so the sort leaves upList in
    // its own order. Without data for the companion the list is empty.
    return (upList[0] ?? [])
      .filter(({ hide, temp }) => !hide && App.imm.isOpenStar(this._type, temp))
      .sort((a, b) => UpgradeTemplate.sortUpHandler2(a, b));
  }

  private itemSelected(skin: ImmotalUpVo): void {
    const { row, _type } = this;
    const { subType, temp, grade } = skin;
    this.selected = skin;
    setScene(this, skinScene(row, skin));
    this.starGroup.stars = grade;
    // Refills the collection that initView bound to the list, so the list needs no new
    // dataProvider.
    this.skills.replaceAll(starSkillsOf(_type, subType, temp));
    const { limit } = headroom(row.raise, subType);
    // Held back by a limit below the top. With a limit of 5 and a top of 10, a skin at star 5
    // waits and one at star 4 doesn't; where limit and top are both 10, star 10 is simply the end.
    const isWaiting = grade >= limit && limit < row.raise.top(subType);
    this.nowNext.follow(row.raise, subType, {
      waits: isWaiting ? Language.getString('skill129') : undefined,
      grade: (star) => `★${star}`,
      lines: 3,
      attack: attackMean,
      without: (['imm48', 'imm49'] as const).map((key) => Language.getString(key)),
    });
    // No cap is passed, so the skin's own top alone ends the stars here.
    offerStar(this.upstarBtn, row, subType);
    const isTop = grade >= row.raise.top(subType);
    this.costItem.cost = costOf(row.raise, subType, grade);
    showPart(this.costItem, !isTop);
    // Grade 0 means not yet active: such a skin can be neither renamed nor shown in chat.
    for (const button of [this.renameBtn, this.showBtn]) showPart(button, grade > 0);
  }

  private __clickShowBntHandler(): void {
    const { selected, row, _type } = this;
    // No skin has been shown yet, so there is nothing to send.
    if (!selected) return;
    const { subType: st, grade: gr } = selected;
    showInChat({
      mt: row.master,
      st,
      gr,
      star: App.imm.getWakeGrade(_type, st),
      pro: App.imm.getNewName(_type, st) ?? '1',
      cap: skinPower(row, selected) || 1,
      sumCap: 1000,
      sw: 1,
    });
  }
}

/*
 * Shows the talismans of a bond tier by tier, together with the companion's look at that tier.
 * Opening runs draw, which sets the type, the bond and the tier to start on. Then updateBtn builds
 * the tabs if their number has changed, sets the dots and calls updateView for the list and the
 * scene. A tap on a tab stores its place in defaultIndex and runs updateView alone, while the two
 * bond events run updateBtn again.
 */
import { App } from '#core/App';
import { companionBy, modelsOf } from '#core/companions/Companion';
import { LINES } from '#core/companions/lines';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  Events,
  type Group,
  type Label,
  type List,
  ToggleButton,
  ToggleButtonGroup,
  theme,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { type Bond, bondOf, type LifeTalisman, talismansOf } from './bondOf.ts';
import './ImmortalLifeItemView.ts';

/**
 * The bond between the player and one companion of a line. Its talismans stand in tiers, a tab for each that is complete
 * and for the next one, and with each tier the companion looks another way.
 */
export class ImmortalLifeView extends PopUI {
  declare titleLab: Label;
  declare selectGroup: Group;
  declare itemGroup: List;

  private readonly selectBtnGroup = new ToggleButtonGroup();
  private readonly itemArr = new ArrayCollection<LifeTalisman>([]);
  /** The companion type. */
  private _type = 0;
  private bond: Bond | undefined;
  /** The place of the chosen tier, from 0 on. */
  private defaultIndex = 0;
  /**
   * How many tabs have been built. It starts at 0, so the first draw of a bond with tiers builds
   * them.
   */
  private currOpen = 0;

  override initView(): void {
    this.itemGroup.dataProvider = this.itemArr;
  }

  override initEvent(): void {
    this.selectBtnGroup.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.listen([GEvent.IMM_LIFE_FERE, GEvent.IMM_LIFE_PET], this.updateBtn);
  }

  /** Opens on the tier that the player is at. */
  protected override draw(type: number): void {
    this._type = type;
    this.bond = bondOf(type);
    // The tabs getter reads _type and bond, so both have to be set by now. Without a bond this
    // gives -1, and updateBtn returns before using it.
    this.defaultIndex = this.tabs - 1;
    this.titleLab.text = Language.getString(`imm179_${LINES[type]?.talismans}`);
    this.updateBtn();
  }

  override removeEvent(): void {
    this.selectBtnGroup.dispose();
  }

  /** The tiers that are complete, and the next one. */
  private get tabs(): number {
    const { skin = 0, tiers = {} } = this.bond ?? {};
    const complete = App.imm.getImmlifeStatus(this._type, skin) ?? 0;
    // With 2 of 4 tiers complete there are 3 tabs. With all 4 complete the sum would be 5, and the
    // number of tiers holds it at 4.
    return Math.min(complete + 1, Object.keys(tiers).length);
  }

  private updateBtn(): void {
    const { tabs, selectGroup, selectBtnGroup, bond } = this;
    if (!bond) return;
    // While the number stays the same the tabs are kept, and an event refreshes just the dots and
    // the view.
    if (tabs !== this.currOpen) {
      this.currOpen = tabs;
      selectBtnGroup.removeAllButton();
      // Goes over a copy, so the loop doesn't depend on what dispose does to the children.
      for (const old of [...selectGroup.children]) old.dispose();
      for (let tier = 1; tier <= tabs; tier++) selectBtnGroup.addToggleButton(this.createTab(tier));
      showPart(selectGroup, tabs > 1);
      // Selects the place held before the rebuild, so a newly opened tier doesn't pull the player
      // away from the one on show.
      selectBtnGroup.selectedIndex = this.defaultIndex;
    }
    // A child's index plus 1 is its tier, because createTab adds the tabs in order and the skin
    // puts nothing else into this group.
    for (const [index, tab] of selectGroup.children.entries())
      showDot(tab, RedPointUtils.checkImmLifeTogPoint(this._type, bond.skin, index + 1));
    this.updateView();
  }

  private createTab(tier: number): ToggleButton {
    const tab = new ToggleButton();
    tab.skinName = theme.pathOf('ImmortalLifeBtnSkin');
    tab.selIcon = tab.unselIcon = IconManager.getImmLifeIcon(`left_sel_${this._type}_${tier}`);
    // Names count from 0 and tiers from 1, so tier 2 takes names[1]. A tier beyond the names gets
    // an empty label.
    tab.label = this.bond?.names[tier - 1] ?? '';
    return this.selectGroup.addChild(tab);
  }

  private __changeHandler(): void {
    const { selectedIndex } = this.selectBtnGroup;
    // An empty selection is passed over, so that defaultIndex still holds a tier to return to.
    if (selectedIndex < 0) return;
    this.defaultIndex = selectedIndex;
    this.updateView();
  }

  private updateView(): void {
    const { bond, _type, defaultIndex } = this;
    if (!bond) return;
    this.itemArr.replaceAll(talismansOf(_type, bond, defaultIndex + 1));
    this.showAvatar(bond);
  }

  /** One that has several looks has another one for each tier. */
  private showAvatar({ skin, names }: Bond): void {
    const { _type, defaultIndex } = this;
    const template = App.imm.getImmInfoByType(_type)?.stempDict[skin];
    const row = companionBy(_type);
    if (!template || !row) return;
    const models = modelsOf(template);
    // With several models, the first tier (defaultIndex 0) takes models[1], and models[0] stands
    // for no tier. With a single one the evolution status is the index, and if nothing is found
    // there the default avatar steps in.
    const model = models.length > 1 ? models[defaultIndex + 1] : models[App.imm.getImmEvoStatus(_type, skin)];
    setScene(this, {
      name: names[defaultIndex],
      note: Language.getString('power_held'),
      value: App.imm.getImmlifeCap(_type, skin, defaultIndex + 1) ?? 0,
      figure: { [row.part]: `${model || GConfig.AVATAR_DEFAULT}${StaticData.SEX_BOY}` },
    });
  }
}

/*
 * Lists the god pets as cards and shows the selected one with its stars, the cost of the next star
 * and its skill. `updateData` rebuilds the list on god and skin events, restores the selection and
 * then calls `itemSelected`, which a change of selection also calls. The selected god is not
 * stored: the getter looks it up by the list's index, so `gods` and the cards must stay in the
 * same order.
 */
import { App } from '#core/App';
import { costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { StarRow } from '#widgets/base/StarRow';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { lookCard } from '#widgets/growth/looks/lookCard';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { SKIN_EVENTS, skinScene } from '../skins/skinScene.ts';
import { GodSkillPopui } from './GodSkillPopui.ts';
import { GOD_EVENTS, godPets, petRow, skillOfGod } from './gods.ts';

/** The god pets side by side, to win them and to give them stars. */
export class ImmPetGodView extends BaseUI {
  declare itemList: List;
  declare starBar: StarRow;
  declare channelLab: Label;
  declare skillBtn: Button & { artImg: Image };
  declare upgradeGroup: DisplayObject;
  declare itemView: CostLine;
  declare upgradeBtn: RaiseButton;
  declare maxGradeLab: Label;
  private readonly datas = new ArrayCollection<GalleryLook>([]);
  /**
   * Runs parallel to `datas`: index n is the same god in both.
   */
  private gods: readonly ImmotalUpVo[] = [];

  override initView(): void {
    this.itemList.dataProvider = this.datas;
    this.channelLab.textFlow = parseMarkup(Language.getString('immpet10'));
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.itemSelected, this);
    // The god is read at the time of the tap, so the alert is about the cost item of whichever god
    // is selected then.
    this.channelLab.addEventListener(Events.TOUCH_TAP, () => {
      if (this.god) OutputAlert.show(Number(this.god.temp.cost), 1);
    });
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_PET, GodSkillPopui, null, this.god?.temp),
    );
    this.listen([...GOD_EVENTS, ...SKIN_EVENTS], this.updateData);
  }

  override initData(): void {
    this.updateData();
  }

  private get god(): ImmotalUpVo | undefined {
    return this.gods[this.itemList.selectedIndex];
  }

  private updateData(): void {
    // Must be read before `gods` is replaced, because the getter applies the index to the current
    // array and would otherwise name another god after a reorder.
    const { god } = this;
    this.gods = godPets();
    refreshCards(
      this.datas,
      this.gods.map((one) => ({
        ...lookCard(petRow(), one),
        dot: RedPointUtils.checkGodPetItemRp(one.temp),
      })),
    );
    // The god is found again by identity. One that moved from index 2 to 0 stays selected; one
    // that is no longer in the list gives -1, which becomes 0, the first card.
    this.itemList.selectedIndex = Math.max(god ? this.gods.indexOf(god) : 0, 0);
    // Called directly, so the details are refreshed even when the index has not changed.
    this.itemSelected();
  }

  private itemSelected(): void {
    const { god } = this;
    // An empty list has no god, and the details are left as they are.
    if (!god) return;
    const { temp, subType, grade } = god;
    const { raise } = petRow();
    const isTop = grade >= raise.top(subType);
    setScene(this, skinScene(petRow(), god));
    this.starBar.stars = grade;
    // Grade 0 means the god is not won yet, so the button has another label than for adding stars.
    this.upgradeBtn.labelKey = grade ? 'public103' : 'public012';
    this.upgradeBtn.raise(raise, subType);
    this.itemView.cost = costOf(raise, subType, grade);
    // The cost and button give way to the top grade label, so exactly one of the two is asked to
    // show.
    showPart(this.upgradeGroup, !isTop);
    showPart(this.maxGradeLab, isTop);
    this.skillBtn.artImg.source = IconManager.getImmActiveSkillIcon(MasterType.PET, skillOfGod(temp));
    showDot(this.skillBtn, RedPointUtils.checkGodPetSkill(temp));
  }
}

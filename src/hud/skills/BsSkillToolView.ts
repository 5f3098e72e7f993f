/*
 * Lists the skills found in darkSkillDict and keeps the dock's arrangement in step with its own
 * visibility. Hiding empties the list but leaves the view on its layer, so a later show only has
 * to make it visible and fill it again. BS_SKILL_END, which the list's first item dispatches,
 * hides it.
 */
import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { BaseUI } from '#widgets/base/BaseUI';
import { BottomToolsBar } from '../bottom/BottomToolsBar.ts';
import { arrangeAboveDock } from '../task/aboveDock.ts';
import './BsSkillToolItem.ts';

/** The skills of the dark form, while the player has it. */
export class BsSkillToolView extends BaseUI {
  declare skillList: List;
  readonly data = new ArrayCollection<SkillAttackVO>();

  static get instance(): BsSkillToolView {
    return instanceOf(BsSkillToolView);
  }

  constructor() {
    super('BsSkillToolView');
    this.horizontalCenter = 0;
  }

  override initEvent(): void {
    this.listen(GEvent.BS_SKILL_END, this.hide);
  }

  override initData(): void {
    this.updateShow();
  }

  get isShown(): boolean {
    // The parent alone doesn't tell, since hide leaves the view attached.
    return this.visible && !!this.parent;
  }

  /** Comes up right below the bottom bar, before a backdrop of its own. */
  show(): void {
    this.visible = true;
    if (this.parent) this.updateShow();
    else {
      const { uiLayer } = App.layer;
      // Taking the bar's own index pushes the bar one place up, in front of this view. A negative
      // index becomes 0, the very back.
      uiLayer.addChildAt(this, Math.max(uiLayer.getChildIndex(BottomToolsBar.instance), 0));
      if (App.ui.hasPopup('FlashBackView')) App.ui.popupByName(null, 'FlashBackView');
    }
    arrangeAboveDock();
  }

  hide(): void {
    this.visible = false;
    this.data.removeAll();
    this.skillList.dataProvider = null;
    arrangeAboveDock();
  }

  updateShow(): void {
    this.data.replaceAll(Object.values(PlayerSKillAI.instance.darkSkillDict));
    // Set on each filling, because hide takes the provider away.
    this.skillList.dataProvider = this.data;
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }
}

/*
 * Shows a bar at the map's edge with buttons for the match's numbers, rewards and skills, and a
 * panel about its leader that one of them folds out. The figures come from App.fairyland: they are
 * read once when the bar opens and again with each battle update, whether the panel is visible or
 * not.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Label } from '#engine';
import { popupFrom } from '#widgets/base/popupFrom';
import { SidePanel } from '#widgets/base/SidePanel';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { FairylandSkillPopUi } from '../popups/FairylandSkillPopUi.ts';
import { FairylandAtkRankPopUi } from '../results/FairylandAtkRankPopUi.ts';
import { FairylandScorePopUi } from '../results/FairylandScorePopUi.ts';

/**
 * Room for the name on a line of 170, which leaves 54 for the caption at its left.
 */
const NAME_ROOM = 116;

/** The leader of the match, and the ways to its numbers, rewards and skills. */
export class FairylandMapBar extends SidePanel {
  declare gradeGroup: DisplayObject;
  declare nameLab: Label;
  declare killLab: Label;
  declare scoreLab: Label;
  declare invincibleBtn: Button;
  declare statBtn: Button;
  declare scoreBtn: Button;
  declare skillBtn: Button;

  constructor() {
    super('FairylandMapBar');
    this.right = 4;
    this.bottom = 300;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    // Stands in for the name until somebody has scored.
    this.nameLab.text = Language.getString('rank10');
    this.gradeGroup.visible = false;
  }

  override initEvent(): void {
    // The panel is kept up to date while hidden, so toggling its visibility is enough.
    this.onTap(this.invincibleBtn, () => {
      this.gradeGroup.visible = !this.gradeGroup.visible;
    });
    this.onTap(this.statBtn, () => popupFrom(this, FairylandAtkRankPopUi));
    this.onTap(this.scoreBtn, () => popupFrom(this, FairylandScorePopUi));
    this.onTap(this.skillBtn, () => popupFrom(this, FairylandSkillPopUi));
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.updateView);
  }

  override initData(): void {
    // Fills in what is known already, without waiting for the next update.
    this.updateView();
  }

  private updateView(): void {
    const { userMsgList, rankSort } = App.fairyland;
    // The sort reorders the very list it is given, by the manager's rankSort, and the first one is
    // the leader. With an empty list or a first score of 0 the labels keep what they show.
    const [first] = userMsgList.sort(rankSort);
    if (!first?.score) return;
    this.killLab.text = String(first.kc);
    this.scoreLab.text = toChars(first.score);
    // The points are written before this lookup, so they stay current even when the leader's
    // record isn't found; the name then remains the previous one.
    const leader = App.fairyland.getRankRoleVo(first.uid);
    if (!leader) return;
    this.nameLab.text = leader.name;
    shrinkToFit(this.nameLab, NAME_ROOM);
  }
}

/*
 * Keeps a button at the side of the map that opens and closes a card of whoever does the most
 * damage. A tap changes nothing but the card's visibility. Ranking messages fill it even while it
 * is closed, so it is up to date when opened.
 */
import { App } from '#core/App';
import type { RankVO } from '#core/ranks/records';
import { LayerManager } from '#core/screens/LayerManager';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { beneathDock } from '#hud/main/beneathDock';
import type { HeadCell } from '#widgets/base/HeadCell';
import { SidePanel } from '#widgets/base/SidePanel';
import type { NumberView } from '#widgets/effects/NumberView';

const GAP = -4;

/** Who leads in the fight that goes on. */
export class HarmonyMvpHeadView extends SidePanel {
  declare mvpBtn: Button;
  declare detailsgrp: DisplayObject;
  declare headIcon: HeadCell;
  declare namelab: Label;
  declare conflictLab: Label;
  declare harmLab: Label;
  declare vipBack: DisplayObject;
  declare vipView: NumberView;

  constructor() {
    super('HarmonyMvpHeadView');
    this.left = 0;
    // Under the ranking.
    this.top = 146;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }

  override initView(): void {
    this.mvpBtn.label = Language.getString('harmony_1');
    // The card starts closed, and the VIP sign stays hidden until a leader with a grade is known.
    this.detailsgrp.visible = this.vipBack.visible = this.vipView.visible = false;
  }

  override initEvent(): void {
    this.mvpBtn.addEventListener(Events.TOUCH_TAP, () => {
      this.detailsgrp.visible = !this.detailsgrp.visible;
    });
    this.listen(GEvent.RANK_UPDATE_DATA, this.showLeader);
  }

  /**
   * Runs on any ranking message and reads the boss damage from App.rank, not from the message. The
   * leader is looked up by rank 1, wherever he stands in the list; if there is none, the card
   * keeps the one before.
   */
  private showLeader(): void {
    const { list = [] } = App.rank.getData(RankType.boss_damage) ?? {};
    const leader = list.find(({ rank }) => rank === 1) as (RankVO & { cap?: number }) | undefined;
    if (!leader) return;
    const { sex, head = 0, hfrm, name, cap = 0, score, vip = 0 } = leader;
    // The head may come as text, so it is made a whole number first.
    this.headIcon.showPlayer({ sex, head: Math.trunc(Number(head)), hfrm: hfrm ?? 1 });
    this.namelab.text = name;
    this.conflictLab.text = Language.getString('public018', cap);
    this.harmLab.text = Language.getString('demonsinvade3', score);
    this.vipBack.visible = this.vipView.visible = vip > 0;
    if (vip > 0) this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, GAP);
  }
}

/*
 * Shows the draw page and runs a draw from tap to prizes. A tap goes through draw to the PrizeDraw
 * flow, which sends the request, takes the winnings out of the HARMONY_DRAW_INFO event and passes
 * them to reveal; once settled, the page shows the tier again. Tier and treasure info are read
 * from App.harmony at each refresh, while costs follow the goods held. initEvent must run before a
 * draw, as it creates the flow.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Button, CheckBox, DisplayObject, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { setScene } from '#widgets/figure/SceneView';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import type { HarmonyDraw } from '../state/HarmonyManager.ts';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { HmDrawPreViewPop } from './HmDrawPreViewPop.ts';
import { drawCosts, NOTES, POINTS, poolCount, poolKey, TEN } from './rules.ts';
import { lineAt } from './stave.ts';

type Won = NonNullable<HarmonyDraw['won']>;

/** A melody on five lines. Each draw plays a note, and who plays well rises to a richer line. */
export class HarmonyDrawView extends BaseUI {
  declare preBtn: Button;
  declare oneBtn: Button;
  declare tenBtn: Button;
  /** Where there is more of what a draw costs. */
  declare orcBtn: Button;
  declare helpBtn: Button;
  /** Shows prizes at once. */
  declare effctChecbox: CheckBox;
  declare costIcon1: ImageIcon;
  declare costLab1: Label;
  declare costIcon2: ImageIcon;
  declare costLab2: Label;
  /** Marks the line that is played on. */
  declare stepImg: DisplayObject;
  declare awardLab: Label;
  declare effectDesc: Label;
  declare machine: PrizeRing;
  /** The goods that one draw costs. */
  private goods = 0;
  private flow!: PrizeDraw<Won>;

  override initEvent(): void {
    this.flow = new PrizeDraw<Won>({
      view: this,
      buttons: [this.oneBtn, this.tenBtn],
      event: GEvent.HARMONY_DRAW_INFO,
      // The empty default covers an event that arrives without data: won is then undefined instead
      // of an error.
      result: ({ won }: HarmonyDraw = {}) => won,
      reveal: (won, done) => this.reveal(won, done),
      // showTier holds back during a draw, so a tier that changed meanwhile comes into sight
      // through this call.
      settled: () => this.showTier(),
    });
    this.onTap(this.preBtn, () => App.ui.popup(null, HmDrawPreViewPop));
    this.onTap(this.oneBtn, () => this.draw(1));
    this.onTap(this.tenBtn, () => this.draw(TEN));
    this.onTap(this.orcBtn, () => OutputAlert.show(this.goods));
    this.onTap(this.helpBtn, () => {
      const rules = Language.getString('harmony_draw_rules', POINTS);
      App.ui.popup(null, CelebrityPopup, Language.getString('harmony_draw'), rules);
    });
    this.listen(GEvent.GOODS_UPDATE, this.showCosts);
    this.listen([GEvent.HARMONY_DRAW_INFO, GEvent.HARMONY_TREASURE_INFO], this.showTier);
  }

  override initData(): void {
    this.showCosts();
    this.showTier();
  }

  private get tier(): number {
    // Until the server's info has brought a step, the page stands on the first tier.
    return App.harmony.drawInfo.step ?? 1;
  }

  /** While a draw is under way, its tier stays in sight. */
  private showTier(): void {
    // The draw's own event also triggers this method. Without the check for isPlay, the ring could
    // change to the new tier's prizes while the old one is still being played.
    if (!this.initFinish || this.flow.isPlay) return;
    const { tier } = this;
    this.machine.prizes = prizesOf(tier);
    // Places count from 0, so NOTES - 1 is the last of NOTES places.
    this.machine.great = String(NOTES - 1);
    this.awardLab.text = Language.getString('harmony_line', tier, poolCount());
    this.stepImg.y = lineAt(tier);
    setScene(this, {
      name: Language.getString('harmony_draw'),
      note: Language.getString('s_days_imm_0', App.harmony.hmtreasureInfo.gp ?? 0),
      value: '',
      relic: 'zither',
    });
  }

  private showCosts(): void {
    const { costIcon1, costLab1, costIcon2, costLab2, oneBtn, tenBtn } = this;
    const rows = [
      { icon: costIcon1, label: costLab1, button: oneBtn },
      { icon: costIcon2, label: costLab2, button: tenBtn },
    ];
    // Costs are matched to buttons by position: the first is for one draw, the second for ten. The
    // slice keeps a longer list from reaching past rows.
    for (const [index, { tid, count }] of drawCosts().slice(0, rows.length).entries()) {
      const { icon, label, button } = rows[index];
      const have = heldCount(tid);
      icon.source = IconManager.getGoodsSmallIconSrc(tid);
      // Having exactly the price is enough: with 10 held and a count of 10, the label takes the
      // first colour and the button gets its dot.
      const colour = have >= count ? Color.DQ1_S : Color.DQ5_S;
      label.textFlow = Language.getFlow('466', colour, have, count);
      showDot(button, have >= count);
      // The first cost decides which goods orcBtn explains; goods stays 0 if there are no costs.
      if (!index) this.goods = tid;
    }
  }

  private draw(count: number): void {
    // Uses the same order as showCosts: index 1 for TEN, index 0 otherwise. With no cost at that
    // index the tap does nothing.
    const price = drawCosts()[count === TEN ? 1 : 0];
    if (price)
      this.flow.start({
        price,
        prizes: prizesOf(this.tier),
        send: () => HarmonyMsgProxy.sendHarmonyDraw(count),
      });
  }

  private reveal(won: Won, done: () => void): void {
    // Each win names its own tier, because the line may change within a series of draws. A pair of
    // 2 and 3 gives the fourth prize of tier 2; a place without goods adds nothing.
    const goods = won.flatMap(([tier, place]) => prizesOf(tier)[place] ?? []);
    // Both ways out of reveal end here, so that done is called whether or not the ring plays. It
    // comes before the prize popup.
    const end = () => {
      done();
      showPrizes(goods, 'HarmonyTreasureFrame');
    };
    // With the box ticked the ring is skipped. Otherwise it gets the places without their tiers,
    // and end runs as its callback.
    if (this.effctChecbox.selected) end();
    else
      this.machine.reveal(
        won.map(([, place]) => place),
        end,
      );
  }
}

const prizesOf = (tier: number): GoodsInfo[] => TemplateManager.getPreviewGInfoByKey(poolKey(tier));

/*
 * Shows which six pieces the chosen mount wears and what they give together, with a button that
 * puts on better ones. updateView reads the harness from the player's goods and fills places, text
 * and dot from it. The button changes nothing on the page itself: it sends a request, and the page
 * is drawn again when GOODS_UPDATE tells of the new state.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { GreatLineView } from '#widgets/growth/looks/GreatLineView';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { tenMounts } from '../core/greatLooks.ts';
import { betterHarness, harnessOf, PIECES } from './harness.ts';
import './TenMountEquipItem.ts';
import type { TenMountEquipItem } from './TenMountEquipItem.ts';

/** What the ten mounts wear: six pieces each. */
export class TenMountEquipView extends GreatLineView {
  declare attrLabel: Label;
  declare equipBtn: Button;
  protected override readonly look = tenMounts;

  override initEvent(): void {
    this.equipBtn.addEventListener(Events.TOUCH_TAP, this.__equipHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.updateView);
  }

  protected override cardOf(record: LookRecord): Partial<GalleryLook> {
    return { dot: RedPointUtils.checkTenmountEquip(record.temp), ...super.cardOf(record) };
  }

  override updateView(): void {
    super.updateView();
    const { currTemp, subType } = this;
    // Without a chosen mount there is no harness to look up, and checkTenmountEquip needs the
    // template.
    if (!currTemp) return;
    const worn = harnessOf(subType);
    // The six places are reached by a name put together at run time, hence the cast. They must
    // keep the ids equip1 to equip6 in the skin.
    const places = this as unknown as Record<string, TenMountEquipItem>;
    // Keys run from 0 to 5, places from 1 to 6: key 5 fills equip6 with worn[6]. A bare place gets
    // undefined, which takes away the piece shown there for the mount before.
    for (const index of PIECES.keys()) places[`equip${index + 1}`].data = worn[index + 1];
    // This p1 belongs to the template and leads to the attributes; the p1 of the piece itself,
    // read in harnessOf, tells mount and place.
    const given = Object.values(worn).map(({ templateInfo }) =>
      TemplateManager.getAttriTempsById(Number(templateInfo?.p1)),
    );
    const lines = attributeLines(AttributeUtil.multiAttrAdd2(given));
    this.attrLabel.text =
      lines.map((line) => `${line.name} +${shownValue(line)}`).join('   ') ||
      Language.getString('looks_harness_bare');
    showDot(this.equipBtn, RedPointUtils.checkTenmountEquip(currTemp));
  }

  /** Puts on whatever in the bag is better than what the mount wears. */
  private __equipHandler(): void {
    const { subType, currGrade } = this;
    // The request takes template ids, not the pieces themselves.
    const better = betterHarness(subType).map(({ tid }) => tid);
    // Asked first: a mount without a grade gets this answer even if better pieces lie in the bag.
    if (!currGrade) msgTip(Language.getString('public010'));
    else if (!better.length) msgTip(Language.getString('looks_harness_best'));
    else {
      const request = () => App.socket.sendArgs(Outgoing.ImmortalMsgProxy.sendTenMountEquip, subType, better);
      sendOnce(this, request, GOODS_TAKEN);
    }
  }
}

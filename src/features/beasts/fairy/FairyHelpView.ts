/*
 * Shows the player among the battle seats, with the total power and the summed attributes of the
 * seated items. The seat rows look after themselves, while initData works out the totals anew
 * whenever the seats or the goods change. Seating the best items is left to placeBest, and its
 * result comes back through those same events.
 */
import { App } from '#core/App';
import { addAttributes } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { placeBest } from '#widgets/growth/seats/placeBest';
import { FairyBattleItem } from './FairyBattleItem.ts';
import { itemGives } from './gives.ts';
import { fairyDot } from './rules.ts';
import { fairySeats, seatNumbers } from './seats.ts';

/** The player in a ring of toadstools. Whatever lies on them lends its strength. */
export class FairyHelpView extends BaseUI {
  declare descLabel: Label;
  declare seatList: List;
  declare ownView: SubjectView;
  declare fightView: PowerView;
  declare attrLab1: Label;
  declare attrLab2: Label;
  declare emptyLab: Label;
  declare bestBtn: Button;

  override initView(): void {
    this.descLabel.text = Language.getString('fairy_25');
    this.seatList.itemRenderer = FairyBattleItem;
    // The list holds bare seat numbers, which stay the same whatever lies there. Each row listens
    // for the battle and goods events, so initData need not touch it.
    this.seatList.dataProvider = new ArrayCollection(seatNumbers());
    this.ownView.show({ figure: ownFigure() });
  }

  override initEvent(): void {
    this.bestBtn.addEventListener(Events.TOUCH_TAP, () => placeBest(this, fairySeats));
    this.listen([GEvent.FAIRY_BATTLE_INFO, GEvent.GOODS_UPDATE], this.initData);
    dots(this, { on: this.bestBtn, ...fairyDot, rests: true });
  }

  override initData(): void {
    this.fightView.update(App.fairyManager.getBattleTotalCap());
    const lines = AttributeUtil.getAttrStringArrByAttrTemp(seatsGive(), 'attrType3');
    // The first column takes the odd line: five lines are split into three and two.
    const half = Math.ceil(lines.length / 2);
    this.attrLab1.text = lines.slice(0, half).join('\n');
    this.attrLab2.text = lines.slice(half).join('\n');
    this.emptyLab.visible = !lines.length;
  }
}

/** All that the items in battle give. */
function seatsGive(): AttrTemp {
  // Starts empty and is added to seat by seat. An item without random attributes counts with an
  // empty list, so that itemGives still gets an array.
  const sum: Record<string, number> = {};
  for (const { fid, aid = [] } of Object.values(App.fairyManager.battleDic))
    addAttributes(sum, itemGives(fid, aid));
  return sum as AttrTemp;
}

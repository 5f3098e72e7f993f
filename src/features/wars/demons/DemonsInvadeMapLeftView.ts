/*
 * Shows two separate bonuses beside the siege: one from the number of relatives, one from the
 * player's own inspirations. Both are worked out from the manager's siege record whenever its
 * update event comes. The button opens the popup where another inspiration is bought, and that
 * purchase returns here through the same event.
 */
import { App } from '#core/App';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { Button, Label } from '#engine';
import { popupFrom } from '#widgets/base/popupFrom';
import type { NumberView } from '#widgets/effects/NumberView';
import { ArkPanel } from './ArkPanel.ts';
import { DemonsInvadeInspirePopUi } from './DemonsInvadeInspirePopUi.ts';
import { familyBonus, inspireBonus } from './rules.ts';

/**
 * Used both for the number and for the sign after it, so the two keep the same spacing.
 */
const GAP = -2;

/** What the player strikes harder by, for his relatives there and for his own drum. */
export class DemonsInvadeMapLeftView extends ArkPanel {
  declare numLab: Label;
  declare addLab: Label;
  declare inspireLab2: Label;
  declare numView: NumberView;
  declare perCentImg: Label;
  declare privateInspireBtn: Button;

  constructor() {
    super('DemonsInvadeMapLeftView');
    this.left = 0;
    // Under the ranking.
    this.top = 146;
  }

  override initView(): void {
    this.inspireLab2.text = Language.getString('familyghost3');
  }

  override initEvent(): void {
    this.onTap(this.privateInspireBtn, () => popupFrom(this, DemonsInvadeInspirePopUi));
    this.listen(GEvent.DEMONS_INVADE_PVE_UPDATE, this.initData);
  }

  override initData(): void {
    const { familyNum, addStatus } = App.demonsInvade.pveInfo;
    this.numLab.text = Language.getString('fm_1', familyNum);
    this.addLab.text = Language.getString('demonsinvade4', familyBonus(familyNum));
    // The number has to be set before the sign is placed, because the sign's position is reckoned
    // from the number view. The other way round, it would go by the old digits when, say, 9 turns
    // into 10.
    this.numView.setNumber(inspireBonus(addStatus), BitmapNumberType.NUM_FAMILYGHOST, GAP);
    AttributeUtil.calculatePosition(this.perCentImg, [this.numView], this, 'x', GAP);
  }
}

/*
 * Shows a `Power` in two rows of bitmap digits, the value and the addition, and hides what doesn't
 * apply. Only the value is required: { value: 500 } shows 500 without sign, addition or percent.
 * Each set replaces all of it, so nothing of the former goods stays.
 */
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import type { Group, Image, Label } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { showPart } from '../../dialogs/showPart.ts';
import type { NumberView } from '../../effects/NumberView.ts';
import type { Power } from './goodsKinds.ts';

const VALUE_GAP = -4;
const ADDITION_GAP = -6;

/** The fighting power of goods, with what the player's own progress adds in brackets. */
export class GoodsPowerView extends BaseUI {
  declare typeImg: Image;
  declare specialFightView: NumberView;
  declare additionGroup: Group;
  declare additionView: NumberView;
  declare fper: Label;

  set power({ value, addition = 0, isPercent = false, sign = '' }: Power) {
    this.typeImg.source = sign;
    showPart(this.typeImg, sign !== '');
    this.specialFightView.setNumber(value, BitmapNumberType.FIGHTING_1_TYPE, VALUE_GAP);
    this.additionView.setNumber(addition, BitmapNumberType.NUM_FIGHTADD, ADDITION_GAP);
    showPart(this.additionGroup, addition > 0);
    showPart(this.fper, isPercent);
  }
}

/*
 * Shows one kite at a time among its pieces. The set called kites tells the inherited page how a
 * kite's sign and a piece's card look, while showGroup fills what belongs to the chosen kite:
 * title, power, picture, gains and the button that feeds all pieces. Levels and stars are read
 * from App.controlSoulManager on each call.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Reached } from '#core/growth/membersAbove';
import { Color } from '#core/tables/Color';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import { type PartSet, PartSetPage, setOf } from '#widgets/growth/sets/PartSetPage';
import { FeedOp } from '../partCollection.ts';
import { ControlItemPopui } from './ControlItemPopui.ts';
import { ControlSoulMsgProxy } from './ControlSoulMsgProxy.ts';
import { controlSoul } from './growth.ts';
import type { KiteView } from './KiteView.ts';
import './KiteView.ts';
import './ControlUpgradeItem.ts';

const { groups, levels, stars } = controlSoul;

const kites: PartSet = {
  ...setOf(groups, levels, stars),
  signOf: (kite) => ({
    icon: IconManager.getControlSoulTop(kite),
    quality: templateOf(groups, kite)?.qua,
  }),
  cardOf(part) {
    const { cost, qua } = templateOf(stars, part) ?? {};
    // The stars tell whether a piece is there: with 0 the card is locked and has neither grade nor
    // note. With 2 stars and level 3 it reads +3 and ★2.
    const star = App.controlSoulManager.getUpgradeStar(part);
    return {
      icon: IconManager.getGoodsBigIconURL(Number(cost)),
      quality: qua,
      locked: !star,
      grade: star ? `+${App.controlSoulManager.getUpgradeLevel(part)}` : '',
      note: star ? `★${star}` : '',
    };
  },
};

/** The kites that hold the player's soul, each in the middle of its pieces. */
export class ControlUpgradeView extends PartSetPage {
  declare bigIcon: KiteView;
  declare attrLab0: Label;
  declare attrLab1: Label;
  declare maxGradeLab: DisplayObject;
  declare autoUpgBtn: RaiseAllButton;
  protected override readonly set = kites;

  override initData(): void {
    this.choose(kites.groups()[0]);
  }

  protected override openPart(part: number): void {
    App.ui.popup(UIConst.CONTORL_SOUL, ControlItemPopui, null, part);
  }

  protected override conditionOf(kite: number, { have, need, all }: Reached): string {
    // The text speaks of the level to come: a kite at level 2 names 3.
    const next = App.controlSoulManager.getTotalLevel(kite) + 1;
    return Language.getString('cs_3', next, all ? Color.B_S : Color.C_S, have, need);
  }

  protected override showGroup(kite: number): void {
    const level = App.controlSoulManager.getTotalLevel(kite);
    const template = templateOf(groups, kite);
    setScene(this, {
      name: Language.getString('cs_7', template?.name ?? '', level),
      note: Language.getString('power_held'),
      value: App.controlSoulManager.groupPower(kite),
    });
    this.bigIcon.show(kite);
    // A kite at level 0 shows what level 1 gives. The spread turns a missing result into an empty
    // object, so both gains become 0.
    const { resoulpro, resouldamp } = { ...attributesAt(groups, kite, Math.max(level, 1)) };
    const given = [
      ['cs_6', Number(resoulpro) || 0],
      ['cs_5', Number(resouldamp) || 0],
    ] as const;
    // Gains are counted in tenths, so 25 reads 2.5. Zeros are dropped first: a lone second gain
    // moves up to attrLab0, and attrLab1 is emptied.
    const lines = given
      .filter(([, value]) => value > 0)
      .map(([key, value]) => Language.getString(key, value / 10));
    for (const [index, label] of [this.attrLab0, this.attrLab1].entries()) label.text = lines[index] ?? '';
    showPart(this.maxGradeLab, level >= groups.top(kite));
    // In this mode the second argument is a kite, not a piece.
    const ask = () => ControlSoulMsgProxy.getPartUpgHandler(FeedOp.GROUP, kite);
    const pieces = groups.members(kite);
    this.autoUpgBtn.raiseAll(levels, pieces, ask);
    // One piece below its top level is enough to keep the button.
    const isGrown = (piece: number) => App.controlSoulManager.getUpgradeLevel(piece) >= levels.top(piece);
    showPart(this.autoUpgBtn, !pieces.every(isGrown));
  }
}

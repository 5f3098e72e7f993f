/*
 * Lets the player look through the spirits, win their stars and choose the one in use. The lineup
 * holds the selection and calls `itemSelected`, which keeps the spirit in `selected` and redraws
 * everything that depends on it; the two buttons act on that field. Star raising is left to
 * `offerStar`, while using a spirit sends a request from here. The scene and the events are those
 * of the other companions' skins.
 */
import { getGragonArtifactFighting } from '#core/data/fightingPower';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { costOf } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { MasterType } from '#core/tables/MasterType';
import { attackMean } from '#core/text/attributeLines';
import { type Button, Events, type Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { StarRow } from '#widgets/base/StarRow';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { spirits } from '../core/companions.ts';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { offerStar } from '../skins/offerStar.ts';
import { SKIN_EVENTS, skinScene } from '../skins/skinScene.ts';
import { showBattleSkill } from '../upgrade/battleSkill.ts';
import { listedSpirits } from './pages.ts';
import { strikeIcon } from './shapes.ts';

const { SPIRIT, SPIRIT_SKIN } = MasterType;

/** The page on which spirits come to the player, and win their stars. */
export class SpiritStarView extends BaseUI {
  declare skillDesBtn: Button & { artImg: Image };
  declare itemList: LookLineup;
  declare starGroup: StarRow;
  declare nowNext: NowNext;
  declare upGrop: CostLine;
  declare useBtn: Button;
  declare upstarBtn: RaiseButton;

  /**
   * Undefined until the lineup has shown a spirit; both button handlers do nothing before that.
   */
  private selected: ImmotalUpVo | undefined;

  override initEvent(): void {
    this.skillDesBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (this.selected) showBattleSkill(spirits, this.selected.temp);
    });
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.useSelected, this);
    this.itemList.follow({
      look: spirits,
      growth: spirits.raise,
      // Sorted at each call, so the order can follow the spirits' present state.
      listed: () => listedSpirits().sort((a, b) => UpgradeTemplate.sortUpHandler2(a, b)),
      show: (spirit) => this.itemSelected(spirit),
    });
    this.listen(SKIN_EVENTS, () => this.itemList.update());
  }

  /** Shows the spirit that is named. */
  override preData(spirit?: number): void {
    // Without a spirit, or with 0, the lineup keeps its own choice.
    if (spirit) this.itemList.select(spirit);
  }

  private itemSelected(spirit: ImmotalUpVo): void {
    const { temp, subType, grade } = spirit;
    this.selected = spirit;
    // `value` comes after the spread so that it replaces the power from `skinScene`. A grade of 0
    // is counted as 1, so a spirit not yet owned shows what its first star would give.
    setScene(this, {
      ...skinScene(spirits, spirit),
      value: getGragonArtifactFighting(temp, Math.max(grade, 1), SPIRIT_SKIN),
    });
    this.skillDesBtn.artImg.source = strikeIcon(temp);
    this.starGroup.stars = grade;
    this.nowNext.follow(spirits.raise, subType, {
      grade: (star) => `★${star}`,
      lines: 3,
      attack: attackMean,
    });
    offerStar(this.upstarBtn, spirits, subType);
    // At the top grade there is no next star to pay for, so the cost is hidden.
    showPart(this.upGrop, grade < spirits.raise.top(subType));
    this.upGrop.cost = costOf(spirits.raise, subType, grade);
    // Offered only for a spirit that has a star and isn't the one worn already.
    showPart(this.useBtn, grade > 0 && subType !== spirits.worn());
  }

  private useSelected(): void {
    // The empty object lets the destructuring pass when nothing is selected; `subType` is then
    // undefined and nothing is sent.
    const { subType } = this.selected ?? {};
    if (subType) sendOnce(this, () => ImmortalMsgProxy.useSkin(SPIRIT, subType), spirits.event);
  }
}

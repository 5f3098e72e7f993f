/*
 * The common page for what the player carries, such as weapons and wings: a lineup of looks with
 * doors to sets, refining, groups and today's goal. A subclass supplies `arms`, and the row, popup
 * names, signs and red point checks are all taken from it. The lineup and the pills come from
 * `LookPage`; this class changes their order, notes and conditions. `initEvent` sets up the doors,
 * and `initData` then offers the refining button to the guide.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { Doors } from '#hud/base/doors';
import { openTodaysGoal } from '#widgets/goals/paysToday';
import { LookPage } from '#widgets/growth/looks/LookPage';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { roleDoors, toPopup } from '../../character/role/roleDoors.ts';
import { guide } from '../../character/skills/guide.ts';
import { countsToday } from '../upgrade/countsToday.ts';
import type { Arms } from './arms.ts';

const { IMM_INFO_UPDATE, GOODS_UPDATE, TREASURE_WEAP, TREASURE_WING, MOUNT_GROUP_UPDATE } = GEvent;
/** The field of a template's `p6` that tells where it is found. */
const SOURCE = 2;

/** What is carried: all of it, the chosen one on the player, and the ways to what strengthens all together. */
export abstract class ArmsPage extends LookPage {
  declare suitBtn: Button;
  declare refinementBtn: Button;
  declare groupBtn: Button;
  declare goalGiftBtn: Button;
  protected abstract readonly arms: Arms;
  protected override readonly owner = UIConst.ROLE;

  /**
   * A getter, so `arms` is read when the look is needed and not while the base class is still
   * being constructed.
   */
  protected override get look() {
    return this.arms.row;
  }

  override initEvent(): void {
    super.initEvent();
    const { row, levels, sign, canRefine, groupsRise, goal } = this.arms;
    // Each door names the events after which its dot or its visibility may change. A new condition
    // that depends on other data needs its event here, or the button goes stale.
    new Doors(this, {
      suitBtn: roleDoors.suitBtn,
      refinementBtn: {
        label: 'arms_refine',
        art: `icons/sign/${sign}.png`,
        ...toPopup(levels),
        dot: canRefine,
        events: [GOODS_UPDATE, IMM_INFO_UPDATE],
      },
      groupBtn: {
        label: 'arms_groups',
        art: 'icons/sign/linked-rings.png',
        ...toPopup('BaoJianPopUi', row.type),
        dot: groupsRise,
        events: [GOODS_UPDATE, IMM_INFO_UPDATE, TREASURE_WEAP, TREASURE_WING, MOUNT_GROUP_UPDATE],
      },
      goalGiftBtn: {
        label: 'companions_goal',
        art: 'icons/sign/trophy.png',
        open: openTodaysGoal,
        // `goal` is called at each check, not once at the start. Either reason is enough to show
        // the door: today's goal is of this type, or the row counts today.
        show: () => App.goal.checkIsTodayByGoalType(goal()) || countsToday(row),
        events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      },
    });
  }

  /**
   * The refining button is the target of the lesson's first step. A row without a lesson passes an
   * empty name.
   */
  override initData(): void {
    super.initData();
    guide.execute(this.arms.row.lesson ?? '', GuideConst.STEP_1, this.refinementBtn);
  }

  /** What can be activated comes before what is worn. */
  protected override ranks() {
    // Relies on the first rank of the base class being the one for what is worn. A look with a red
    // point and grade 0 now goes ahead of it, and the remaining ranks keep their order.
    const [isWorn, ...others] = super.ranks();
    return [({ isRed, grade }: LookRecord) => isRed && !grade, isWorn, ...others];
  }

  /**
   * The base class writes its note from `desc`, so it gets a copy with the source in that place,
   * and the shared template stays as it is. From `a|b|c` the note takes `c`; with fewer fields
   * `desc` is undefined.
   */
  protected override noteOn(template: UpgradeTemp, isOwned: boolean): string {
    return super.noteOn({ ...template, desc: String(template.p6 ?? '').split('|')[SOURCE] }, isOwned);
  }

  /**
   * Where `noPills` names a text, somebody who has none of this type gets that text as a tip and
   * no popup. Without such a text the pills open in either case.
   */
  protected override openPills() {
    const { row, noPills } = this.arms;
    if (!noPills || App.imm.getCurHaveNum(row.type)) return super.openPills();
    msgTip(Language.getString(noPills));
    return undefined;
  }

  protected override openPctPills(): void {
    App.ui.popupByName(this.owner, 'ImmortalPctPillView', this.arms.row.type);
  }
}

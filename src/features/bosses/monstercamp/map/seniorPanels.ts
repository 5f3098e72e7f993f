/*
 * Adapts the view of owners and the side panel to senior bosses, where families are left out: the
 * owner is named by himself, and the family's count and call are gone. Both build on the classes
 * of the ordinary camps, and the owner's line still travels from the view to the panel by event.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { RoleRecord } from '#scene/battle/records';
import { showPart } from '#widgets/dialogs/showPart';
import { INSPIRED } from '../senior/rules.ts';
import { SeniorVipInspireView } from '../senior/SeniorVipInspireView.ts';
import { CampPanel } from './CampPanel.ts';
import { MonsterCampBelongView } from './MonsterCampBelongView.ts';

/** Families mean nothing here. */
export class SeniorVipBelongView extends MonsterCampBelongView {
  override initView(): void {
    super.initView();
    this.bossBtn.label = Language.getString('moncamp87');
  }

  /**
   * The inherited method is not called, as it would put the family's name in place of the owner's.
   * The name must be set before tell, which reads it.
   */
  protected override ownerShown(owner: RoleRecord): void {
    this.oname = owner.name;
    this.isBelongFamily = false;
    this.tell(this.detailsOf(owner));
  }

  protected override detailsOf({ name, cap }: RoleRecord): string {
    return Language.getString('moncamp88', name, Math.trunc(cap));
  }
}

/** Before a senior boss: how inspired the player is, and where he can be more so. */
export class SeniorVipPvpUiView extends CampPanel {
  protected override readonly events = [GEvent.MONSTER_MEMBER_COUNT, GEvent.SENIOR_VIP_BOSS_TIMES];

  /** An elder is fought alone: no relative can come. */
  override initView(): void {
    super.initView();
    showPart(this.inviteBtn, false);
  }

  protected override lines(): string[] {
    const { memberCount, senior_vip_hurt: inspired } = App.monsterCamp;
    // The lines of the base class are not reused, because they include the family's count.
    return [
      Language.getString('moncamp45', memberCount),
      Language.getString('senior_inspired', INSPIRED * inspired),
    ];
  }

  protected override more() {
    return { label: Language.getString('senior_inspire'), popup: SeniorVipInspireView };
  }
}

/*
 * Shows the family's present bonus, the next one and how many members that takes, and redraws when
 * the number of players on the floor changes.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { inviteFamily } from '../invite.ts';
import { damageTiers, familyDamage } from '../rules.ts';

/** What a family deals more that stays together, and how many lack for the next step. */
export class DarkWorldDamageView extends PopUI {
  declare cur: Label;
  declare next: Label;
  declare desc: Label;
  declare inviteBtn: Button;

  override initEvent(): void {
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, inviteFamily);
    this.listen(GEvent.DARK_PLAYER_COUNT, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const members = App.darkWorldManager.getFamilyPlayerCount();
    // Tiers count relatives without the player and rise, so the first one above `members - 1` is
    // the nearest: with 3 members a tier of 2 is reached, one of 5 would be next, and the text
    // would name 6.
    const next = damageTiers().find(({ count }) => count > members - 1);
    // From permille to percent: 50 becomes 5.
    this.cur.text = Language.getString('moncamp49', familyDamage(members) / 10);
    this.next.text = next ? Language.getString('moncamp50', next.permille / 10) : '';
    this.desc.text = next
      ? Language.getString('moncamp51', members, next.count + 1)
      : Language.getString('moncamp55');
  }
}

import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { DemonsInvadeMsgProxy } from './DemonsInvadeMsgProxy.ts';
import { Phase } from './phases.ts';
import { Camp, InvadeOp } from './rules.ts';

/** The hero of the last war, whom all may worship at the end of the week. */
export class DemonsInvadeWorshipPopUi extends PopUI {
  declare firstPlace: FirstPlace;
  declare campLab: Label;
  declare countLab: Label;
  declare worshipBtn: Button;

  override initEvent(): void {
    this.worshipBtn.addEventListener(Events.TOUCH_TAP, () =>
      sendOnce(
        this,
        () => DemonsInvadeMsgProxy.sendDemonsISupport(InvadeOp.WORSHIP, 1),
        GEvent.DEMONS_INVADE_UPDATE,
      ),
    );
    this.listen(GEvent.DEMONS_INVADE_UPDATE, this.initData);
  }

  override initData(): void {
    const { worshipObj: hero, info } = App.demonsInvade;
    const { name } = hero;
    this.firstPlace.show({ player: name ? { ...hero, name } : undefined });
    const camp = Language.getString(hero.camp === Camp.BLUE ? 'demonsinvade_t2' : 'demonsinvade_t1');
    this.campLab.textFlow = parseMarkup(name ? camp : '');
    const wait = App.demonsInvade.getTypeTime(Phase.WORSHIP)[0] - App.clock.serverSecond;
    this.countLab.text =
      wait > 0
        ? Language.getString('goldRat12', DateUtil.format1(wait))
        : Language.getString('ark_worships', info.wCount);
    const mayWorship = !!name && info.wCount > 0 && App.demonsInvade.getTypeStatus(Phase.WORSHIP);
    showPart(this.worshipBtn, mayWorship);
    showDot(this.worshipBtn, mayWorship);
  }
}

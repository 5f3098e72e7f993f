/*
 * Shows the hero of the last war and lets the player worship him while the phase lasts. Everything
 * is read afresh from App.demonsInvade: an update redraws the whole popup, a heartbeat only the
 * countdown and the button. A tap just sends the request, and the count changes when the update
 * comes back.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { DemonsInvadeMsgProxy } from './DemonsInvadeMsgProxy.ts';
import { mondayOf, Phase } from './phases.ts';
import { Camp, InvadeOp, offsets } from './rules.ts';

/** The hour of the week from which all are free for it. */
const WEEKEND = 4;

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
    this.listen(KsEvent.HEARTBEAT, this.updateState);
  }

  override initData(): void {
    const { worshipObj: hero } = App.demonsInvade;
    const { name } = hero;
    this.firstPlace.show({ player: name ? { ...hero, name } : undefined });
    // Any camp other than BLUE gives the red name, even when there is no hero, so the next line
    // blanks the label if the name is empty.
    const camp = Language.getString(hero.camp === Camp.BLUE ? 'demonsinvade_t2' : 'demonsinvade_t1');
    this.campLab.textFlow = parseMarkup(name ? camp : '');
    this.updateState();
  }

  private updateState(): void {
    const { worshipObj: hero, info } = App.demonsInvade;
    const wait = this.wait;
    this.countLab.text = wait
      ? Language.getString('goldRat12', DateUtil.formatDateBySec4(wait))
      : Language.getString('ark_worships', info.wCount);
    // Hidden rather than disabled: without a hero, a worship left or the right phase there is
    // nothing to tap.
    const mayWorship = !!hero.name && info.wCount > 0 && App.demonsInvade.getTypeStatus(Phase.WORSHIP);
    showPart(this.worshipBtn, mayWorship);
    showDot(this.worshipBtn, mayWorship);
  }

  /** Seconds until he is worshipped again; 0 while he is. */
  private get wait(): number {
    const now = App.clock.serverSecond;
    const [start, end] = App.demonsInvade.getTypeTime(Phase.WORSHIP);
    // Before the end, the wait runs to the start and is 0 once that has passed. After the end it
    // runs to this week's offset: 300000 seconds into the week, an offset of 432000 leaves 132000.
    if (now < end) return Math.max(0, start - now);
    return Math.max(0, mondayOf(now) + (offsets()[WEEKEND] ?? 0) - now);
  }
}

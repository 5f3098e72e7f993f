import { viewHooks } from '#boot/base/viewHooks';
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Button, Events, type Image } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '../base/dots.ts';
import { IconManager } from '../base/IconManager.ts';
import { screenHooks } from '../base/screenHooks.ts';
import { showPart } from '../dialogs/showPart.ts';

/** What may light the dots of war orders, and put them out. */
export const WAR_ORDER_EVENTS = [
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.ADVANCE_REWARD_SCORE,
  GEvent.CHAPTER_CHANGE,
];

const activities = neighbour('funny' as string, {
  getAdvanceStatusByType: (_type: number): boolean => false,
});

/**
 * Leads from the screen where something is raised to the war order that rewards it. It is there only while that runs:
 * `<Part is="WarOrderButton" id="advanceBtn" warOrder={7} />`.
 */
export class WarOrderButton extends screenHooks(viewHooks(Button)) {
  declare artImg: Image | undefined;
  /** Which one. */
  warOrder = 0;
  /** The chapter from which on it shows. */
  chapter = 0;

  constructor() {
    super();
    this.kind = 'entry';
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.ADVANCE, this.warOrder));
    this.listen(WAR_ORDER_EVENTS, this.update);
  }

  override initData(): void {
    this.label = Language.getString('war_order');
    if (this.artImg) this.artImg.source = IconManager.getAdvanceBtnIconByType(this.warOrder);
    this.update();
  }

  private update(): void {
    const { warOrder, chapter } = this;
    const runs = App.uiset.isRegistered(UIConst.ADVANCE) && activities.getAdvanceStatusByType(warOrder);
    showPart(this, runs && App.playerVo.chapter >= chapter);
    showDot(this, RedPointUtils.checkAdvanceStatusByType(warOrder));
  }
}

/*
 * Shows the reward for the first victory in a contest, with one button that claims it or leads to
 * the contest. The abstract class does all the drawing and handling, and each subclass merely
 * describes its contest in a `contest` record. initView fills in what does not change, while the
 * button follows the state, at the start and after the contest's own event.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { chapter } from '#core/gates/gates';
import { areOpen, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { datesOf } from './calendar.ts';
import { claimGoal } from './claims.ts';
import { Days, goalsOf, goodsOf, Kind, State } from './goals.ts';

/** A contest between players, whose first victory brings something. */
interface Contest {
  kind: Kind;
  days: number;
  relic: string;
  name: TextKey;
  rules: TextKey;
  event: string;
  /**
   * A function and not a value, so that each call reads the state of that moment.
   */
  state: () => number;
  go: () => void;
}

/** The harry contest among those between players. */
const HARRY_TAB = 2;

abstract class RevelryFristWinView extends BaseUI {
  declare timeLab: Label;
  declare descTitleLab: Label;
  declare awardGroup: List;
  declare getBtn: Button;
  declare getedImg: DisplayObject;
  /**
   * The subclass sets this field only after the constructors above it are done, so no constructor
   * here may read it.
   */
  protected abstract readonly contest: Contest;

  override initView(): void {
    const { days, relic, name, rules } = this.contest;
    setScene(this, { name: Language.getString(name), relic });
    this.timeLab.text = datesOf(days);
    this.descTitleLab.textFlow = parseMarkup(Language.getString('revelry2') + Language.getString(rules));
    // Filled once, since the goods hang on the goal and not on the player's state.
    this.awardGroup.dataProvider = new ArrayCollection(goodsList(goodsOf(this.goal)));
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(this.contest.event, this.__updateBtnState);
  }

  override initData(): void {
    this.__updateBtnState();
  }

  /**
   * A contest has its one goal under the key 0. If it is missing, the empty object still lets
   * goodsOf and claimGoal be called.
   */
  private get goal() {
    return goalsOf(this.contest.kind).get(0) ?? {};
  }

  private __updateBtnState(): void {
    const state = this.contest.state();
    const { getBtn } = this;
    showPart(getBtn, state !== State.CLAIMED);
    showPart(this.getedImg, state === State.CLAIMED);
    getBtn.label = Language.getString(state === State.REACHED ? '104' : 'revelry3');
    showDot(getBtn, state === State.REACHED);
    // Both contests are measured by the same chapter. A reward that waits keeps the normal look
    // even where this gate is closed.
    const isOpen = areOpen(chapter(StaticData.MARTIALART_CH));
    getBtn.skinState = state === State.REACHED || isOpen ? undefined : 'later';
  }

  /**
   * The state is read again at the tap and not taken from the last drawing. Once claimed, a tap
   * does nothing.
   */
  private __getHandler(): void {
    const { kind, state, go } = this.contest;
    if (state() === State.REACHED) claimGoal(this, kind, this.goal);
    else if (state() === State.OPEN) go();
  }
}

export class RevelryMartailFristWinView extends RevelryFristWinView {
  protected readonly contest: Contest = {
    kind: Kind.SECT,
    days: Days.SECT,
    event: GEvent.MARTAIL_FRISTWIN_UPDATE,
    relic: 'banners',
    name: 'revelry_name_sect',
    rules: 'revelry_desc6',
    // Read through App.revelry at each call; the plain value would stay as it was when the page
    // was made.
    state: () => App.revelry.martailState,
    go: () => SwitchHelps.openSect(UIConst.LEADER),
  };
}

export class RevelryHarryFristWinView extends RevelryFristWinView {
  protected readonly contest: Contest = {
    kind: Kind.HARRY,
    days: Days.HARRY,
    event: GEvent.HARRY_FRISTWIN_UPDATE,
    relic: 'imperial-crown',
    name: 'revelry_name_throne',
    rules: 'revelry_desc7',
    state: () => App.revelry.harryState,
    go: () => {
      // The button can be tapped while it looks like `later`, so the chapter is checked again here
      // before the tab opens.
      if (passes(chapter(StaticData.MARTIALART_CH))) App.ui.open(UIConst.SPORTS, HARRY_TAB);
    },
  };
}

/*
 * Builds the row of feature buttons from one table of doors, whose entries say how a button looks,
 * what it opens, when it shows and what lights its dot. initData hands the table to Doors, whose
 * updated callback redraws the god rank's grade and dispatches BOTTOM_TOOLS_RED_POINT, on which
 * the band above the dock reads lit again. Buttons that stand for several features take their
 * entries from the popups' own tables and share a single popup field, so one popup replaces
 * another. A god rank that falls due is remembered in isOpenGodRank until the map is showing.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { BaseUI } from '#widgets/base/BaseUI';
import { isAnyTabRed, isTabOpen, tabsOf } from '#widgets/base/tabs';
import { WAR_ORDER_EVENTS } from '#widgets/growth/WarOrderButton';
import type { BarPopup } from '../base/BarPopup.ts';
import { type Door, Doors, eventsOfAll, isThere, toScreen } from '../base/doors.ts';
import { isLit, openEntry } from '../base/entries.ts';
import { BottomGodPopUi, FORMS, isFlashOpen, isGodWillOpen } from './BottomGodPopUi.ts';
import { BottomKnightPopUi, COLLECTIONS } from './BottomKnightPopUi.ts';
import { BottomPopUI, LATE } from './BottomPopUI.ts';
import { CONNECTIONS, ConnectionsBtnPopUI } from './ConnectionsBtnPopUI.ts';
import type { GodRankBtn } from './GodRankBtn.ts';
import { GOD_RANK_EVENTS, isGodRankDue, isGodRankOpen, isNineOpen } from './gates.ts';

const SOUL = 1048;

/** The number of the page with the tasks of the day, in the hub of the realms. */
const DAILY_PAGE = 2;

const has = (screen: string) => App.uiset.isRegistered(screen);
/**
 * Looked up by index on each call. It is undefined when the hub has no such tab, and both callers
 * have to cope with that.
 */
const dailyPage = () => tabsOf(UIConst.TURNPALL).find(({ index }) => index === DAILY_PAGE);
const connections = Object.values(CONNECTIONS);
const doorsOf = (table: Record<string, Door>): Door[] => Object.values(table).filter(isThere);
const ART_EVENTS = [
  GEvent.GOODS_UPDATE,
  GEvent.BIG_SKILL_NEW,
  GEvent.BIG_SKILL,
  GEvent.BIG_SKILL_STAR,
  GEvent.BIG_SKILL_CULTIVATE,
  GEvent.BIG_SKILL_PILL,
];

/**
 * The functions in here name BottomBtnBar, which is declared further down. That works because they
 * run only when called, long after the module has loaded; reading the instance while the table is
 * built would throw.
 */
const DOORS = {
  knightBtn: {
    label: 'bar_knights',
    art: 'bar_json.visored_helm_png',
    open: () => BottomBtnBar.instance.__knightHandler(),
    show: () => doorsOf(COLLECTIONS).length > 0,
    stays: true,
    dot: () => doorsOf(COLLECTIONS).some(isLit),
    // A getter, so the events are gathered from the popup's table when somebody reads them, not
    // while this table is being built.
    get events() {
      return eventsOfAll(COLLECTIONS);
    },
  },
  nineBtn: {
    label: 'bar_nine',
    art: 'bar_json.imperial_crown_png',
    open: () => BottomBtnBar.instance.choose('nineBtn', LATE, BottomPopUI),
    show: () => has(UIConst.NINE_IMMORTAL) && isNineOpen(),
    dot: () => doorsOf(LATE).some(isLit),
    get events() {
      return eventsOfAll(LATE);
    },
  },
  // The immortals' popup has a button for the god rank, too.
  godRankBtn: {
    label: 'bar_god_rank',
    art: 'bar_json.laurels_trophy_png',
    open: () => SwitchHelps.openGodRank(),
    show: () => isGodRankOpen() && !isNineOpen(),
    dot: 'checkGodRankRedPoint',
    events: GOD_RANK_EVENTS,
  },
  soulBtn: {
    label: 'bar_soul',
    art: 'bar_json.soul_png',
    open: UIConst.SOUL,
    show: () => isopen(SOUL) && isFrameOpen(UIConst.SOUL),
    dot: () => isAnyTabRed(UIConst.SOUL),
  },
  flashBtn: {
    label: 'bar_forms',
    art: 'bar_json.spiral_bloom_png',
    open: () => BottomBtnBar.instance.choose('flashBtn', FORMS, BottomGodPopUi),
    show: () => isFlashOpen() || isGodWillOpen(),
    dot: () => doorsOf(FORMS).some(isLit),
    get events() {
      return eventsOfAll(FORMS);
    },
  },
  connectionsBtn: {
    label: 'bar_connections',
    art: 'bar_json.linked_rings_png',
    // Goes past choose, so even a single connection is offered in the popup.
    open: () => BottomBtnBar.instance.togglePopup('connectionsBtn', ConnectionsBtnPopUI),
    show: () => connections.some(({ show }) => show()),
    stays: true,
    dot: anyRed(...connections.map(({ dot }) => dot)),
    get events() {
      return eventsOfAll(CONNECTIONS);
    },
  },
  talismanBtn: {
    label: 'bar_talismans',
    art: 'bar_json.rune_stone_png',
    open: UIConst.TALISMAN,
    dot: () => isAnyTabRed(UIConst.TALISMAN),
    events: WAR_ORDER_EVENTS,
  },
  skillBtn: {
    label: 'bar_arts',
    art: 'bar_json.thrown_daggers_png',
    ...toScreen('BigSkillFrame'),
    dot: anyRed('checkBigSkillRedPoint', 'checkBigSkillCultivateRedPoint', 'checkAllSkillStarRedPoint'),
    events: ART_EVENTS,
  },
  dailyBtn: {
    label: 'bar_daily',
    art: 'bar_json.calendar_png',
    // Without a daily page the hub's own screen opens instead.
    open: () => App.ui.openMain(dailyPage()?.id ?? UIConst.TURNPALL),
    show: () => standing.chapter() >= StaticData.EVERYDAY_TASK && isDailyOpen(),
    dot: 'checkDayTaskRedPoint',
    events: [GEvent.TASK_DAY_UPDATE, GEvent.ACVALUE_CHANGE, GEvent.ACVALUE_REWARD_CHANGE],
  },
} satisfies Record<string, Door>;

/**
 * A missing page counts as closed, and isTabOpen is then not asked at all.
 */
function isDailyOpen(): boolean {
  const page = dailyPage();
  return !!page && isTabOpen(UIConst.TURNPALL, page);
}

/** The row of features that come with time. It lives in the bottom bar, which moves it in and out. */
export class BottomBtnBar extends BaseUI {
  declare knightBtn: Button;
  declare nineBtn: Button;
  declare godRankBtn: GodRankBtn;
  declare soulBtn: Button;
  declare flashBtn: Button;
  declare connectionsBtn: Button;
  declare talismanBtn: Button;
  declare skillBtn: Button;
  declare dailyBtn: Button;
  /** The god rank has opened and shows itself as soon as the player is home. */
  isOpenGodRank = false;
  /**
   * Has no value until initData has run.
   */
  private doors!: Doors<keyof typeof DOORS>;
  /**
   * Null after a second tap has closed the popup. It may also still hold one that is already
   * destroyed, so ask destory before relying on it.
   */
  private popup: BarPopup | null = null;

  static get instance(): BottomBtnBar {
    return instanceOf(BottomBtnBar);
  }

  /** Something in the row waits for the player. */
  get lit(): boolean {
    // initFinish comes first because doors may not exist yet: an unfinished row answers false
    // instead of throwing.
    return this.initFinish && this.doors.lit;
  }

  override initEvent(): void {
    this.listen(GEvent.CHAPTER_CHANGE, this.__chapterChangeHandler);
    this.listen(GEvent.SCENE_SWITCH, this.sceneSwitch);
  }

  override initData(): void {
    this.doors = new Doors(this, DOORS, { updated: () => this.updated() });
    // Without the family screen the row sends neither request.
    if (!has(UIConst.FAMILY)) return;
    // The family's offerings light a dot in the row.
    App.socket.sendArgs(Outgoing.FamilyMsgProxy.sendOfferShopGoods);
    App.socket.sendArgs(Outgoing.FamilyMsgProxy.sendOfferInfo);
  }

  /** Asks again which buttons there are. */
  checkNineBtn(): void {
    this.doors.update();
  }

  __knightHandler(): void {
    // An empty list would end in an empty popup, so it is caught here, and the player is told the
    // chapter from KNIGHT_CH instead.
    if (doorsOf(COLLECTIONS).length) this.choose('knightBtn', COLLECTIONS, BottomKnightPopUi);
    else msgTip(Language.getString('public044', StaticData.KNIGHT_CH));
  }

  /** Lets the player choose among what has opened behind a button. Nobody needs a choice of one. */
  choose(
    button: 'knightBtn' | 'nineBtn' | 'flashBtn',
    table: Record<string, Door>,
    popup: new () => BarPopup,
  ): void {
    // Counted anew on each tap. With one door there, its entry opens directly; with three, the
    // popup appears.
    const doors = doorsOf(table);
    if (doors.length === 1) openEntry(doors[0]);
    else this.togglePopup(button, popup);
  }

  /** Opens the popup of a button above it; a second tap closes it. */
  togglePopup(
    button: 'knightBtn' | 'nineBtn' | 'flashBtn' | 'connectionsBtn',
    type: new () => BarPopup,
  ): void {
    // A popup of another class, or one that is destroyed, counts as closed. With the forms open, a
    // tap on nineBtn gives false here: the forms are disposed and the new popup takes their place.
    const isOpen = this.popup instanceof type && !this.popup.destory;
    // While the open popup is still new, a tap leaves it alone.
    if (isOpen && this.popup?.isNew) return;
    this.popup?.dispose();
    // The button's own origin, turned into global coordinates, tells the popup where to stand.
    this.popup = isOpen ? null : App.ui.popup(null, type, null, this[button].localToGlobal(0, 0));
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }

  private updated(): void {
    this.godRankBtn.showGrade();
    DispatcherManager.dispatch(GEvent.BOTTOM_TOOLS_RED_POINT);
  }

  private __chapterChangeHandler(): void {
    // Setting the flag first and then calling sceneSwitch covers both cases: on the map the god
    // rank opens at once, elsewhere the flag waits for a later SCENE_SWITCH.
    if (!isGodRankDue()) return;
    this.isOpenGodRank = true;
    this.sceneSwitch();
  }

  private sceneSwitch(): void {
    if (!this.isOpenGodRank || !App.player.isShowMap()) return;
    // Lowered before the screen opens, so that a scene switch caused by the opening, or any later
    // one, does not open it again.
    this.isOpenGodRank = false;
    SwitchHelps.openGodRank();
  }
}

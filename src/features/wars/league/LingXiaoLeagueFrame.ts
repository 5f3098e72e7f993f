/*
 * Draws the hall of the league and keeps it current while it is open. Nothing about the league is
 * stored here: each drawing reads App.wulinLeague, App.rank and App.clock afresh, so a message has
 * to be recorded before its event is dispatched. The first drawing comes from initData. After
 * that, events redraw the seats, the weapon and the holders, while the heartbeat redraws only what
 * depends on the clock.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { askRank } from '#core/ranks/askRank';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { type Door, Doors } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { openRarities } from './doors.ts';
import type { LeagueSeat } from './LeagueSeat.ts';
import { Seat, TOWER_TAB } from './rules.ts';
import { WulinLeagueMsgProxy } from './WulinLeagueMsgProxy.ts';

const LEISURE = 1072;
/**
 * Seconds, to match App.clock.serverSecond in the sums below.
 */
const DAY = 86_400;
/** The league's weapon is shown to all for so many days. */
const SHOWN_DAYS = 3;

/**
 * This doubleProfitTime answers undefined, which updateDouble takes as "no double time" and hides
 * the countdown.
 */
const leisure = neighbour('leisure' as string, {
  doubleProfitTime: (): readonly [start: number, end: number] | undefined => undefined,
});

/** The places of the league. */
const rooms = {
  taichenBtn: { open: () => App.ui.openMain('TaiChenFrame') },
  xiwuBtn: {
    // The event is the one takePavilion dispatches after it has replaced plist, the list that
    // checkPavilion looks through.
    open: () => App.ui.openMain('PavilionFrame'),
    dot: 'checkPavilion',
    events: [GEvent.PAVILION_INFO],
  },
  kunlunBtn: {
    // feature.ts gives the tower's tab this same TOWER_TAB as its index, so the two must stay one
    // constant for the button to land there.
    open: () => App.ui.openMain(UIConst.LINGXIAO, TOWER_TAB),
    dot: 'checkWhshenRedPoint',
    events: [GEvent.WUSHEN_TOWER_INFO, GEvent.FENGYAO_TOWER_INFO],
  },
  yuanjiBtn: {
    open: () => App.ui.openMain('YaoChiFrame'),
    dot: 'checkYaoChiIcon',
    events: [GEvent.YAOCHI_PEACH_INFO],
  },
  zhenbaoBtn: { open: openRarities, dot: 'checkZhenBaoRedPoint', events: [GEvent.ZHENBAO_SHOP_UPDATE] },
  // There is no garden without its map.
  leisureBtn: { open: () => SwitchHelps.openleisureHandler(), show: () => !!TemplateManager.getLeisureMap() },
} satisfies Record<string, Door>;

/** The hall of the league: its master and mate, its weapon, and the ways to all that it does. */
export class LingXiaoLeagueFrame extends BaseUI {
  /**
   * With `declare` the class emits no field of its own, so whatever is put there while super()
   * runs is not reset to undefined afterwards.
   */
  declare masterSeat: LeagueSeat;
  declare mateSeat: LeagueSeat;
  /**
   * Shown while isWeaponShown() holds; the league's name and note are blank at the same time.
   */
  declare noOpenGroup: DisplayObject;
  declare weaponView: SubjectView;
  declare countTimeTxt: Label;
  declare rankBtn: Button;
  declare getBtn: Button;
  declare taichenBtn: Button;
  declare xiwuBtn: Button;
  declare kunlunBtn: Button;
  declare yuanjiBtn: Button;
  declare zhenbaoBtn: Button;
  declare leisureBtn: Button;
  declare xiwuBossGroup: DisplayObject;
  declare xiwuBossHeadIcon: HeadCell;
  declare xiwuBossNameTxt: Label;
  declare xiwuBossVipGrade: Label;
  declare kunlunBossGroup: DisplayObject;
  declare kunlunBossHeadIcon: HeadCell;
  declare kunlunBossNameTxt: Label;
  declare timeTxt: Label;
  declare kunlunLock: DisplayObject;
  declare countDownBg: DisplayObject;
  declare douleCountDown: Label;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.getBtn.label = Language.getString('104');
    const template = TemplateManager.getGoodsTempsById(App.wulinLeague.getLingxiaoWeaponTid());
    // The second part of p7 is the figure's name, to which the suffix SEX_BOY is added. Without a
    // template or a second part this is undefined, and the view is left alone.
    const weapon = String(template?.p7 ?? '').split(ComConst.SPL1)[1];
    if (weapon)
      this.weaponView.show({ figure: { [AvatarConsts.PART_WEAPON]: `${weapon}${StaticData.SEX_BOY}` } });
  }

  override initEvent(): void {
    new Doors(this, rooms);
    this.getBtn.addEventListener(Events.TOUCH_TAP, () => WulinLeagueMsgProxy.getGodReward(), this);
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.RANK), this);
    // A change of seats can also change who may see the weapon, so updateSeats redraws that too.
    this.listen(GEvent.TAICHEN_ZHENWU_INFO, this.updateSeats);
    this.listen(GEvent.LINGXIAO_OPEN, this.updateWeapon);
    this.listen([GEvent.WUSHEN_TOWER_INFO, GEvent.FENGYAO_TOWER_INFO], this.updateHolders);
    this.listen(KsEvent.HEARTBEAT, this.tick);
  }

  override initData(): void {
    this.updateSeats();
    // Draws the holders, now and whenever the list comes.
    askRank(this, RankType.honour, () => this.updateHolders());
    // Draws the times at once, instead of leaving them blank until the next heartbeat.
    this.tick();
  }

  private tick(): void {
    this.updateWeaponTime();
    this.updateTowerTime();
    this.updateDouble();
  }

  private updateSeats(): void {
    this.updateWeapon();
    const { memberList } = App.wulinLeague.memberList;
    // Where two entries claim the same seat the later one wins; a seat with no entry gives
    // undefined.
    const [master, mate] = [Seat.MASTER, Seat.MATE].map((seat) =>
      memberList.findLast(({ type }) => type === seat),
    );
    // Both seats are emptied before the return below, or a holder who has gone would stay on view.
    this.masterSeat.reset();
    this.mateSeat.reset();
    // Without a master, or when its seat shows nothing, the mate is not drawn either.
    if (!master || !this.masterSeat.show(master)) return;
    setScene(this, { figure: figureOfPlayer(master) });
    if (mate) this.mateSeat.show(mate);
  }

  // The weapon

  private updateWeapon(): void {
    const { wulinLeague: league } = App;
    // In the first days the weapon is shown to everybody, so the dot needs canAct as well.
    const isShown = league.isWeaponShown();
    showPart(this.noOpenGroup, isShown);
    showDot(this.getBtn, isShown && league.canAct >= 1);
    setScene(this, {
      name: isShown ? '' : Language.getString('league_name'),
      note: isShown ? '' : Language.getString('league_note'),
    });
  }

  private updateWeaponTime(): void {
    // The clock comes in milliseconds and is cut to seconds. If the opening day began at second
    // 1,000,000, the end is 1,000,000 + 3 × 86,400 = 1,259,200.
    const end = Math.trunc(DateUtil.getOpenServerZeroClock() / 1000) + SHOWN_DAYS * DAY;
    const left = end - App.clock.serverSecond;
    this.countTimeTxt.text = left > 0 ? Language.getString('lingxiao3', DateUtil.formatDateBySec4(left)) : '';
    // The button takes the place of the countdown: at left = 1 there is only the text, at 0 only
    // the button.
    showPart(this.getBtn, left <= 0);
  }

  // Who leads, and for how long

  private updateHolders(): void {
    const best = App.rank.getData(RankType.honour)?.list[0];
    showPart(this.xiwuBossGroup, !!best);
    this.xiwuBossHeadIcon.showPlayer(best);
    this.xiwuBossNameTxt.text = best?.name ?? '';
    this.xiwuBossVipGrade.text = best?.vip ? Language.getString('seat_vip', best.vip) : '';
    const { ws_user: holder } = App.wulinLeague.wuShenTowerInfo;
    showPart(this.kunlunBossGroup, (holder?.user_id ?? 0) > 0);
    // The head cell is given the frame as hfrm, while the tower's record calls it usehf. Spreading
    // a missing holder is harmless and adds nothing.
    this.kunlunBossHeadIcon.showPlayer({ ...holder, hfrm: holder?.usehf });
    this.kunlunBossNameTxt.text = holder?.name ?? '';
    // A tower message may bring a new end, which would otherwise show only at the next heartbeat.
    this.updateTowerTime();
  }

  private updateTowerTime(): void {
    // A missing end counts as 0, so the tower is drawn as locked until its record has come.
    const left = (App.wulinLeague.wuShenTowerInfo.et ?? 0) - App.clock.serverSecond;
    const isOn = left > 0;
    // Whole days, but never less than 1: 200,000 seconds left give 2, and 5,000 give 0, raised to
    // 1.
    this.timeTxt.text = isOn
      ? Language.getString('recharge20', Math.max(1, Math.floor(left / DAY)))
      : Language.getString('kunlun10');
    this.timeTxt.textColor = isOn ? Color.F : Color.C;
    showPart(this.kunlunLock, !isOn);
  }

  private updateDouble(): void {
    // A closed gate gives false and no double time gives undefined; both become an empty list, so
    // end is undefined and both parts are hidden.
    const [, end] = (isopen(LEISURE) && leisure.doubleProfitTime()) || [];
    showPart(this.countDownBg, !!end);
    showPart(this.douleCountDown, !!end);
    // Here the end is in milliseconds, unlike the tower's: 90,500 left become 90 seconds.
    if (end) this.douleCountDown.text = DateUtil.format1(Math.trunc((end - App.clock.serverTime) / 1000));
  }
}

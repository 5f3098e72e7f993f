/*
 * Describes the entries behind the row's nineBtn and builds their popup. The row offers the god
 * rank by a button of its own until the nine immortals open; from then on it is reached through
 * here. While it stands, the popup also watches chapter and VIP level, and opens the god rank when
 * it falls due.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseBottomPopUi } from '../base/BaseBottomPopUi.ts';
import { type Door, Doors } from '../base/doors.ts';
import { type GodRankBtn, godRank } from './GodRankBtn.ts';
import { GOD_RANK_EVENTS, isGodRankDue, isGodRankOpen } from './gates.ts';

const exclusive = neighbour('exclusive', { allinfoDict: [] as readonly object[] });

export const LATE = {
  godRankBtn: {
    label: 'bar_god_rank',
    art: 'bar_json.trophy_png',
    open: () => SwitchHelps.openGodRank(),
    // Strictly above GOD_RANK_VIP: a player exactly at that level sees the button only if
    // isGodRankOpen agrees.
    show: () => isGodRankOpen() || standing.vip() > StaticData.GOD_RANK_VIP,
    // Progress or VIP level satisfies the first part, but the chapter and the red point are needed
    // besides. With currPro at 1 and a VIP level below GOD_RANK_LV there is no dot, whatever the
    // chapter.
    dot: () =>
      (godRank.info.currPro > 1 || standing.vip() >= StaticData.GOD_RANK_LV) &&
      standing.chapter() >= StaticData.GOD_RANK_GRADE &&
      RedPointUtils.checkGodRankRedPoint(),
    events: GOD_RANK_EVENTS,
  },
  nineBtn: {
    label: 'bar_nine',
    art: 'bar_json.immortal_png',
    open: openNine,
    frame: UIConst.NINE_IMMORTAL,
    dot: anyRed('checkNineLogoRedpoint', ['upgradeRedPoint', 42], ['upgradeRedPoint', 46]),
    events: [GEvent.TENMOUNT_CAMP_INFO, GEvent.DARK_SKILL_RETURN],
  },
  exclusiveBtn: {
    label: 'bar_exclusive',
    art: 'bar_json.card_png',
    open: () => SwitchHelps.openExclusiveframe(),
    // An empty allinfoDict hides the button even when the screen itself may open.
    show: () => SwitchHelps.openExclusiveframe.isOpen() && exclusive.allinfoDict.length > 0,
    dot: 'checkExclusiveRed',
    events: [GEvent.EXCLUSIVE_INFO_UPDATE],
  },
} satisfies Record<string, Door>;

/** What opens late: the god rank, the nine immortals, exclusive equipment. */
export class BottomPopUI extends BaseBottomPopUi {
  declare godRankBtn: GodRankBtn;
  declare nineBtn: Button;
  declare exclusiveBtn: Button;

  override initBtnGroup(): void {
    new Doors(this, LATE, { left: () => this.dispose(), updated: () => this.updateBtnShow() });
  }

  override updateBtnShow(): void {
    super.updateBtnShow();
    this.godRankBtn.showGrade();
  }

  override initEvent(): void {
    this.listen([GEvent.CHAPTER_CHANGE, GEvent.VIP_INFO_UPDATE], this.__chapterChangeHandler);
  }

  private __chapterChangeHandler(): void {
    // Opens at once, whereas the row waits until the map is showing.
    if (isGodRankDue()) SwitchHelps.openGodRank();
  }
}

/** One of two conditions is enough. */
function openNine(): void {
  // Maps a kind of condition to the amount it needs. Without a config value the map is empty, no
  // condition is met, and the tip shows 0 twice.
  const needs = TemplateManager.getConfigValue3<Record<string, number>>(ConfigConst.NINE_OPEN_COND) ?? {};
  // Whole-number keys are listed in ascending order, not as written: { 7: 30, 2: 5 } gives [5,
  // 30], so the tip names the amount of the lowest kind first.
  const values = Object.values(needs);
  if (Object.keys(needs).some((kind) => CondHelp.isFinish(Number(kind), needs[kind])))
    App.ui.openMain(UIConst.NINE_IMMORTAL);
  else msgTip(Language.getString('nineimmortal14', values[0] ?? 0, values[1] ?? 0));
  const { NINE_MEDIANS_DAY, NINE_VIP } = StaticData;
  if (DateUtil.getDayNumber2() < NINE_MEDIANS_DAY && standing.vip() < NINE_VIP)
    msgTip(Language.getString('public082', NINE_MEDIANS_DAY));
}

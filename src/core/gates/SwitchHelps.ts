import { contributedTable } from '../contributions.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { msgTip } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { StaticData } from '../tables/StaticData.ts';
import { TopButtonType } from '../tables/TopButtonType.ts';
import { UIConst } from '../tables/UIConst.ts';
import { DateUtil } from '../text/DateUtil.ts';
import { Language } from '../text/Language.ts';
import { events } from './events.ts';
import { openFrameCheck, openViewCheck } from './frameCheck.ts';
import { chapter, day, godScript, redrawing, running, waivable } from './gates.ts';
import { opener } from './opener.ts';
import { openers } from './openers.ts';
import { type Gate, gate, passes } from './passes.ts';
import { standing } from './standing.ts';
import { isopen, isSwitchedOn } from './switches.ts';
import { isGroupShown, topBar } from './topBar.ts';
import { ways } from './ways.ts';
import { goalWays, openFunnyById, rebirthWays } from './wayTables.ts';

interface Question {
  text: string;
  flag: number;
  yesText: string;
  confirmCall: () => void;
}

const YES = 1;
const FIRE = 91;
const ZEDLING = 124;

const alert = neighbour('alert', { show2: ({ text }: Question): void => msgTip(text) });
const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): { use?: number } | undefined => undefined,
});
const platform = neighbour('tavrelSDK', {
  isQQGame: (): boolean => false,
  /** Channels on which a recharge entry without payment does nothing at all. */
  isRechargeSilent: (): boolean => false,
});

/** The player must own a companion, or hold what wins him one; a dialog leads to where it comes from. */
function owned(companion: number, text: 'mora10' | 'mora13', confirmCall: () => void): Gate {
  const question = () => ({
    text: Language.getString(text),
    flag: YES,
    yesText: Language.getString('mora11'),
    confirmCall,
  });
  return {
    test: () =>
      !!companions.getImmInfoByType(companion)?.use ||
      !!contributedTable('rules').checkImmortalSkinRedPointByType?.(companion),
    refuse: () => alert.show2(question()),
  };
}

/**
 * Stands between a way in (a button, a task's link) and the screen it leads to: tests what the player has reached,
 * and opens the screen or says in one notice why not.
 */
export const SwitchHelps = {
  isopen,
  openFrameCheck,
  openViewCheck,
  ...openers,
  ...ways,

  openBtnGroup(type: string): void {
    const button = topBar.getBtnByType(type);
    if (!button) return;
    button.isClick = true;
    button.__updateRedPoint?.();
    if (!isGroupShown(type)) {
      msgTip(Language.getString('superturn08'));
      topBar.updateBtnByType(type);
      return;
    }
    const { x = 0, y = 0 } = button.parent ?? {};
    const place = topBar.localToGlobal(button.x + x, button.y + y);
    UIManager.instance.popupByName(null, 'TopButtonGroup', place, type);
  },

  openFreeShop(tab = 1): void {
    const over = DateUtil.getDayNumber2() > StaticData.FREESHOP_CHARTER;
    if (tab === 0 && over) {
      msgTip(Language.getString('public035'));
    } else if (over || StaticData.HIDE_RECHARGE) {
      msgTip(Language.getString('public036'));
      topBar.updateBtnByType(TopButtonType.FREE_SHOP);
    } else {
      UIManager.instance.openMain(UIConst.RECHARGEGIFT, tab);
    }
  },

  /** The goals, and for a day after them the shop that takes what they brought. */
  openGoal(tab = 0): void {
    if (
      !passes(
        gate(() => isSwitchedOn(51), 'public035'),
        chapter(StaticData.GOAL_TOPBTN_CH),
      )
    )
      return;
    const today = DateUtil.getDayNumber();
    const ui = UIManager.instance;
    const isShopDay = today === StaticData.GOAL_SHOP_DAY_NUM;
    if (isShopDay && ui.isRegistered(UIConst.EXCHANGESHOP)) ui.open(UIConst.EXCHANGESHOP, 2, 1);
    // The shop is also a tab of the goals.
    else if (today <= StaticData.GOAL_SHOP_DAY_NUM) ui.openMain(UIConst.GOAL, isShopDay ? 1 : tab);
    else msgTip(Language.getString('public035'));
  },

  openImmFireFrame: opener(UIConst.IMM_FIRE, () => [
    day(3),
    waivable('getFireFistsAct', chapter(StaticData.FIRE_OPEN_CH, '502')),
    owned(FIRE, 'mora10', () => ways.confirmHandler()),
  ]),

  openImmZedlingFrame: opener(
    UIConst.IMM_ZEDLING,
    () => [
      day(4),
      waivable('getImmortalAct', godScript(StaticData.SWORD_RAIDS_LV)),
      waivable('getImmortalAct', chapter(StaticData.SWORD_RAIDS_CH, '502')),
      owned(ZEDLING, 'mora13', () => ways.conZedlingHandler()),
    ],
    { tab: 0 },
  ),

  openQuestionnaire2(): void {
    if (!passes(redrawing(running(events.finishQuestionnaire ? null : events.questionVo)))) return;
    const button = topBar.getBtnByType(TopButtonType.QUESTIONNAIRE2);
    if (button) button.showRedPoint = false;
    UIManager.instance.popupByName(null, 'QuestionnairePopui', events.questionVo);
  },

  openRecharge(): void {
    if (!StaticData.HIDE_RECHARGE) {
      UIManager.instance.lead(UIConst.VIP, 0);
      return;
    }
    const guide = platform.isQQGame() && isopen(1113) && TemplateManager.getSwitchObjById(1113);
    if (guide && guide.grade <= standing.level()) ways.openRechargeGuide();
    else if (guide || !platform.isRechargeSilent()) msgTip(Language.getString('recharge24'));
  },

  /** The way to what a goal asks for. */
  gotoByGoalType(type: number): void {
    goalWays[type]?.();
  },

  /** The way to what a rebirth asks for. */
  switchByCondType(type: number): void {
    rebirthWays[type]?.();
  },

  openFunnyById,
};

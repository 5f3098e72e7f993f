/*
 * Registers the league with the program: its service, its message proxy, its frames, map, red
 * point rules and entry in the bar. The rules read only App.wulinLeague, the clock and the gates,
 * and change nothing, so they can be asked at any time. The events beside a dot are those after
 * which its rule may answer differently. A rule that comes to read other state needs the event of
 * that state added there.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { ShopType } from '#core/shop/rules';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isLevelFull } from '../../shops/frame/stalls.ts';
import { Preview, RIPE, TOWER_TAB, WUSHEN_MAP } from './rules.ts';
import { Climb, WulinLeagueManager } from './WulinLeagueManager.ts';
import { WulinLeagueMsgProxy } from './WulinLeagueMsgProxy.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    wulinLeague: WulinLeagueManager;
  }
}

const isOpen = () => isFrameOpen(UIConst.LINGXIAO_LEAGUE);

/** A storey's reward waits, or a boss and a challenge for it. */
function checkWushenChallenge(): boolean {
  // The defaults serve until the first tower message has filled the record.
  const { num = 0, et = 0, reply_time = 0 } = App.wulinLeague.wuShenTowerInfo;
  if (!isOpen() || App.clock.hasCome(et)) return false;
  const { state } = App.wulinLeague.climb();
  // The server tells of one that is back only when somebody looks at the tower.
  const hasChallenge = num > 0 || (reply_time > 0 && App.clock.hasCome(reply_time));
  // With the player at storey 3 and the unbeaten boss on 4, a challenge is needed. If that boss is
  // on 6, storey 4 is only claimed, which costs no challenge.
  return state === Climb.CLAIM || (state === Climb.CHALLENGE && hasChallenge);
}

/** Ripe peaches hang there for the player, or the pool waits for its master. */
function checkYaoChiIcon(): boolean {
  const { yaochiInfo, isMaster } = App.wulinLeague;
  const { ps, rev, wc } = yaochiInfo;
  if (!isOpen() || !ps.length) return false;
  // Each bit of rev marks one peach by its index from 0. With rev = 5 (binary 101) peaches 0 and 2
  // are marked, so index 1 still lights the dot. Once the hour has come the line below is not
  // reached.
  if (App.clock.hasCome(DateUtil.curDateZero() + RIPE)) return ps.some((_, index) => !(rev & (1 << index)));
  return isMaster && wc <= 0;
}

const checkPavilion = () => isOpen() && App.wulinLeague.plist.some(({ count }) => count > 0);
const checkZhenBaoRedPoint = () => isOpen() && isLevelFull(ShopType.ZHENBAO);

/**
 * Not among the named rules, so the entry below passes the function itself to anyRed.
 */
const checkWeapon = () => {
  const { canAct, isMaster } = App.wulinLeague;
  return isOpen() && canAct >= 1 && isMaster;
};

/**
 * Makes the names known to the type checker; the functions are joined to them under `rules` below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkWhshenRedPoint(): boolean;
    checkWushenChallenge(): boolean;
    checkZhenBaoRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { wulinLeague: WulinLeagueManager },
  proxies: [WulinLeagueMsgProxy],
  frames: {
    // Each import sits in a function, so a frame's module is loaded only when that function is
    // called.
    [UIConst.LINGXIAO_LEAGUE]: () => import('./LingXiaoLeagueFrame.ts'),
    [UIConst.LINGXIAO]: () => import('./tower/LingXiaoTowerFrame.ts'),
    TaiChenFrame: () => import('./hall/TaiChenFrame.ts'),
    PavilionFrame: () => import('./pavilion/PavilionFrame.ts'),
  },
  popups: {
    BannerBuffFrame: () => import('./hall/BannerBuffFrame.ts'),
    TaiChenRedBagFrame: () => import('./hall/TaiChenRedBagFrame.ts'),
    TaiChenTitlePopUi: () => import('./hall/TaiChenTitlePopUi.ts'),
    WushenRankingFrame: () => import('./tower/WushenRankingFrame.ts'),
    WushenRecordFrame: () => import('./tower/WushenRecordFrame.ts'),
  },
  tabs: {
    [UIConst.LINGXIAO]: [
      {
        id: 'WushenTowerFrame',
        index: TOWER_TAB,
        button: 'zhenxianBtn',
        label: 'league_tower',
        view: () => import('./tower/WushenTowerFrame.ts'),
        dot: {
          // The same check is also registered as checkWhshenRedPoint, so the tab and the hall's
          // door agree.
          rule: () => RedPointUtils.checkWushenChallenge(),
          events: [GEvent.WUSHEN_TOWER_INFO, GEvent.FENGYAO_TOWER_INFO],
        },
      },
    ],
  },
  maps: {
    [WUSHEN_MAP]: {
      server: true,
      observer: () => import('./tower/MapWuShenBossObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: { list: 'team' },
    },
  },
  rules: {
    checkPavilion,
    checkWushenChallenge,
    checkWhshenRedPoint: checkWushenChallenge,
    checkYaoChiIcon,
    checkZhenBaoRedPoint,
  },
  boxes: { [Preview.TREASURE]: ({ id }) => WulinLeagueMsgProxy.sendPavilion(id) },
  entries: [
    {
      bar: 'right',
      type: 'league',
      family: 'clan',
      label: 'league_entry',
      open: UIConst.LINGXIAO_LEAGUE,
      show: isOpen,
      dot: anyRed(
        'checkWhshenRedPoint',
        'checkPavilion',
        'checkYaoChiIcon',
        'checkZhenBaoRedPoint',
        checkWeapon,
      ),
      events: [
        ...[GEvent.WUSHEN_TOWER_INFO, GEvent.PAVILION_INFO, GEvent.YAOCHI_PEACH_INFO],
        ...[GEvent.TAICHEN_ZHENWU_INFO, GEvent.LINGXIAO_OPEN, GEvent.ZHENBAO_SHOP_UPDATE],
      ],
    },
  ],
});

/*
 * Registers the daily gifts with the program: their two records as services, their proxies, three
 * tabs of the reward hall and a button in the top bar. Tabs and button draw on the same gift
 * records, so their dots go out together once a gift is taken.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { registerPart } from '#engine';
import { giftDot } from '#widgets/gifts/Gift';
import { giftScreen } from '#widgets/gifts/giftScreens';
import { FuLiGuanManager, SentTreasureManager } from './DayGift.ts';
import { sentTreasure, welfare } from './gifts.ts';
import { PresentCell } from './PresentCell.ts';
import { FuLiGuanMsgProxy, SentTreasureMsgProxy } from './proxies.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    PresentCell: PresentCell;
  }
}

// The gift skin names its item renderer by the string 'PresentCell', so the class has to be
// registered under that very name.
registerPart('PresentCell', PresentCell);

declare module '#core/App' {
  interface Services {
    sentTreasure: SentTreasureManager;
    fl: FuLiGuanManager;
  }
}

/**
 * Needs both the switch and the chapter. Tab and top button share this test, so the button isn't
 * shown while its tab is shut.
 */
const isWelfareOpen = () => isopen(1179, false) && App.playerVo.chapter >= StaticData.FU_LI_GUAN_CHAPETER;

export default defineFeature({
  services: { sentTreasure: SentTreasureManager, fl: FuLiGuanManager },
  proxies: [SentTreasureMsgProxy, FuLiGuanMsgProxy],
  tabs: {
    [UIConst.REWARDHALL]: [
      {
        id: 'RewardHallActivationCodeView',
        index: 12,
        label: 'daily_code',
        view: () => import('./RewardHallActivationCodeView.ts'),
      },
      {
        id: 'SentTreasureView',
        index: 13,
        label: 'daily_parcel',
        view: giftScreen('SentTreasureView', sentTreasure),
        gates: () => [{ test: () => isopen(4003, false) }],
        dot: giftDot(sentTreasure),
      },
      {
        id: 'FuLiGuanView',
        index: 15,
        label: 'daily_meal',
        view: giftScreen('FuLiGuanView', welfare),
        gates: () => [{ test: isWelfareOpen }],
        dot: giftDot(welfare),
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.FU_LI_GUAN,
      place: 990,
      label: 'daily_meal',
      // 15 is the index of the FuLiGuanView tab above; the two have to change together.
      open: () => SwitchHelps.openRewardHall(15),
      show: isWelfareOpen,
      dot: () => App.fl.getTodayState(),
      // The icon's name is the button type followed by the grade of switch 1179; without a switch
      // or a grade it is the type alone.
      icon: () => `${TopButtonType.FU_LI_GUAN}${TemplateManager.getSwitchObjById(1179)?.grade || ''}`,
      events: [GEvent.FU_LI_GUAN, GEvent.CHAPTER_CHANGE, GEvent.SWITCH_CHANGE],
    },
  ],
});

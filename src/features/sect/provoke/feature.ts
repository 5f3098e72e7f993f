/*
 * Registers the tab for provocations, its popups and the outcome of its mirror fights. The view
 * and the popups are imported only when they are asked for. The fight's texts rely on
 * App.martialArt.provoked, which MartialArtProvokeItem sets before it sends the fight.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { anyRed } from '#redpoint/anyRed';
import { RobotVO } from '#scene/fighters/RobotVO';
import { sportsTabs } from '../../wars/hub/sportsTabs.ts';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { victoryRewards } from '../state/rules.ts';

export default defineFeature({
  tabs: {
    [UIConst.SPORTS]: [
      {
        ...sportsTabs.sect,
        id: UIConst.PROVOKE,
        view: () => import('./MartialArtProvokeView.ts'),
        gates: () => [
          {
            // The string holds the reason for a refusal, so an empty or missing one lets the
            // player in, and the same string is the tip otherwise.
            test: () => !App.martialArt.sectIsOpenStr,
            refuse: () => msgTip(App.martialArt.sectIsOpenStr ?? ''),
          },
        ],
        dot: {
          rule: anyRed('sectProvoke'),
          events: [GEvent.MARTIART_SHRESH, GEvent.MARTIALT_INFO, KsEvent.UPDATE_SECOND10],
        },
      },
    ],
  },
  popups: {
    // These keys are the names that MartialArtProvokeView gives to popupByName, so both must
    // change together. ProvokeSweepFrame isn't listed because the view creates it itself.
    MartialArtAwardFrame: () => import('./MartialArtAwardFrame.ts'),
    MartialArtCheckFrame: () => import('./MartialArtCheckFrame.ts'),
    ProvokeRankFrame: () => import('./ProvokeRankFrame.ts'),
  },
  mirrorFights: {
    [RobotVO.martialart_provoke]: {
      // The outcome is passed on as 1 or 0.
      over: (won) => MartialArtMsgProxy.fought(RobotVO.martialart_provoke, won ? 1 : 0),
      strength: () => App.player.playerAttrsInfo.facrate,
      wonText: () => {
        const { medal, prestige, score } = victoryRewards(App.martialArt.provoked);
        return Language.getString('sect_won', score, medal, prestige);
      },
    },
  },
});

/*
 * Registers the page and its popups as dynamic imports, so that their code is loaded on demand,
 * and reports a finished fight for the head seat as 1 if won and 0 if lost.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { RobotVO } from '#scene/fighters/RobotVO';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';

export default defineFeature({
  frames: { [UIConst.LEADER]: () => import('./MartialArtLeaderFrame.ts') },
  popups: {
    IntoDiscipleFrame: () => import('./IntoDiscipleFrame.ts'),
    MartialArtHeadFightFrame: () => import('./MartialArtHeadFightFrame.ts'),
    MartialArtWealthFrame: () => import('./MartialArtWealthFrame.ts'),
  },
  mirrorFights: {
    [RobotVO.martialart_head]: {
      over: (won) => MartialArtMsgProxy.fought(RobotVO.martialart_head, won ? 1 : 0),
    },
  },
});

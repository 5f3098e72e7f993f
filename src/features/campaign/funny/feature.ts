/*
 * Registers the raids with the game: message proxies, the team kind, activities, frame, tabs,
 * popups, the button in the top bar, the map and the red dots. Views and the map observer are
 * given as functions that import their module when called, so they aren't loaded along with this
 * one. The dots join a rule from dots.ts with the events after which its result may differ.
 * parts.ts is imported just for what it does on loading.
 */
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { SceneType } from '#scene/SceneType';
import { funnyCopy, funnyCopyAddtion, funnyCopyLuck } from './activities.ts';
import { funnyTeams, leaveCopy, revival } from './copy.ts';
import { isDrawDue, isFightDue, isRewardDue } from './dots.ts';
import { FunnyCopyMsgProxy } from './FunnyCopyMsgProxy.ts';
import { FunnyTeamsMsgProxy } from './FunnyTeamsMsgProxy.ts';
import './parts.ts';

/**
 * Lit if a reward waits for solo play (0) or for teams (1). Rules are named by strings here, which
 * have to match the keys under `rules` at the end.
 */
const rewards = anyRed(['funnyCopyFastOneRedPoint', 0], ['funnyCopyFastOneRedPoint', 1]);
/**
 * A draw depends on the tokens held and on the prizes left, so changes of goods count as well.
 */
const drawn = [GEvent.FUNNY_COPY_LUCK_COST, GEvent.GOODS_UPDATE, GEvent.FUNNY_USER_UPDATE];
/**
 * Tries and best times both change with a fight; isFightDue and isRewardDue read them.
 */
const fought = [GEvent.FUNNY_COPY_CHALLENGE_INFO, GEvent.FUNNY_COPY_RANK_INFO, GEvent.FUNNY_USER_UPDATE];

/** By the trophy's gear; 0 isn't earned yet. */
const TROPHIES = ['trophy', 'medal', 'medallist', 'trophy', 'trophy-cup', 'laurels-trophy'];

/**
 * Declares the names for the type checker; their functions are given under `rules` below, and both
 * places have to agree.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    funnyCopyFastAllRedPoint(): boolean;
    funnyCopyFightRedPoint(): boolean;
    funnyCopyLuckRedPoint(): boolean;
    funnyCopyFastOneRedPoint(mode: 0 | 1): boolean;
  }
}

export default defineFeature({
  proxies: [FunnyCopyMsgProxy, FunnyTeamsMsgProxy],
  teams: { raids: funnyTeams },
  activities: [funnyCopy, funnyCopyAddtion, funnyCopyLuck],
  frames: { [UIConst.FUNNY_COPY]: () => import('./FunnyCopyFrame.ts') },
  popups: {
    FunnyCopyInviteInfoView: () => import('./FunnyCopyInviteInfoView.ts'),
    FunnyCopyTeamPopui: () => import('./FunnyCopyTeamPopui.ts'),
  },
  tabs: {
    [UIConst.FUNNY_COPY]: [
      {
        id: 'FunnyCopyView',
        index: 0,
        label: 'raids_tab',
        view: () => import('./FunnyCopyView.ts'),
        dot: { rule: isFightDue, events: fought },
      },
      {
        id: 'FunnyCopyRankView',
        index: 1,
        label: 'raids_speed',
        view: () => import('./FunnyCopyRankView.ts'),
        dot: { rule: rewards, events: fought },
      },
      {
        id: 'FunnyCopyLuckView',
        index: 2,
        label: 'raids_luck',
        view: () => import('./FunnyCopyLuckView.ts'),
        dot: { rule: isDrawDue, events: drawn },
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.FUNNYCOPY,
      place: 880,
      label: 'raids_title',
      open: UIConst.FUNNY_COPY,
      activity: funnyCopy,
      // Asked when needed, not once at loading, since a frame may open later in the game.
      show: () => isFrameOpen(UIConst.FUNNY_COPY),
      dot: anyRed('funnyCopyFightRedPoint', 'funnyCopyLuckRedPoint', 'funnyCopyFastAllRedPoint'),
      events: [...fought, ...drawn, GEvent.CHAPTER_CHANGE],
      litAtFirst: true,
    },
  ],
  maps: {
    [SceneType.ACTIVITY_TEAM]: {
      server: true,
      // The observer sets `isInCopy` on its own when a reloaded page lands in the map, and
      // leaveCopy() clears it at the end.
      observer: () => import('./MapFunnyCopyObiter.ts'),
      exitText: 'exit_try',
      dungeon: { list: 'team', revival, left: leaveCopy },
    },
  },
  icons: { getSpeedTrophy: (_hard, gear) => `icons/trophy/${TROPHIES[Number(gear)]}.png` },
  rules: {
    funnyCopyFightRedPoint: isFightDue,
    funnyCopyLuckRedPoint: isDrawDue,
    funnyCopyFastOneRedPoint: isRewardDue,
    funnyCopyFastAllRedPoint: rewards,
  },
});

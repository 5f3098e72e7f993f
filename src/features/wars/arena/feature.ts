/*
 * Registers the arena and the ladder between servers with the rest of the game: service, tabs,
 * map, fight results and red dots. The ladder's gates are shared by its tab, its opener and
 * checkCrossArena, so all of them agree on who may enter. checkCrossArena in turn decides both the
 * dot on the tab and the offer of a fight. Views, frames and the map's observer are imported by
 * functions, so their code loads only when it is asked for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter, rebirth } from '#core/gates/gates';
import { opener } from '#core/gates/opener';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RobotVO } from '#scene/fighters/RobotVO';
import { SceneType } from '#scene/SceneType';
import { sportsTabs } from '../hub/sportsTabs.ts';
import { ArenaManager } from './ArenaManager.ts';
import { ArenaMsgProxy } from './ArenaMsgProxy.ts';
import { Ladder, Result, Status } from './protocol.ts';
import { WIN_STEPS, winSteps } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    arena: ArenaManager;
  }
}

/**
 * A function, so the gates are built when they are asked for and not while this module loads.
 */
const ladderGates = () => [chapter(StaticData.CROSS_ARENA_CH), rebirth(StaticData.CROSS_ARENA_TURN)];

/** A box waits, or the ladder is open to a player who has tries. */
function checkCrossArena(): boolean {
  // A closed ladder shows no dot, whatever boxes or tries the state still holds.
  if (!ladderGates().every(({ test }) => test())) return false;
  const { victory, status, tt, count } = App.arena.crossArenaVo;
  const claimed = Number(App.player.stageBoxState[WIN_STEPS]) || 0;
  // A box to claim is enough by itself, in whatever phase the contest is.
  if (winSteps(victory, claimed).claimable.length) return true;
  return status === Status.LADDER && tt === Ladder.OPEN && count > 0;
}

const openCrossArena = opener(UIConst.SPORTS, ladderGates, { tab: sportsTabs.cross.index, again: 'take' });

/** What the victor reads: the place that he has taken, unless his own was better. Nothing before the server has counted the victory. */
function placeTaken(): string {
  // With a rival at place 7: a player now at 7 has taken it, one at 3 keeps his better place and
  // reads arena_won_only, and one still at 9 gets no text, since his new rank hasn't arrived. A
  // rank of 0 gives no text either.
  const { rival, arenaVo } = App.arena;
  const { myRank } = arenaVo;
  if (!rival) return '';
  if (myRank === rival.rank) return Language.getString('arena_won', rival.rank);
  return myRank && myRank < rival.rank ? Language.getString('arena_won_only') : '';
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCrossArena(): boolean;
  }
}

export default defineFeature({
  services: { arena: ArenaManager },
  proxies: [ArenaMsgProxy],
  frames: { [UIConst.CROSS_ARENA_TOP]: () => import('./records/CrossArenaTopFrame.ts') },
  tabs: {
    [UIConst.SPORTS]: [
      {
        ...sportsTabs.arena,
        id: 'ArenaView',
        view: () => import('./duels/ArenaView.ts'),
        gates: () => [
          {
            // The string holds the reason why the arena is closed, so an empty or missing one
            // opens the gate, and refuse shows the same string.
            test: () => !App.martialArt.ganasIsOpenStr,
            refuse: () => msgTip(App.martialArt.ganasIsOpenStr ?? ''),
          },
        ],
        dot: {
          rule: () => !!App.arena.arenaVo.porson?.some((rival) => App.arena.canBeat(rival)),
          events: [
            GEvent.ARENA_INFO,
            GEvent.MARTIALT_INFO,
            GEvent.TOTAL_FIGHT_CHANGE,
            KsEvent.UPDATE_SECOND10,
          ],
        },
      },
      {
        ...sportsTabs.cross,
        id: 'ArenaCrossView',
        view: () => import('./ladder/ArenaCrossView.ts'),
        gates: ladderGates,
        dot: {
          rule: checkCrossArena,
          events: [GEvent.CROSS_ARENA_INFO, GEvent.STAGE_BOX_STATE_UPDATE],
        },
      },
    ],
  },
  maps: {
    [SceneType.CROSS_ARENA]: {
      server: true,
      observer: () => import('./map/MapCrossArenaObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
    },
  },
  mirrorFights: {
    [RobotVO.arena]: {
      over: (won) => ArenaMsgProxy.fought(won ? Result.WON : Result.LOST),
      wonText: placeTaken,
    },
  },
  rules: { checkCrossArena },
  ways: { openCrossArena: () => openCrossArena() },
  fightOffers: [
    {
      id: 9,
      order: 6,
      test: checkCrossArena,
      go: () => {
        // Set before the page opens, so that the flag is there when the page is built.
        App.arena.crossArenaVo.autoState = true;
        openCrossArena();
      },
    },
  ],
});

/*
 * Registers the devils with the app: the manager, the message proxy, the activity, two screens,
 * the fight map and two entries in the top bar. An entry's sign, visibility and dot are read from
 * `App.fuDevil` and the activity's record, and the listed events say when they may have changed.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { devils } from './activity.ts';
import { FuDevilManager } from './FuDevilManager.ts';
import { FuDevilMsgProxy } from './FuDevilMsgProxy.ts';
import { DEVIL_MAP } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    fuDevil: FuDevilManager;
  }
}

const { FLOWER_FRUIT_MOUNTAIN1: type, FU_DEVIL_NEW } = TopButtonType;
/**
 * Power and VIP grade belong here because `isDue` depends on both. The entries add the chapter, on
 * which the opening of their frames depends.
 */
const events = [GEvent.FU_DEVIL_RETURN, GEvent.VIP_INFO_UPDATE, GEvent.TOTAL_FIGHT_CHANGE];

const checkFuDevilRepoint = () => App.fuDevil.first.isDue;
const checkFuDevilRepoint2 = () => App.fuDevil.second.isDue;

/** The greater devils have another sign. */
function sign(): string {
  // The first number is `GROUP` in the content. One devil short of it still gives the first sign,
  // and reaching it gives the second.
  const [great] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.SUBDUE_BOSS_CHECKPOINT),
    'numbers',
  );
  return App.fuDevil.first.getCheckpoint() < great ? 'fu_devil1' : 'fu_devil2';
}

/** Those that have broken out again have one for each phase. */
const ofPhase = () =>
  ({ 1: type, 2: 'flower_fruit_mountain2' })[Number(App.funny.fuDevilVo?.p1)] ?? FU_DEVIL_NEW;

/**
 * These names must match the functions passed as `rules` below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFuDevilRepoint(): boolean;
    checkFuDevilRepoint2(): boolean;
  }
}

export default defineFeature({
  services: { fuDevil: FuDevilManager },
  proxies: [FuDevilMsgProxy],
  activities: [devils],
  frames: {
    // Imported on demand, so a screen's code is loaded when it is first opened.
    [UIConst.FU_DEVIL]: () => import('./FuDevilView.ts'),
    [UIConst.FU_DEVIL_NEW]: () => import('./FuDevilViewNew.ts'),
  },
  maps: {
    [DEVIL_MAP]: {
      server: true,
      observer: () => import('#scene/observers/DungeonObiter'),
      exitText: 'exit_try',
    },
  },
  rules: { checkFuDevilRepoint, checkFuDevilRepoint2 },
  entries: [
    {
      bar: 'top',
      type,
      place: 890,
      label: 'devil_entry',
      open: UIConst.FU_DEVIL,
      icon: sign,
      // Once all are sealed there is nothing left to do there.
      show: () => isFrameOpen(UIConst.FU_DEVIL) && !!App.fuDevil.first.current,
      dot: checkFuDevilRepoint,
      events: [...events, GEvent.CHAPTER_CHANGE],
    },
    {
      bar: 'top',
      type: FU_DEVIL_NEW,
      place: 900,
      label: 'devil_again_entry',
      open: UIConst.FU_DEVIL_NEW,
      icon: ofPhase,
      activity: devils,
      // Unlike the first entry this one doesn't ask for a devil left to seal, so it stays after
      // the last one.
      show: () => isFrameOpen(UIConst.FU_DEVIL_NEW),
      dot: checkFuDevilRepoint2,
      events: [...events, GEvent.CHAPTER_CHANGE],
    },
  ],
});

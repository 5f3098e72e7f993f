/*
 * Announces the nursery to the rest of the game: its service, message proxy, growths, frame, tabs,
 * popups, red point rules and the way to open it. Tab dots and most rules ask the lines in
 * lines.ts, so a dot and the rule for the same page agree. Views are imported inside functions and
 * load only when one of these is called, while parts.ts is imported at once for the registrations
 * it makes.
 */
import { defineFeature } from '#core/contributions';
import { opener } from '#core/gates/opener';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { isAnyTabRed } from '#widgets/base/tabs';
import { scriptGates } from '../../god-script/board/ways.ts';
import { hasSpareCards } from '../birth/meals.ts';
import { ChildManager } from './ChildManager.ts';
import { ChildMsgProxy } from './ChildMsgProxy.ts';
import { childTabs } from './childTabs.ts';
import { CHILD_EVENTS } from './events.ts';
import { childAges, childGrowth, childLooks, childSkills } from './growth.ts';
import { childLines, isAnyDue } from './lines.ts';
import './parts.ts';

/**
 * Gives App.child its type; the class listed under services below has to stay the same one.
 */
declare module '#core/App' {
  interface Services {
    child: ChildManager;
  }
}

const { look, age, growth, skills } = childLines;

/**
 * Serves both as the way in and, through isOpen, as the condition for the nursery's own red point,
 * so the two follow one gate.
 */
const openNursery = opener(UIConst.CHILD_AGE, scriptGates.child);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAllChildAgeRedPoint(): boolean;
    checkAllChildGrowUpRedPoint(subType: number): boolean;
    checkAllChildSkillRedPoint(): boolean;
    checkAllChildUpGradeRedPoint(): boolean;
    checkChildAgeRedPoint(subType: number): boolean;
    checkChildSkillUpRedPoint(subType: number): boolean;
    checkChildUpGradeRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  services: { child: ChildManager },
  proxies: [ChildMsgProxy],
  growth: { childLooks, childAges, childGrowth, childSkills },
  frames: { [UIConst.CHILD_AGE]: () => import('./ChildAgeFrame.ts') },
  tabs: {
    [UIConst.CHILD_AGE]: [
      {
        ...childTabs.look,
        view: () => import('./ChildUpGradeView.ts'),
        dot: { rule: () => isAnyDue(look), events: CHILD_EVENTS },
      },
      {
        ...childTabs.age,
        view: () => import('./ChildAgeView.ts'),
        dot: {
          // Spare cards light this tab even when no child can grow older, which is why its events,
          // unlike those of the other tabs, include CHILD_SWALLOW_UPDATE.
          rule: () => isAnyDue(age) || hasSpareCards(),
          events: [...CHILD_EVENTS, GEvent.CHILD_SWALLOW_UPDATE],
        },
      },
      {
        ...childTabs.growth,
        view: () => import('./ChildGrowUpView.ts'),
        dot: { rule: () => isAnyDue(growth), events: CHILD_EVENTS },
      },
      {
        ...childTabs.skills,
        view: () => import('./ChildSkillView.ts'),
        dot: { rule: () => isAnyDue(skills), events: CHILD_EVENTS },
      },
    ],
  },
  popups: {
    ChildAttrPop: () => import('./ChildAttrPop.ts'),
    // Three popups come from this one module, so its exports must keep these names apart.
    ChildSkillPop: () => import('./skillPopups.ts'),
    ChildTalentPop: () => import('./skillPopups.ts'),
    ChildTipPopUI: () => import('./skillPopups.ts'),
    ChildSkillComposePop: () => import('./ChildSkillComposePop.ts'),
  },
  rules: {
    checkAllChildAgeRedPoint: () => isAnyDue(age),
    checkAllChildUpGradeRedPoint: () => isAnyDue(look),
    checkAllChildSkillRedPoint: () => isAnyDue(skills),
    // Asks about the single growth line it is given. That is a line number, not a kind of child:
    // childLines.growth gets from one to the other with lineOf, and here the caller has to have
    // done so.
    checkAllChildGrowUpRedPoint: (line) => canRaise(childGrowth, line),
    checkChildAgeRedPoint: (kind) => age.isDue(kind),
    checkChildUpGradeRedPoint: (kind) => look.isDue(kind),
    checkChildSkillUpRedPoint: (kind) => skills.isDue(kind),
    // The gate is asked first, so while the nursery is closed the tabs aren't checked and no point
    // shows.
    checkChildRedPoint: () => openNursery.isOpen() && isAnyTabRed(UIConst.CHILD_AGE),
  },
  ways: { openChild: () => openNursery() },
});

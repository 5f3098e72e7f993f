/*
 * Registers the skills with the game: the service that holds their state, the proxy that fills it,
 * growth and red dot rules, lessons and screens. It also decides when a skill task may lead the
 * player to the book, which mayRaise answers from the slots, the task's progress and the practice
 * points.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { raisePlan } from '#core/growth/raisePlan';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { activeSkills } from './growth.ts';
import { NoviceActSkillUpgrade_1 } from './NoviceActSkillUpgrade_1.ts';
import { NoviceSpecificObj } from './NoviceSpecificObj.ts';
import { skillRules } from './rules.ts';
import { SkillManager } from './SkillManager.ts';
import { SkillMsgProxy } from './SkillMsgProxy.ts';
import { EMPTY } from './slots.ts';

/**
 * Gives App.skill its type; the services entry below supplies the class.
 */
declare module '#core/App' {
  interface Services {
    skill: SkillManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkActSkillUpgrade(): boolean;
    checkActSkillWith(): boolean;
    checkSkillAllRedPoint(): boolean;
  }
}

/**
 * One press raises the skills in use as often as the task still asks for: whoever lacks the points is not led there for
 * each raise. Somebody who has yet to learn how skills are set can raise any.
 */
function mayRaise(): boolean {
  const inUse = App.skill.skillInalyInfo.filter((slot) => slot > EMPTY);
  if (!inUse.length) return RedPointUtils.checkActSkillUpgrade();
  const { pro, taskTemplate } = App.task.taskTurnVo;
  // With 3 of 5 done, two raises must be affordable. The floor of 1 matters for a finished task:
  // with 0 left, even an empty plan would pass.
  const left = Math.max(1, taskTemplate.maxValue - pro);
  return raisePlan(activeSkills, inUse, { each: left, past: true }).parts.length >= left;
}

export default defineFeature({
  guides: { ID_ACTSKILLUPGRADE_1: NoviceActSkillUpgrade_1, ID_SPECIFIC_OBJ: NoviceSpecificObj },
  fulfilments: {
    [Deed.SKILL]: { screen: UIConst.SEALEDBOOK, when: mayRaise, first: 'autoBtn' },
  },
  services: { skill: SkillManager },
  proxies: [SkillMsgProxy],
  growth: { activeSkills },
  rules: skillRules,
  frames: { [UIConst.SEALEDBOOK]: () => import('./SealedBookFrame.ts') },
  popups: { SkillLearnPopui: () => import('./SkillLearnPopui.ts') },
  tabs: {
    [UIConst.SEALEDBOOK]: [
      {
        id: 'SealedBookView',
        index: 0,
        label: 'bag5',
        // Loaded by import() when first called for, as are the frame and the popup.
        view: () => import('./SealedBookView.ts'),
        dot: {
          // Skill levels, slots and practice points each sway this rule, hence an event for each
          // of them.
          rule: () => RedPointUtils.checkSkillRedPoint(),
          events: [GEvent.ACT_SKILLINFO_UPDATE, GEvent.SKILL_INLAY_UPDATE, GEvent.FAIRYISM_CHANGE],
        },
      },
    ],
  },
});

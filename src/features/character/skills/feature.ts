import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { activeSkills } from './growth.ts';
import { NoviceActSkillUpgrade_1 } from './NoviceActSkillUpgrade_1.ts';
import { NoviceSpecificObj } from './NoviceSpecificObj.ts';
import { SkillManager } from './SkillManager.ts';
import { SkillMsgProxy } from './SkillMsgProxy.ts';
import { EMPTY } from './slots.ts';

declare module '#core/App' {
  interface Services {
    skill: SkillManager;
  }
}

/** A skill in use can be raised; or any, for somebody who has yet to learn how they are set. */
const mayRaise = () =>
  RedPointUtils.checkSkillAllRedPoint() ||
  (!App.skill.skillInalyInfo.some((slot) => slot > EMPTY) && RedPointUtils.checkActSkillUpgrade());

export default defineFeature({
  guides: { ID_ACTSKILLUPGRADE_1: NoviceActSkillUpgrade_1, ID_SPECIFIC_OBJ: NoviceSpecificObj },
  fulfilments: {
    [Deed.SKILL]: { screen: UIConst.SEALEDBOOK, when: mayRaise },
  },
  services: { skill: SkillManager },
  proxies: [SkillMsgProxy],
  growth: { activeSkills },
  frames: { [UIConst.SEALEDBOOK]: () => import('./SealedBookFrame.ts') },
  popups: { SkillLearnPopui: () => import('./SkillLearnPopui.ts') },
  tabs: {
    [UIConst.SEALEDBOOK]: [
      {
        id: 'SealedBookView',
        index: 0,
        label: 'bag5',
        view: () => import('./SealedBookView.ts'),
        dot: {
          rule: () => RedPointUtils.checkSkillRedPoint(),
          events: [GEvent.ACT_SKILLINFO_UPDATE, GEvent.SKILL_INLAY_UPDATE, GEvent.FAIRYISM_CHANGE],
        },
      },
    ],
  },
});

/*
 * Ties the arts into the game: their growths, red dot rules, guide, jump, frame and tabs are all
 * registered through one definition. Screens are given as functions that import them, so their
 * code is loaded when a view is first asked for. Each tab names a rule for its dot and the events
 * after which that rule has to be asked again.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { artPills, artStars, bigSkills, cultivateAll, cultivation, orbs } from './arts.ts';
import { NoviceBigSkill } from './NoviceBigSkill.ts';
import { artRules } from './rules.ts';

/**
 * One name serves as the frame's key, the key of its tabs, the target of the jump and the screen
 * of the task, so these have to stay equal.
 */
const FRAME = 'BigSkillFrame';

/**
 * Shared by the first tab of the frame and by the tab in the book, which differ in id and label. A
 * change of view, rule or events reaches both.
 */
const overview = {
  view: () => import('./BigSkillView.ts'),
  dot: {
    rule: anyRed('checkBigSkillRedPoint'),
    events: [GEvent.GOODS_UPDATE, GEvent.BIG_SKILL_NEW, GEvent.BIG_SKILL_PILL, GEvent.BIG_SKILL_STAR],
  },
};

/**
 * Declares the rules that rules.ts fills in, so that they can be called by name on RedPointUtils
 * with checked arguments.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkBigSkillGoodsRedPoint(tid: number): boolean;
    checkBigSkillisActivateRedPoint(all?: boolean, subType?: number): boolean;
    checkBigSkillRedPoint1(grade: number, goods: number): boolean;
    checkBigSkillSoul1RedPoint(): boolean;
    checkBigSkillSoul2RedPoint(): boolean;
    checkSkillCultivateRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  growth: { bigSkills, artStars, cultivation, cultivateAll, orbs, artPills },
  rules: artRules,
  guides: { ID_BIG_SKILLS: NoviceBigSkill },
  fulfilments: {
    [Measure.BIG_SKILLS]: {
      screen: FRAME,
      // With true the rule looks through all arts, so one scroll that can be used is enough.
      when: () => RedPointUtils.checkBigSkillisActivateRedPoint(true),
    },
  },
  jumps: { [way.bigSkills]: () => App.ui.openMain(FRAME) },
  frames: { [FRAME]: () => import('./BigSkillFrame.ts') },
  tabs: {
    [FRAME]: [
      { ...overview, id: 'BigSkillView', label: 'arts_overview' },
      {
        id: 'BigSkillCultivateView',
        label: 'imm27',
        view: () => import('./BigSkillCultivateView.ts'),
        dot: {
          rule: anyRed('checkBigSkillCultivateRedPoint'),
          events: [GEvent.GOODS_UPDATE, GEvent.BIG_SKILL, GEvent.BIG_SKILL_CULTIVATE, GEvent.BIG_SKILL_NEW],
        },
      },
      {
        id: 'BigSkillUpStarView',
        label: 'arts_stars',
        // Stars depend on activation as well as on scrolls, hence the event for a new art beside
        // the one for goods.
        view: () => import('./BigSkillUpStarView.ts'),
        dot: {
          rule: anyRed('checkAllSkillStarRedPoint'),
          events: [GEvent.GOODS_UPDATE, GEvent.BIG_SKILL_STAR, GEvent.BIG_SKILL_NEW],
        },
      },
    ],
    [UIConst.SEALEDBOOK]: [{ ...overview, id: 'ArtsOfTheBook', index: 3, label: 'role_big_skills' }],
  },
});

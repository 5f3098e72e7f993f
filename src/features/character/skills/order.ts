/*
 * Sorts skill templates for display by chaining rules, where a later one counts only if those
 * before it tie. Levels and readiness are read from App.skill at each comparison.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';

type Rule = (a: UpgradeTemp, b: UpgradeTemp) => number;

const subType = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);
const levelOf = (skill: UpgradeTemp) => App.skill.getActSkillInfoBySonType(subType(skill))?.grade ?? 0;
/**
 * Turns a test into a sorting rule: if only a passes, 0 - 1 gives -1 and a comes first; equal
 * answers give 0.
 */
const first =
  (test: (skill: UpgradeTemp) => boolean): Rule =>
  (a, b) =>
    Number(test(b)) - Number(test(a));

const learntFirst = first((skill) => levelOf(skill) > 0);
const readyFirst = first((skill) => !!App.skill.skillActiveStatue[subType(skill)]);

/** Learnt skills, the best ones first; then those that can be learnt; then the others, as they come. */
export function compareSkills(a: UpgradeTemp, b: UpgradeTemp): number {
  const learnt = levelOf(a) > 0 && levelOf(b) > 0;
  return (
    learntFirst(a, b) ||
    readyFirst(a, b) ||
    (learnt ? (b.qua ?? 1) - (a.qua ?? 1) || levelOf(b) - levelOf(a) : (a.sort ?? 0) - (b.sort ?? 0))
  );
}

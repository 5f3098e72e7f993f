import type { RedPointRules } from './RedPointRules.ts';
import { RedPointUtils } from './RedPointUtils.ts';

type RuleName = keyof RedPointRules;
type RuleCall<Name extends RuleName> = [name: Name, ...values: Parameters<RedPointRules[Name]>];

/** A rule by its name, with what it is asked, or a test of one's own. */
export type RedRule =
  | { [Name in RuleName]: [] extends Parameters<RedPointRules[Name]> ? Name : never }[RuleName]
  | { [Name in RuleName]: RuleCall<Name> }[RuleName]
  | (() => boolean);

/**
 * A dot that joins others: lit as soon as one of them is, asked in their order.
 *
 *     rules: { checkRoleRedPoint: anyRed('checkMoreEquipRedPoint', ['checkArtifact', 41]) }
 */
export function anyRed(...rules: readonly RedRule[]): () => boolean {
  return () => rules.some(isRed);
}

export function isRed(rule: RedRule): boolean {
  if (typeof rule === 'function') return rule() === true;
  const [name, ...values] = typeof rule === 'string' ? [rule] : rule;
  return (RedPointUtils[name] as (...values: unknown[]) => unknown)(...values) === true;
}

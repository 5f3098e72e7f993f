import { contributedTable } from '#core/contributions';
import { instanceOf } from '#core/services';
import { zup } from '#core/zup';
import type { RedPointRules } from './RedPointRules.ts';

type RuleName = keyof RedPointRules;
type Rule = (...values: never[]) => unknown;

/** The bodies that the features have brought. */
class RuleBook {
  vipShopRedPoint = false;
  private readonly bodies: Partial<Record<string, Rule>> = contributedTable('rules');
  private readonly failed = new Set<string>();

  /** What has no body, fails or answers nothing lights no dot. */
  ask(name: RuleName, values: never[]): unknown {
    try {
      return this.bodies[name]?.(...values) ?? false;
    } catch (error) {
      // A dot may be asked for many times a second.
      if (!this.failed.has(name)) zup.warn(`The red-dot rule ${name} failed.`, error);
      this.failed.add(name);
      return false;
    }
  }
}

const state = {
  /** Whether the VIP shop has something new, as its owner last said. */
  get vipShopRedPoint(): boolean {
    return instanceOf(RuleBook).vipShopRedPoint;
  },
  set vipShopRedPoint(lit: boolean) {
    instanceOf(RuleBook).vipShopRedPoint = lit;
  },
};

/** Asks the rules that light red dots, by their names. A rule is safe to ask whatever its feature is up to. */
export const RedPointUtils = new Proxy(state as typeof state & RedPointRules, {
  get(members, name) {
    if (typeof name === 'string' && !(name in members)) {
      const rule = (...values: never[]) => instanceOf(RuleBook).ask(name as RuleName, values);
      Object.defineProperty(members, name, { value: rule, writable: true, configurable: true });
    }
    return Reflect.get(members, name);
  },
});

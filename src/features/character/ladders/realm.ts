import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { type Amount, amountsOf } from '#core/goods/enough';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';

/** The one part that the realm has. */
export const REALM = 1;

export interface RealmState {
  grade: number;
  /** All cultivation points so far. */
  fcul: number;
}

/** What the template of a grade says in its `p5`. */
export interface RealmSigns {
  /** How many fields there are. */
  fields: number;
  /** What the grade brings, the best of it first. */
  rewards: readonly number[];
  /** Names of the signs that follow the grade's own. */
  signs: readonly string[];
}

const NO_SIGNS = 'dujie|362001501,362001501|7|qizhuan';

export function realmTemplate(grade: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.TURN_UP, REALM, grade);
}

export function signsOf({ p5 }: UpgradeTemp): RealmSigns {
  const fields = String(p5 || NO_SIGNS).split('|');
  const rewards = (fields[1] ?? '').split(',').map(Number).filter(Boolean);
  return { fields: fields.length, rewards, signs: fields.slice(4, 6) };
}

/** What reaching a grade brings. */
export function rewardsOf(grade: number): Amount[] {
  const template = realmTemplate(grade);
  return template ? amountsOf(signsOf(template).rewards.map((tid) => ({ tid, count: 1 }))) : [];
}

/** The realm rises one grade at a time, as soon as enough has been cultivated. That spends nothing. */
export const realm: Growth<RealmState> = {
  master: MasterType.TURN_UP,
  state: () => ({ grade: App.player.turnupInfo.grade || 0, fcul: App.playerVo.fcul || 0 }),
  grade: ({ grade }) => grade,
  top: () => MaxLevel.TURNUP_MAX_LEVEL,
  cost: () => undefined,
  gates: (who, _part, grade) => {
    const { needgp = Number.POSITIVE_INFINITY } = realmTemplate(grade + 1) ?? {};
    return [gate(() => who.stateOf(realm).fcul >= needgp, 'turnupc25', needgp)];
  },
  send: [Outgoing.PlayerMsgProxy.message31006],
  event: GEvent.TURNUP_GRADE_UPDATE,
};

import { App } from '#core/App';
import type { DamageRow } from '#scene/battle/contributions';
import { DamageFlag } from '#scene/battle/DamageFlag';
import { bonus, hurtNotRate } from '#scene/battle/damage/inner';

/** The emperor's flame strikes along with the player: the harder, the stronger those are that feed it. */
export const emperorStrike: DamageRow = {
  field: 'emperor',
  flag: DamageFlag.FIRE,
  formula({ attacker, victim }) {
    const { _emperorFireLv: stage, _emperorFireCap: power } = App.imm;
    if (!stage || attacker.id !== App.playerVo.uid) return 0;
    return (power ** 0.8 * (1 - hurtNotRate(attacker, victim))) / bonus(victim.skfireres);
  },
};

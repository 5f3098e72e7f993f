import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { amountsOf } from '#core/goods/enough';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { counters, heads, rebirth, role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { LOOK_KINDS } from './lookKinds.ts';
import { firstLooks, unlockGoods } from './sample.ts';

/** How far a player is on a way to looks, by the number that their templates name. */
type Ways = Record<number, (player: Player) => number>;

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Ways that end with looks, which players then get by themselves. */
    lookWays?: Ways;
  }
}

const ownWays: Ways = {
  1: (player) => role(player).vipGrade,
  2: (player) => role(player).grade,
  3: (player) => role(player).chapter,
  4: (player) => rebirth(player)[1],
  6: (player) => role(player).days,
  7: (player) => role(player).allcharge,
};

/** The looks of each kind, by their first templates. */
const catalogue = LOOK_KINDS.map((kind) => ({
  kind,
  looks: Object.values(templates.upgradetemp ?? {})
    .filter(({ tid }) => UpgradeTemplate.getMasterTypeByTid(tid) === kind.master)
    .map((template) => ({ ...template, sub: UpgradeTemplate.getSubTypeByTid(template.tid) })),
}));

export default defineWorld({
  requests: {
    [Outgoing.PersonalMsgProxy.wearLook]: (player, master, subType) => {
      const kind = LOOK_KINDS.find((look) => look.master === master);
      const sub = whole(subType);
      if (kind && heads(player)[kind.owned][sub]) heads.change(player, { [kind.worn]: sub });
    },
  },

  login: { counters: (player) => void grantReached(player) },
  deeds: (player) => {
    if (grantReached(player)) tellAttributes(player);
  },
  welcome: firstLooks.flatMap(([kind, sub, count]) => amountsOf({ tid: unlockGoods(kind, sub), count })),

  starts: {
    /** How often the player has led a ranking. Others see it beside the name. */
    tops: (player, count) => counters.change(player, { topCou: whole(Number(count)), isFrequency: 1 }),
  },

  attributes: (player) => {
    const sum: Record<string, number> = { hp: 0, atk: 0, atkmax: 0, cap: 0 };
    for (const { kind, looks } of catalogue) {
      for (const { sub, attrid = 0 } of looks) {
        const grade = heads(player)[kind.owned][sub];
        const given = grade ? templates.attrtemp?.[attrid + grade] : undefined;
        for (const name in sum) sum[name] += Number(given?.[name === 'cap' ? 'p1' : name]) || 0;
      }
    }
    return sum;
  },
});

/** Hands out what the player has earned meanwhile. Answers whether there was something. */
function grantReached(player: Player): boolean {
  const ways: Ways = Object.assign({}, ownWays, ...player.game.contributions('lookWays'));
  let granted = false;
  for (const { kind, looks } of catalogue) {
    const owned = heads(player)[kind.owned];
    const isEarned = ({ p1, p2 }: UpgradeTemp) => (ways[Number(p1)]?.(player) ?? -1) >= Number(p2);
    const earned = looks.filter((look) => !owned[look.sub] && isEarned(look));
    if (!earned.length) continue;
    granted = true;
    const gained = Object.fromEntries(earned.map(({ sub }) => [sub, 1]));
    heads.change(player, { [kind.owned]: { ...owned, ...gained } });
  }
  return granted;
}

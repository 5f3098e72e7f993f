import { App } from '#core/App';
import { AvatarType } from '#scene/battle/AvatarType';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { DamageVO } from '#scene/battle/DamageVO';
import { damageCreate } from '#scene/battle/damageCreate';
import { rolls } from '#scene/battle/rolls';
import { strengthAt } from '#server/core/foes';
import { attributesOf, role } from '#server/core/records';
import type { WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { StartAs } from '#server/startAs';
import { startGame } from '../startGame.ts';

type Numbers = Record<string, number>;

export interface Share {
  feature: string;
  /** Of the power shown. */
  power: number;
  /** How much of the damage is lacking without it, and of the time that the player lasts. */
  damage: number;
  life: number;
}

const worlds = import.meta.glob<{ default?: WorldFeature }>('../../{src,server}/**/world.ts', {
  eager: true,
});
const nameOf = (path: string) => path.replace(/^.*(features|src|server)\//, '').replace('/world.ts', '');
const names = new Map(
  Object.entries(worlds).map(([path, { default: world }]) => [world?.attributes, nameOf(path)]),
);

const BLOWS = 600;

function fighter(attributes: object): BattleAttr {
  const one = new BattleAttr().setAttrTemp(attributes);
  one.id = App.playerVo.uid;
  return one;
}

function blow(attacker: BattleAttr, victim: BattleAttr): number {
  rolls.seed = 7;
  const damage = new DamageVO();
  let sum = 0;
  for (let i = 0; i < BLOWS; i++)
    sum += damageCreate(false, damage, attacker, victim, null, false, 1, AvatarType.MONSTER).v;
  return sum / BLOWS;
}

/** From there on players may marry. */
const COUPLES = 41;

/** What each feature gives a player who has come to a chapter, against the master there. */
export async function sharesAt(chapter: number): Promise<Share[]> {
  const startAs: StartAs = { chapter };
  if (chapter >= COUPLES) startAs.married = Math.round(chapter / 8);
  return sharesOf((await startGame({ startAs })).player);
}

export function sharesOf(player: Player): Share[] {
  const { chapter } = role(player);
  const { seed } = rolls;
  const whole: Numbers = attributesOf(player);
  const foe = new BattleAttr().setAttrTemp(strengthAt(chapter));
  const lasts = (one: BattleAttr) => one.maxhp / blow(foe, one);
  const own = fighter(whole);
  const [dealt, life] = [blow(own, foe), lasts(own)];
  const shares = player.game.contributions('attributes').flatMap((give) => {
    const given = give(player);
    const rest = { ...whole };
    for (const name in given) rest[name] -= given[name];
    const without = fighter(rest);
    const share = {
      feature: names.get(give) ?? '',
      power: (given.cap ?? 0) / whole.cap,
      damage: 1 - blow(without, foe) / dealt,
      life: 1 - lasts(without) / life,
    };
    return given.cap ? share : [];
  });
  rolls.seed = seed;
  return shares;
}

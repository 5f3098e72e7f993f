import { App } from '#core/App';
import { familyOf } from '#core/companions/lines';
import { partsOf } from '#core/growth/attributes';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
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
import { collection, TOP } from '../../src/features/character/collection/collection.ts';
import { lineOf } from '../../src/features/companions/core/sample/lineBooks.ts';
import { peakPrivilege } from '../../src/features/shops/privilege/hall/activity.ts';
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
  Object.entries(worlds).flatMap(([path, { default: world }]) =>
    [world?.attributes, world?.enlarges].map((give) => [give, nameOf(path)] as const),
  ),
);

/** Each blow has its own luck, with and without a feature: so what is lacking shows, and not how the dice fell. */
const BLOWS = 600;
const APART = 100_003;

function fighter(attributes: object): BattleAttr {
  const one = new BattleAttr().setAttrTemp(attributes);
  one.id = App.playerVo.uid;
  return one;
}

function blow(attacker: BattleAttr, victim: BattleAttr): number {
  const damage = new DamageVO();
  let sum = 0;
  for (let i = 1; i <= BLOWS; i++) {
    rolls.seed = APART * i;
    sum += damageCreate(false, damage, attacker, victim, null, false, 1, AvatarType.MONSTER).v;
  }
  return sum / BLOWS;
}

/** From there on players may marry, and call others into the array of spirits. */
const COUPLES = 41;
const ARRAY = 61;

/** What each feature gives a player who has come to a chapter, against the master there. */
export async function sharesAt(chapter: number): Promise<Share[]> {
  const startAs: StartAs = { chapter };
  if (chapter >= COUPLES) startAs.married = Math.round(chapter / 8);
  const { player } = await startGame({ startAs });
  raiseTheRest(player);
  return sharesOf(player);
}

/** So many chapters take a grade of the array of spirits, a suit of the collection and a grade of the privilege. */
const [A_PLACE, A_SUIT, A_GRADE] = [7, 55, 120];

/** What players have by then, and a role that starts there lacks: it takes days, others, or money. */
function raiseTheRest(player: Player): void {
  const { chapter } = role(player);
  const kept = (name: string) => player.slice<Record<string, unknown>>(name, () => ({}));
  const suits = partsOf(collection).slice(0, 1 + Math.floor(chapter / A_SUIT));
  kept('collection').s = Object.fromEntries(suits.map((suit) => [suit, TOP]));
  if (chapter >= ARRAY) kept('arrayOfSpirits').grade = Math.round(chapter / A_PLACE);
  const pets = Object.keys(lineOf(player, MasterType.PET).sgradeDict).map(Number);
  kept('companionWork').merged =
    pets.findLast((pet) => familyOf(MasterType.PET, pet) === ImmortalSonType.PET_GOD) ?? 0;
  const privilege = player.game
    .contributions('activities')
    .flat()
    .find(({ row }) => row === peakPrivilege);
  privilege?.change(player, ({ act }) => Object.assign(act, { p1: Number.MAX_SAFE_INTEGER }));
  kept('peakPrivilege').grade = 1 + Math.floor(chapter / A_GRADE);
}

export function sharesOf(player: Player): Share[] {
  const { chapter } = role(player);
  const { seed } = rolls;
  const whole: Numbers = attributesOf(player);
  const foe = new BattleAttr().setAttrTemp(strengthAt(chapter));
  const lasts = (one: BattleAttr) => one.maxhp / blow(foe, one);
  const own = fighter(whole);
  const [dealt, life] = [blow(own, foe), lasts(own)];
  const gives = ['attributes', 'enlarges'] as const;
  const shares = gives
    .flatMap((kind) => player.game.contributions(kind))
    .flatMap((give) => {
      const given: Numbers = give(player, whole);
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

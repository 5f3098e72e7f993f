/*
 * Bends a worked-out hit to the map it falls on, through rules kept as data: a condition, a change
 * per field and a rounding. applySceneRules picks rules by map id, scene type and scene row, and
 * applyRules writes the results straight into `hit.damage`. damageCreate calls it before and after
 * the shares are summed into `v`, and `finished` decides in which pass a rule runs. isDragonDoor
 * and currMapHp stand apart: one feeds the critical roll, the other life totals.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { SceneType } from '../../SceneType.ts';
import { AvatarType } from '../AvatarType.ts';
import type { BattleAttr } from '../BattleAttr.ts';
import type { DamageRule, Hit } from '../contributions.ts';
import type { DamageField } from '../DamageVO.ts';
import { SkillFamily } from '../SkillAttackVO.ts';
import { share } from '../share.ts';

const GOD_WILL_MAP = 2005;
const DRAGON_DOOR = 36;
const DARK_WORLDS = [55, 58];

const familyHunter = neighbour('familyHunter', { damageTheme: 0 });
const darkWorld = neighbour('darkWorldManager', { sceneShadowValue: 0 });
const companions = neighbour('imm', { getCurHaveNum: (_line: number): number => 0 });
const relic = neighbour('southRelic', {
  isDisplayDamageTheme: (_activity: Themed | null): boolean => false,
});

/** An activity that favours one source of damage. */
interface Themed {
  /** "code,rate|…" */
  p4?: string;
}
const activities = neighbour('funny' as string, {
  southRelicOp: null as Themed | null,
  southRelicHigherOp: null as Themed | null,
  activeBossVo: null as Themed | null,
  funnyCopyAddtion: null as Themed | null,
});

type Change = number | ((value: number, hit: Hit) => number);

/** The same change for several fields. */
function all(fields: readonly DamageField[], change: Change): DamageRule['change'] {
  return Object.fromEntries(fields.map((field) => [field, change]));
}

const COMPANIONS = ['fere', 'pet', 'enc', 'fire'] as const;
const RELICS = ['knife', 'wing', 'suit', 'emperor', 'dbdam'] as const;
const SKILLS = ['combat', 'soul', 'warship', 'godwill'] as const;

/** Gods alone do much here. */
const isMonsterDamage: DamageRule[] = [
  {
    // Zero counts as no god-will damage. The power bites harder the bigger the value: 1000 becomes
    // 501, while 1 stays 1.
    when: ({ damage }) => !damage.godwill,
    change: all(['v', ...COMPANIONS, 'combat', 'soul', 'warship', 'dbdam'], (value) => value ** 0.9),
    round: Math.trunc,
  },
  { change: { godwill: 5 } },
];

/** Only mounts strike with their full strength. */
const isMonutDamage: DamageRule[] = [
  {
    // A hit without a skill is weakened too, since undefined is not MOUNT; 1000 becomes 251.
    when: ({ skill }) => skill?.specialSkillType !== SkillFamily.MOUNT,
    change: all(['v', ...COMPANIONS, 'combat', 'soul', 'godwill'], (value) => value ** 0.8),
    round: Math.trunc,
  },
];

/** Elemental forms decide. */
const isHijackingDamage: DamageRule[] = [
  { change: { bshurt: 2 } },
  { change: all(['v', ...COMPANIONS, ...SKILLS, ...RELICS], 0.2), round: Math.ceil },
];

/** The hunt favours one source of damage, by its theme. */
const favoured = (theme: number) => (value: number) => value * (familyHunter.damageTheme === theme ? 5 : 0.5);
/**
 * With a theme outside 1 to 4, `favoured` would match none and halve all four sources, so both
 * rules are skipped.
 */
const hasTheme = () => familyHunter.damageTheme >= 1 && familyHunter.damageTheme <= 4;
const isFamilyHunt: DamageRule[] = [
  {
    when: hasTheme,
    change: {
      ...all(['enc', ...SKILLS, ...RELICS], 0.5),
      pet: favoured(1),
      fere: favoured(2),
      fire: favoured(3),
      v: favoured(4),
    },
    round: Math.ceil,
  },
  { when: hasTheme, change: { bshurt: 0.5 } },
];

/** An activity raises what its theme names. */
function isAllOpDamage(activity: () => Themed | null): DamageRule[] {
  const raised =
    (...codes: string[]) =>
    (value: number) => {
      // Only the entry before the first `|` counts. "3,250|…" gives code 3 and rate 250, so `fire`
      // is multiplied by 1.25. Without an activity or `p4` the code matches nothing and the value
      // stays.
      const [code, rate] = (activity()?.p4 ?? '').split('|')[0].split(',');
      return codes.includes(code) ? value * (1 + Math.trunc(Number(rate)) / 1000) : value;
    };
  return [
    {
      // The activity is asked for at each hit; a value taken when the table is built would go
      // stale.
      when: () => relic.isDisplayDamageTheme(activity()),
      change: {
        fere: raised('1'),
        pet: raised('2'),
        fire: raised('3'),
        v: raised('4', '5'),
        knife: raised('6'),
        wing: raised('7'),
        godwill: raised('8'),
      },
    },
  ];
}

/** Every hit on a boss counts one, whoever strikes. */
const oneEach: DamageRule[] = [
  {
    // Has to wait for the finished pass, so that `v` ends as 1. Earlier, addShares would still add
    // the ones up: with a knife and a wing `v` would be 3.
    when: ({ avatarType }) => avatarType === AvatarType.BOSS_NODE,
    change: {
      ...all([...COMPANIONS, 'emperor', 'dbdam'], 0),
      ...all([...SKILLS, 'knife', 'wing', 'suit', 'bshurt', 'v'], (value) => (value ? 1 : 0)),
    },
    finished: true,
  },
];

/** What these kinds of maps do to every hit. Features add rules for their own maps (`maps`). */
const byScene: Readonly<Record<number, readonly DamageRule[]>> = {
  38: isMonutDamage,
  43: isAllOpDamage(() => activities.southRelicOp),
  [SceneType.FAIRYLAND]: oneEach,
  45: isHijackingDamage,
  48: isFamilyHunt,
  [SceneType.ACTIVITY_TEAM]: isAllOpDamage(() => activities.funnyCopyAddtion),
  56: isAllOpDamage(() => activities.activeBossVo),
  62: isAllOpDamage(() => activities.southRelicHigherOp),
};

/** Changes a hit as the current map wants it: first the main hit and its shares, then the finished whole. */
export function applySceneRules(hit: Hit, finished: boolean): void {
  const { mapId, sceneType, row } = App.scene;
  // Each step starts from what the one before left, and a power taken before a factor gives
  // another result than after it.
  if (mapId === GOD_WILL_MAP) applyRules(isMonsterDamage, hit, finished);
  applyRules(byScene[sceneType], hit, finished);
  applyRules(row.damageRules, hit, finished);
}

function applyRules(rules: readonly DamageRule[] = [], hit: Hit, finished: boolean): void {
  for (const rule of rules) {
    if ((rule.finished ?? false) !== finished || rule.when?.(hit) === false) continue;
    for (const [field, change] of Object.entries(rule.change) as [DamageField, Change][]) {
      const value = hit.damage[field];
      const changed = typeof change === 'number' ? value * change : change(value, hit);
      // Without `round` a fraction stays. After the first pass addShares cuts it off; after the
      // finished pass nothing does.
      hit.damage[field] = rule.round ? rule.round(changed) : changed;
    }
  }
}

/** What each companion adds to the chance of a critical hit, on the dragon-door map. */
export function isDragonDoor(own: BattleAttr): number {
  if (App.scene.sceneType !== DRAGON_DOOR) return 0;
  // A rating, not a percentage: damageCreate adds it to `crit` before weighing that against the
  // victim's `recr`.
  return (
    own.critpluspet * companions.getCurHaveNum(MasterType.PET) +
    own.critplusfere * companions.getCurHaveNum(MasterType.PARTNER) +
    own.critplusfire * companions.getCurHaveNum(MasterType.FIRE) +
    own.critplusblade * companions.getCurHaveNum(MasterType.ZEDLING)
  );
}

/** How much of somebody's life counts on a kind of map. */
export function currMapHp(attributes: PlayerAttribute | BattleAttr, sceneType: number): number {
  const { hp } = attributes;
  const isPlayer = attributes instanceof PlayerAttribute;
  if (!isPlayer && !attributes.isRole) return hp;
  // The root flattens big totals: 200000 hp with no shadow share become 20 * 10000 ** 0.5 = 2000.
  // A share of 1 lifts the exponent to 1 and leaves all 200000.
  if (isPlayer && DARK_WORLDS.includes(sceneType)) {
    const shadow = share(App.player.playerAttrsInfo.sdpower, darkWorld.sceneShadowValue);
    return 20 * (hp / 20) ** (0.5 * (1 + shadow));
  }
  // No factor of 20 brings this back up, so 200000 hp become about 1585.
  if (sceneType === 52) return (hp / 20) ** 0.8;
  return sceneType === SceneType.ACTIVITY_TEAM ? 20 * (hp / 20) ** 0.5 : hp;
}

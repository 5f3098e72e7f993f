import { LINES } from '#core/companions/lines';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { looks } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { bondsOf, tiersFilled } from '../bonds.ts';
import { BONDS } from '../growth/bonds.ts';
import { blankLine, type LineState } from '../growth/lines.ts';
import { evoIdOf } from '../ImmotalEvoVo.ts';
import { ImmortalLifeVo } from '../records.ts';
import { evolvedModel } from '../spirits.ts';

const { ImmortalMsgProxy: Tell } = Incoming;
const { PARTNER, PET, FIRE, ZEDLING, SPIRIT, WEAPON, WINGS } = MasterType;

const kept = slice('companions', () => ({
  lines: {} as Record<number, LineState | undefined>,
  /** The names that the player has given, by companion type and skin: `47_3`. */
  names: {} as Record<string, string | undefined>,
  life: { ...new ImmortalLifeVo() },
}));

/** What is kept of a companion line. */
export function lineOf(player: Player, type: number): LineState {
  const { lines } = kept(player);
  lines[type] ??= blankLine();
  return lines[type];
}

export const namesOf = (player: Player) => kept(player).names;
export const lifeOf = (player: Player) => kept(player).life;

/** Under what name everybody sees the model of a line, and its own name. */
const SEEN: Readonly<
  Record<number, { model: keyof ReturnType<typeof looks>; name?: 'fereName' | 'petName' | 'fireName' }>
> = {
  [PARTNER]: { model: 'fere', name: 'fereName' },
  [PET]: { model: 'pet', name: 'petName' },
  [FIRE]: { model: 'fire', name: 'fireName' },
  [ZEDLING]: { model: 'treasure' },
  [SPIRIT]: { model: 'spirit' },
  [WEAPON]: { model: 'w' },
  [WINGS]: { model: 'wing' },
};
/** Fields of a skin's `p5`. */
const MODELS = 2;
const EVOLUTIONS = 7;

const skinInUse = (player: Player, type: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(LINES[type]?.skins ?? 0, lineOf(player, type).use, 1);

/** Shows everybody the one in use as it looks now, under the name that it has. */
export function showFollower(player: Player, type: number): void {
  const temp = skinInUse(player, type);
  if (!temp) return;
  const fields = String(temp.p5 ?? '').split('|');
  const models = fields[MODELS].split(',');
  const follows = !!LINES[type]?.fetters;
  const { model, name } = SEEN[type];
  const own = evolvedModel(temp, (kind) => lineOf(player, SPIRIT).evoInfo[kind]);
  const seen = own ?? models[stageOf(player, type, fields[EVOLUTIONS])] ?? models[0];
  looks.change(player, {
    [model]: `${seen}${follows ? StaticData.SEX_BOY : ''}`,
    ...(name && { [name]: calledBy(player, type, temp) }),
  });
}

/** What somebody who follows the player is called: as the player wants, or else as the player's language has it. */
const calledBy = (player: Player, type: number, { name = '' }: { name?: string }): string =>
  namesOf(player)[`${type}_${lineOf(player, type).use}`] ?? inTongueOf(player, name);

/** The player may have come in another language than last time. */
export function renameFollowers(player: Player): void {
  for (const [type, { name }] of Object.entries(SEEN).map(([type, seen]) => [Number(type), seen] as const)) {
    const temp = name && skinInUse(player, type);
    const called = temp && calledBy(player, type, temp);
    if (called && looks(player)[name] !== called) looks.change(player, { [name]: called });
  }
}

/** How far the one in use has changed: by its bond with the player, or else by its evolution. */
function stageOf(player: Player, type: number, changes: string | undefined): number {
  const { use, evoInfo } = lineOf(player, type);
  const tiers = LINES[type]?.bonds && bondsOf(type)[use];
  const bond = tiers ? tiersFilled(tiers, Object.keys(lifeOf(player)[BONDS[type].grades]).length) : 0;
  return bond || parseNotation(changes, 'numbers').filter((node) => evoInfo[evoIdOf(use, node)]).length;
}

/** Tells the client how a line stands, with the power of its skins and of all together. */
export function tellLine(player: Player, type: number, powers: Record<string, number>, cap: number): void {
  const { grade, gp, use, snum, pctPills, sgradeDict } = lineOf(player, type);
  const named = (name: string, values: Readonly<Record<string, number>>) =>
    Object.fromEntries(Object.entries(values).map(([skin, value]) => [`${name}_${skin}`, value]));
  player.send(Tell.immData, {
    [type]: {
      1: grade,
      gp_1: gp,
      snum_1: snum,
      use,
      cap,
      [PERCENT[type]]: pctPills,
      ...(CARRIED[type] && { [CARRIED[type]]: cap }),
      ...named('skg', sgradeDict),
      ...named('skcap', powers),
      ...pillsOf(type, sgradeDict, snum),
    },
  });
}

/**
 * The pills of a line as its skins have eaten them, one after the other. The first one's name is that of all together,
 * which says as much: it eats no more once they are as many as its own.
 */
function pillsOf(
  type: number,
  grades: Readonly<Record<string, number>>,
  eaten: number,
): Record<string, number> {
  let left = eaten;
  const shares = Object.entries(grades).map(([skin, grade]) => {
    const temp = TemplateManager.upgradeTempCate?.getTempByParams(LINES[type]?.skins ?? 0, skin, 1);
    const share = Math.min(left, (Number(temp?.p1) || 0) * grade);
    left -= share;
    return [`snum_${skin}`, share] as const;
  });
  return Object.fromEntries(shares.filter(([name, share]) => share && name !== 'snum_1'));
}

/** What is carried tells its power apart from that of other weapons and wings. */
const CARRIED: Readonly<Record<number, string | undefined>> = {
  [WEAPON]: 'soldier_cap',
  [WINGS]: 'wing_cap',
};

/** Under what names the percentage pills of a line are told. */
const PERCENT: Readonly<Record<number, string>> = {
  [PARTNER]: 'snuma_1',
  [PET]: 'snumb_1',
  [WEAPON]: 'snume_1',
  [WINGS]: 'snumf_1',
  [FIRE]: 'snumg_1',
  [ZEDLING]: 'snumg_1',
  [SPIRIT]: 'snumg_1',
};

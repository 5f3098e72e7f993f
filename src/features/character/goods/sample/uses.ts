import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { choicesOf, keyOf } from '#core/goods/boxKind';
import { amountsOf, type Cost } from '#core/goods/enough';
import { grownGoods } from '#core/goods/grownGoods';
import { MasterType } from '#core/tables/MasterType';
import type { ItemTemp } from '#core/tables/templates';
import { give, goodsTemplate, pay, type Stack, takeFrom } from '#server/core/bag';
import { heads, rebirth, role, tellAttributes, turnup } from '#server/core/records';
import { templates } from '#server/core/templates';
import type { Player } from '#server/Player';

/** Goods that a player uses. */
export interface Use {
  template: ItemTemp;
  count: number;
  /** The contents that were chosen, from 0. */
  choices: readonly number[];
}

type Effect = (player: Player, use: Use) => boolean;

const BOX = 5001;
const REALM_BOX = 5007;
const RED_BAG = 5014;
const GOODS_FROM = 100_000_000;

/** What boxes may ask for, by kind. */
const reached: Record<number, (player: Player) => number> = {
  1: (player) => role(player).grade,
  2: (player) => turnup(player)[1],
  3: (player) => rebirth(player)[1],
};

const effects: Record<number, Effect> = { [BOX]: openBox, [REALM_BOX]: openBox, [RED_BAG]: () => true };

/** Looks that goods unlock, by the growth that they raise. */
const looks: Record<number, 'head' | 'frame' | 'chatBubble' | 'theme'> = {
  [MasterType.HEAD_IMAGE]: 'head',
  [MasterType.HEAD_FRAME]: 'frame',
  [MasterType.CHAT_BUBBLE]: 'chatBubble',
  [MasterType.THEME]: 'theme',
};

/** Uses some of a stack. They are gone only when they did something. */
export function useGoods(player: Player, stack: Stack, count: number, choices: readonly number[]): void {
  const template = goodsTemplate(stack.tid);
  if (!template) return;
  const kind = Math.floor(stack.tid / 100_000);
  const effect =
    player.game.contributions('uses').find((table) => kind in table)?.[kind] ?? effects[kind] ?? unlockLook;
  const use = { template, count: Math.min(count, stack.count), choices };
  if (effect(player, use)) takeFrom(player, stack, use.count);
}

function openBox(player: Player, { template, count, choices }: Use): boolean {
  const price = priceOf(player, template);
  const content = contentOf(player, template, choices);
  if (price === undefined || !content || !pay(player, price, count)) return false;
  give(player, content, { show: true, times: count });
  return true;
}

/** What comes out of a box: all of it, or what was chosen; nothing while that isn't done. */
function contentOf(player: Player, template: ItemTemp, choices: readonly number[]): Cost | undefined {
  const content = template.p7 || templates.previewtemp?.[String(template.p6)];
  const grown = grownGoods(content, role(player).chapter);
  const most = template.p7 ? 1 : choicesOf(template);
  if (!most) return grown;
  const offered = amountsOf(grown);
  const chosen = [...new Set(choices)].flatMap((place) => offered[place] ?? []);
  return chosen.length === most ? chosen : undefined;
}

/** What opening one box costs: a key or money, or nothing. Undefined while the player may not open it. */
function priceOf(player: Player, { p2, p3, p4 }: ItemTemp): Cost | undefined {
  const [kind, value] = [Number(p3) || 0, Number(p4) || 0];
  if (keyOf({ p2 })) return { tid: keyOf({ p2 }), count: 1 };
  if (kind >= GOODS_FROM) return { tid: kind, count: value };
  const far = value ? reached[kind]?.(player) : role(player).vipGrade;
  return kind && (far ?? 0) < (value || kind) ? undefined : [];
}

function unlockLook(player: Player, { template, count }: Use): boolean {
  const growth = template.utid ?? 0;
  const table = looks[UpgradeTemplate.getMasterTypeByTid(growth)];
  if (!table) return false;
  const owned = heads(player)[table];
  const part = UpgradeTemplate.getSubTypeByTid(growth);
  const grade = (owned[part] ?? 0) + count;
  if (grade > (templates.upgradetemp?.[growth]?.maxgrade ?? 1)) return false;
  heads.change(player, { [table]: { ...owned, [part]: grade } });
  tellAttributes(player);
  return true;
}

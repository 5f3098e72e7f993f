import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { Kind } from './goals.ts';

type Dress = Pick<RankVO, 'b' | 'w' | 'wing'>;

export interface Collection {
  kind: Kind;
  /** Which models somebody wears whose gear is good enough. */
  dress: (least: number) => Dress;
  /** The keys of its name, its rules and what a row of it says. */
  name: TextKey;
  rules: TextKey;
  row: TextKey;
  state: (entry: number) => number;
  taken: (entry: number) => number;
  /** How many worn pieces are good enough. */
  have: (least: number) => number;
}

/** How many of a reward there still are for all players; nothing where everybody gets one. */
export function leftText(left: number | undefined): string {
  if (left === undefined) return '';
  return left > 0 ? Language.getString('revelry_left', left) : Language.getString('revelry_gone');
}

/** By the type of the collection. */
export const collections: Readonly<Record<number, Collection>> = {
  1: {
    kind: Kind.EQUIP,
    dress: (quality) => ({ b: 20000 + quality, w: 10000 + quality }),
    name: 'revelry_name_gear',
    rules: 'revelry_desc2',
    row: 'revelry_wear_gear',
    state: (entry) => App.revelry.getEquipState(entry),
    taken: (entry) => App.revelry.getEquipAwardCount(entry),
    have: (least) =>
      App.goods.getGoodsListByBagType(Bag.EQUIPMENT).filter(({ quality }) => quality >= least).length,
  },
  2: {
    kind: Kind.GOD_SUIT,
    dress: (step) => ({ b: 20006 + step, w: 10006 + step, wing: 30006 + step }),
    name: 'revelry_name_god',
    rules: 'revelry_desc3',
    row: 'revelry_wear_god',
    state: (entry) => App.revelry.getGodsuitState(entry),
    taken: (entry) => App.revelry.getGodsuitAwardCount(entry),
    have: (least) =>
      App.goods
        .getGoodsListByBagType(Bag.COLOR_EQUIPMENT)
        .filter(({ templateInfo }) => (templateInfo?.step ?? 0) >= least).length,
  },
};

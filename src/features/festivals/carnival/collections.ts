import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import { Kind } from './goals.ts';

export interface Collection {
  kind: Kind;
  relic: string;
  /** The keys of its name, its rules and what a row of it says. */
  name: string;
  rules: string;
  row: string;
  state: (entry: number) => number;
  taken: (entry: number) => number;
  /** How many worn pieces are good enough. */
  have: (least: number) => number;
}

/** By the type of the collection. */
export const collections: Readonly<Record<number, Collection>> = {
  1: {
    kind: Kind.EQUIP,
    relic: 'armor',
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
    relic: 'helm',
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

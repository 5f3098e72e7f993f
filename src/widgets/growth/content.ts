/*
 * Contributes what the growth widgets need besides code: their texts in two languages, the
 * pictures of attributes and the frames of the master icons. The text table also feeds the type of
 * known keys, and the lists of pictures and frames are derived from tables, so that an entry added
 * to one of these is enough.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';

/**
 * Both languages hold the same keys. Values are passed by position, so a translation must keep the
 * order of the `{}`: `growth_pieces` takes the stage first and the two counts after it.
 */
const texts = defineTexts({
  en_us: {
    growth_behind: 'The others are behind: raise them, too',
    growth_get: 'Get {}',
    growth_get_more: 'Get more',
    growth_hold: 'Hold the button, and it goes on by itself',
    growth_master: 'Master {}',
    growth_master_title: 'Master',
    growth_members: "Ready: <font color='{}'>{}/{}</font>",
    growth_pieces: 'Raise all gear to stage {} ({}/{})',
    looks_eaten: 'Eaten {}',
    looks_from: 'Can be activated from {} on',
    looks_gift: 'Talent',
    looks_gift_pills: 'Talent {}/{}',
    looks_medicines: 'Pills {}',
    looks_pills: 'Pills',
    looks_pills_all: 'Strengthens all of them',
    looks_pills_one: 'Strengthens this one alone',
    looks_show: 'Show',
    looks_soul_pills: 'Pills {}/{}',
    looks_take_off: 'Take off',
    war_order: 'War Order',
  },
  de_de: {
    growth_behind: 'Die anderen liegen zurück: Hebe auch sie',
    growth_get: '{} holen',
    growth_get_more: 'Mehr holen',
    growth_hold: 'Halte den Knopf gedrückt, dann geht es von selbst weiter',
    growth_master: 'Meister {}',
    growth_master_title: 'Meister',
    growth_members: "Bereit: <font color='{}'>{}/{}</font>",
    growth_pieces: 'Hebe alle Stücke auf Stufe {} ({}/{})',
    looks_eaten: 'Genommen {}',
    looks_from: 'Lässt sich ab {} aktivieren',
    looks_gift: 'Talent',
    looks_gift_pills: 'Talent {}/{}',
    looks_medicines: 'Pillen {}',
    looks_pills: 'Pillen',
    looks_pills_all: 'Stärkt alle zusammen',
    looks_pills_one: 'Stärkt nur dieses',
    looks_show: 'Zeigen',
    looks_soul_pills: 'Pillen {}/{}',
    looks_take_off: 'Ablegen',
    war_order: 'Kriegsorden',
  },
});

/**
 * Derived from the table above, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The same keys that `StoreIconItem` and its popup put into their picture names.
 */
const masters = Object.keys(UpgradeAttrSonType.ICON_TYPE_Obj);

/** The signs of attributes. */
const SIGNS = {
  atk: 'crossed-swords',
  hp: 'glass-heart',
  def: 'shield',
  hit: 'archery-target',
  crit: 'bolt-shield',
  dodge: 'dodging',
  recr: 'turtle-shell',
  crdamrate: 'saber-slash',
  decrate: 'edged-shield',
};

/**
 * Each attribute's own path is mapped to the picture of its sign: `atk` turns `icons/attr/atk.png`
 * into `icons/sign/crossed-swords.png`. The frames follow the name pattern of the widgets and must
 * change together with it.
 */
export default defineContent({
  pictures: Object.fromEntries(
    Object.entries(SIGNS).map(([name, sign]) => [`icons/attr/${name}.png`, `icons/sign/${sign}.png`]),
  ),
  frames: masters.map((key) => `store_json.store_icon_${key}_png`),
  texts,
});

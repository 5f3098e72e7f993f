/*
 * Defines the lantern's texts and its growth: one template for each rebirth up to the highest, and
 * the attributes behind them. The growth code finds the levels by their master type, and the
 * popup's labels find the texts by key.
 */
import { defineContent, defineTexts, grades, type KeysOf, reserveIds } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';

const texts = defineTexts({
  en_us: {
    lantern_entry: 'Lantern',
    lantern_title: 'Lotus Lantern',
    lantern_hint: 'New',
    lantern_story: 'It floats beside you for good. Each rebirth lights it once more. Once it is yours:',
    lantern_more: 'Each rebirth lights it once more.',
    lantern_light: 'Light It',
    lantern_none: 'You do not have the lantern yet',
    lantern_top: 'All its petals burn',
  },
  de_de: {
    lantern_entry: 'Laterne',
    lantern_title: 'Lotuslaterne',
    lantern_hint: 'Neu',
    lantern_story:
      'Sie schwimmt für immer neben dir. Jede Wiedergeburt entzündet sie einmal mehr. Sobald sie dir gehört:',
    lantern_more: 'Jede Wiedergeburt entzündet sie einmal mehr.',
    lantern_light: 'Entzünden',
    lantern_none: 'Du hast die Laterne noch nicht',
    lantern_top: 'Alle Blätter brennen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One reserved id links the two tables: every level's `attrid` points to the same single row of
 * attributes.
 */
const attributes = reserveIds('attrtemp', 'lotus lantern');

/**
 * `p2` carries the level's own number. The key in `phrases` has to equal the templates' `name`
 * letter for letter, since the German name hangs on it.
 */
export default defineContent({
  templates: {
    // A level for each rebirth.
    upgradetemp: grades(MasterType.LOTUS_LANTERN_LEVEL, 1, MaxLevel.REVOLVE_LIFE_MAX_LEVEL, (level) => ({
      name: 'Lotus Lantern',
      qua: 5,
      attrid: attributes,
      p2: level,
    })),
    attrtemp: [{ tid: attributes, atk: 12, atkmax: 12, hp: 240, def: 16, p1: 200 }],
  },
  texts,
  phrases: { de_de: { 'Lotus Lantern': 'Lotuslaterne' } },
});

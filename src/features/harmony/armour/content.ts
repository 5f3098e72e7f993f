/*
 * Hands the armour's texts and sample data to the game's content. The rows, gifts and pictures
 * come from `sample.ts`; what is added here are the texts, the place where the goods are found,
 * and the frame names.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import {
  armourAttributes,
  armourPhrases,
  armourPictures,
  armourTemplates,
  gifts,
  harmonyItems,
} from './sample.ts';

/**
 * The `{}` in `harmony_suit_level` is the place for the level.
 */
const texts = defineTexts({
  en_us: {
    harmony_armour: 'Harmony',
    harmony_armour_title: 'Armour of Harmony',
    harmony_gifts: 'Suit gifts',
    harmony_bought: 'Bought',
    harmony_forge_first: 'Forge this piece first',
    harmony_forge: 'Forge a piece',
    harmony_tune: 'Tune a piece',
    harmony_forging: 'Forge',
    harmony_tuning: 'Tune',
    harmony_suit_level: 'Lv.{}',
    harmony_ring_1: 'Ten pieces in step lift the whole suit, and your forms.',
    harmony_ring_2: 'Ten pieces in tune make everything sound fuller.',
  },
  de_de: {
    harmony_armour: 'Harmonie',
    harmony_armour_title: 'Rüstung der Harmonie',
    harmony_gifts: 'Geschenke',
    harmony_bought: 'Gekauft',
    harmony_forge_first: 'Schmiede dieses Teil zuerst',
    harmony_forge: 'Teil schmieden',
    harmony_tune: 'Teil stimmen',
    harmony_forging: 'Schmieden',
    harmony_tuning: 'Stimmen',
    harmony_suit_level: 'St. {}',
    harmony_ring_1: 'Zehn Teile im Schritt heben das ganze Set und deine Gestalten.',
    harmony_ring_2: 'Zehn Teile im Einklang lassen alles voller klingen.',
  },
});

declare module '#core/text/textKeys' {
  // Adds the keys above to the known ones, so a mistyped key fails when types are checked.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One entry shared by all three goods. Its name is translated through `armourPhrases`, which has
 * to keep the same wording.
 */
const way = [{ name: 'Harmony boss', frame: UIConst.HARMONY_BOSS }];

/**
 * The gifts travel as JSON, and their number keys come back as strings in `armourGifts`. The
 * frames run from 2001 to 2010, one for each piece.
 */
export default defineContent({
  texts,
  templates: { upgradetemp: armourTemplates, attrtemp: armourAttributes, itemtemp: harmonyItems },
  config: { HARMONY_GIFT: JSON.stringify(gifts) },
  json: { output_json: Object.fromEntries(harmonyItems.map(({ tid }) => [tid, { way }])) },
  frames: Array.from({ length: 10 }, (_, index) => `harmonyarmor_json.harmonyarmor_${2001 + index}_png`),
  pictures: armourPictures,
  phrases: { de_de: armourPhrases },
});

/*
 * Contributes the words, sample goods and pictures that the mounts need. The texts are defined
 * first, because both the type of the known keys and the exported content are taken from them;
 * harness data comes from sample.ts.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { CAMP_BOX } from './protocol.ts';
import { harnessAttributes, harnessGoods, harnessPhrases, harnessPictures } from './sample.ts';

/**
 * Both languages carry the same keys. The marks {} are filled in the order of the arguments, so a
 * translation has to keep that order: in looks_worshipped the worshipper comes first and the look
 * second, and the German sentence is built around it.
 */
const texts = defineTexts({
  en_us: {
    looks_harness: 'Harness',
    looks_harness_wear: 'Put on the best',
    looks_harness_bare: 'It wears nothing yet',
    looks_harness_best: 'You have nothing better',
    looks_herd: 'Skill',
    looks_camp_master: 'Master of the camp: {}',
    looks_mount_gives: 'What this mount gives you',
    looks_worships_left: 'Worships left today: {}',
    looks_worshipped: '{} has paid respect to your {}, which grows stronger by it',
    looks_rules_mounts:
      'Each mount takes one of its reins a grade, eats two kinds of food and wears six pieces. All of them share one skill, which rises with their number. Whoever stands in the ranking of a mount is worshipped by others, and each worship makes it stronger.',
  },
  de_de: {
    looks_harness: 'Geschirr',
    looks_harness_wear: 'Das Beste anlegen',
    looks_harness_bare: 'Es trägt noch nichts',
    looks_harness_best: 'Du hast nichts Besseres',
    looks_herd: 'Kunst',
    looks_camp_master: 'Meister des Lagers: {}',
    looks_mount_gives: 'Was dieses Reittier dir gibt',
    looks_worships_left: 'Verehrungen heute: {}',
    looks_worshipped: '{} hat dich verehrt. Davon wird stärker: {}',
    looks_rules_mounts:
      'Jedes Reittier braucht für jeden Grad einen seiner Zügel, frisst zweierlei und trägt sechs Stücke. Alle teilen eine Kunst, die mit ihrer Zahl steigt. Wer in der Rangliste eines Reittiers steht, wird von anderen verehrt, und jede Verehrung stärkt es.',
  },
});

/**
 * Derived from the texts, so a key added above is known to the type without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The preview's key follows CAMP_BOX, as do the popup and the box handler. The picture 144.png is
 * the icon that TenMountTipsPopUI asks for, drawn here from another file.
 */
export default defineContent({
  templates: {
    attrtemp: harnessAttributes,
    itemtemp: harnessGoods,
    previewtemp: { [`${CAMP_BOX}_1`]: `${StaticData.TID_JADE_ID},100` },
  },
  pictures: { ...harnessPictures, 'icons/looks/144.png': 'icons/skill/horse-head.png' },
  phrases: { de_de: harnessPhrases },
  texts,
});

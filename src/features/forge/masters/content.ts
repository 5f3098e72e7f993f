/*
 * Supplies the templates, settings and German phrases that casting and the souls run on, with the
 * rows taken from sample.ts. All three souls share one table of meals, so they open and grow at
 * the same casting grades.
 */
import { defineContent } from '#content/define';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { attributes, castingTemplates, meals, soulItems, soulTemplates } from './sample.ts';

/**
 * The keys are the English names and descriptions themselves, so a text that changes in sample.ts
 * has to change here as well, or its translation is no longer found.
 */
const de_de = {
  Casting: 'Guss',
  'Heaven Soul': 'Himmelsseele',
  'Earth Soul': 'Erdseele',
  'Life Soul': 'Lebensseele',
  'Heaven Breath': 'Himmelshauch',
  'Earth Breath': 'Erdhauch',
  'Life Breath': 'Lebenshauch',
  'It looks up, and the sword follows.': 'Sie blickt auf, und das Schwert folgt ihr.',
  'It stands where others fall.': 'Sie steht, wo andere fallen.',
  'It remembers every wound, and closes it.': 'Sie erinnert sich an jede Wunde und schließt sie.',
  'A breath of morning, kept in a jar.': 'Ein Hauch Morgen, im Krug bewahrt.',
  'It smells of rain on a field.': 'Es riecht nach Regen auf einem Feld.',
  'Whoever takes it hears an own heartbeat twice.': 'Wer es nimmt, hört das eigene Herz doppelt schlagen.',
  'Bosses of late chapters': 'Bosse später Kapitel',
};

/**
 * Luck stones are weighed in the order of LUCK_STONES, the plainest first.
 */
export default defineContent({
  frames: UpgradeAttrSonType.MORTAL_TYPE_ARRAY.map((key) => `roleii_json.role_icon_${key}_png`),
  templates: {
    upgradetemp: [...castingTemplates, ...soulTemplates],
    attrtemp: attributes,
    itemtemp: soulItems,
  },
  config: {
    // Each is worth more than the stones of which it is put together.
    EQUIP_CASTING_LUCK: [5, 30, 200],
    SOUL_EAT_LIMIT1: meals,
    SOUL_EAT_LIMIT2: meals,
    SOUL_EAT_LIMIT3: meals,
  },
  phrases: { de_de },
});

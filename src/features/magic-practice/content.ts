/*
 * Bundles the texts, tables, pictures and constants that magic practice brings along, most of the
 * tables taken from the sample data. The texts are defined first, because both the type of the
 * text keys and the exported content are built from them. Numbers given here are read back through
 * TemplateManager, as `separations()` in growth.ts does with `god_partition`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import {
  practiceAttributes,
  practiceConfig,
  practicePhrases,
  practicePictures,
  practicePill,
  practiceTemplates,
} from './sample.ts';

/**
 * Both languages carry the same keys. Slots are filled by position, so a translation has to keep
 * their order: `practice_skill_needs` gets the layer's name first and the grade second. A group
 * with a bar holds the forms for one and for many.
 */
const texts = defineTexts({
  en_us: {
    practice_title: 'Magic Practice',
    practice_practise: 'Practise',
    practice_ranking: 'Ranking',
    practice_hold: 'Practise',
    practice_until: '{} more {star opens|stars open} {}',
    practice_reiki: 'Reiki',
    practice_transmit: 'Gifts {}',
    practice_pills: 'Pills {}',
    practice_rules_btn: 'Rules',
    practice_rules:
      'Hold the button: your reiki turns into practice, and star after star lights up. Ten stars make a stage.\n\nFrom stage 4 on each stage opens a branch. Activate its layers, practise them, and show your favourite one.\n\nReiki comes from the bosses of the road, from friends who practise, and from worshipping the first of a ranking.',
    practice_skill_needs: '{} must reach grade {}',
    practice_show: 'Show',
    practice_attributes: 'Attributes',
    practice_skills: 'Skills',
    practice_lesson: 'Lesson',
    practice_gifts: 'Gifts of Reiki',
    practice_gifts_text: 'Friends who practise leave some reiki behind. It keeps for a while.',
    practice_portions: 'Portions that wait: {}',
    practice_no_portions: 'Nothing has been left yet',
    practice_richer: 'Gifts of reiki +{}%',
    practice_collect: 'Collect',
    practice_separate: 'Separate',
    practice_selves: 'A part of you goes its own way, and listens where you are not.',
    practice_worshipped: 'Worshipped: {}',
    practice_honoured: '{} has paid respect to your practice',
  },
  de_de: {
    practice_title: 'Magische Übung',
    practice_practise: 'Üben',
    practice_ranking: 'Rangliste',
    practice_hold: 'Üben',
    practice_until: 'Noch {} {Stern|Sterne} bis {}',
    practice_reiki: 'Reiki',
    practice_transmit: 'Gaben {}',
    practice_pills: 'Pillen {}',
    practice_rules_btn: 'Regeln',
    practice_rules:
      'Halte den Knopf: Dein Reiki wird zu Übung, und Stern um Stern leuchtet auf. Zehn Sterne sind eine Etappe.\n\nAb Etappe 4 öffnet jede einen Zweig. Aktiviere seine Ebenen, übe sie, und zeige deine liebste.\n\nReiki gibt es von den Bossen des Weges, von Freunden, die üben, und wenn du den Ersten einer Rangliste verehrst.',
    practice_skill_needs: '{} muss Grad {} erreichen',
    practice_show: 'Zeigen',
    practice_attributes: 'Werte',
    practice_skills: 'Künste',
    practice_lesson: 'Lektion',
    practice_gifts: 'Reiki-Gaben',
    practice_gifts_text: 'Freunde, die üben, lassen etwas Reiki zurück. Es hält sich eine Weile.',
    practice_portions: 'Wartende Gaben: {}',
    practice_no_portions: 'Noch hat niemand etwas zurückgelassen',
    practice_richer: 'Reiki-Gaben +{}%',
    practice_collect: 'Abholen',
    practice_separate: 'Ablösen',
    practice_selves: 'Ein Teil von dir geht eigene Wege und lauscht, wo du nicht bist.',
    practice_worshipped: 'Verehrt: {}',
    practice_honoured: '{} hat deine Übung verehrt',
  },
});

/**
 * Makes these keys known to the type checker wherever texts are looked up. It follows `texts`, so
 * a new key needs no second entry here, and it leaves nothing behind at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The order of the `god_partition` rows matters, as `separations()` drops the first number and
 * goes by position. With two made, the gate of the next one reads the third row and asks for VIP
 * grade 8; once it is made, the bonus is 70 in total. The rows stand after the spread, so they win
 * over an entry of the same name in `practiceConfig`. The two frames are the dark and the lit star
 * of the main path's skin.
 */
export default defineContent({
  texts,
  templates: { upgradetemp: practiceTemplates, attrtemp: practiceAttributes, itemtemp: [practicePill] },
  config: {
    ...practiceConfig,
    // A number, by how much gifts grow in percent, and the VIP grade
    god_partition: [
      [1, 20, 3],
      [2, 40, 5],
      [3, 70, 8],
      [4, 100, 10],
    ],
  },
  constants: {
    StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.MAGIC_PRACTICE]: StaticData.MAGIC_PRACITIVE } },
  },
  frames: ['magicpractice_json.mp_fire_dark_png', 'magicpractice_json.mp_fire_bright_png'],
  pictures: practicePictures,
  phrases: { de_de: practicePhrases },
});

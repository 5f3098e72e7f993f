/*
 * Puts together the content that the combat talisman adds to the game: its texts in two languages,
 * templates, pictures and phrases. The tables themselves come from sample.ts and phrases_de.ts;
 * only the texts are written here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { combatPhrases } from './phrases_de.ts';
import { combatAttributes, combatGoods, combatLooks, combatPictures, combatTemplates } from './sample.ts';

/**
 * Both languages carry the same keys. Braces take the values passed in, and the pair
 * {point|points} holds the singular and the plural.
 */
const texts = defineTexts({
  en_us: {
    talisman_smelt: 'Smelt',
    talisman_skins: 'Shapes',
    talisman_talents: 'Talents',
    talisman_skill: 'Great Skill',
    talisman_sleeps: 'A ring sleeps in the furnace. Feed it Star Ore, and it will fly for you.',
    talisman_asleep: 'Wake the talisman first',
    talisman_skill_waits: 'Smelt the talisman to grade {} first',
    talisman_skill_top: 'The skill is as great as it gets',
    talisman_talent_waits: 'Spend {} {point|points} on other talents first',
    talisman_grade: 'Grade {}',
  },
  de_de: {
    talisman_smelt: 'Schmelzen',
    talisman_skins: 'Formen',
    talisman_talents: 'Talente',
    talisman_skill: 'Große Kunst',
    talisman_sleeps: 'Im Ofen schläft ein Ring. Gib ihm Sternerz, und er fliegt für dich.',
    talisman_asleep: 'Wecke zuerst den Talisman',
    talisman_skill_waits: 'Schmilz den Talisman erst auf Grad {}',
    talisman_skill_top: 'Größer wird die Kunst nicht',
    talisman_talent_waits: 'Vergib zuerst {} {Punkt|Punkte} an andere Talente',
    talisman_grade: 'Grad {}',
  },
});

/**
 * Adds the keys above to the known text keys, so that a key removed here shows up as a type error
 * where it is still used.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: combatTemplates, attrtemp: combatAttributes, itemtemp: combatGoods },
  constants: { StaticData: { SKILL_INFO: combatLooks } },
  pictures: combatPictures,
  phrases: { de_de: combatPhrases },
});

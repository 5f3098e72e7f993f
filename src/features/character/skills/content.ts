/*
 * Bundles the data that skills add to the game: templates, attributes, looks, pictures, the goal's
 * tasks and the texts in two languages. The rows come from the sample files and goal.ts and are
 * merely joined here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { way } from '#core/tasks/sample/ways';
import { skillGoal } from './goal.ts';
import { activeAttributes, activeLooks, activePictures, activeTemplates } from './sample/actives.ts';
import { greaterLooks, greaterPictures, greaterTemplates } from './sample/greater.ts';

const texts = defineTexts({
  en_us: {
    skill_book: 'Skill Book',
    skill_choose_slot: 'Choose a slot for this skill',
    skill_details: 'Details',
    skill_known: 'Learnt',
    skill_learnt: 'New Skill',
    skill_learnt_at: 'At Lv.{}',
    skill_place: 'Place',
  },
  de_de: {
    skill_book: 'Buch der Künste',
    skill_choose_slot: 'Wähle einen Platz für diese Kunst',
    skill_details: 'Mehr',
    skill_known: 'Gelernt',
    skill_learnt: 'Neue Kunst',
    skill_learnt_at: 'Ab Stufe {}',
    skill_place: 'Einsetzen',
  },
});

/**
 * Derives the permitted text keys from the table above, so a key added there is known to the type
 * checker at once.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Looks and pictures from greater.ts are spread last and would win over an equal key. The German
 * phrase is keyed by the English title in goal.ts, with {} for the number, so both wordings must
 * change together.
 */
export default defineContent({
  templates: {
    upgradetemp: [...activeTemplates, ...greaterTemplates],
    attrtemp: activeAttributes,
    tasktemp: skillGoal.tasks,
  },
  constants: {
    StaticData: {
      SKILL_INFO: { ...activeLooks, ...greaterLooks },
      // A skill is raised in the first hour.
      SEALEDBOOK_CH: 2,
    },
  },
  pictures: { ...activePictures, ...greaterPictures },
  json: {
    output_json: {
      [StaticData.TID_FAIRYISM_ID]: {
        desc: 'Every foe leaves some insight behind',
        way: [{ name: 'Foes of the road', skipType: way.road }],
      },
    },
  },
  texts,
  phrases: { de_de: { 'Know skills of {} levels in all': 'Beherrsche Künste mit zusammen {} Stufen' } },
});

/*
 * Gathers the sample data of gods and forms into one contribution: templates, constants, pictures,
 * phrases and the texts of the screens. The gods' part and the forms' part come from separate
 * sample modules and are joined here. Lists are put end to end, while objects are spread, so that
 * on an equal key the forms' entry replaces that of the gods.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import {
  formAttributes,
  formGoods,
  formLooks,
  formPhrases,
  formPictures,
  formTemplates,
  strikeLooks,
} from './sample/forms.ts';
import {
  callTasks,
  GODS_CHAPTER,
  godAttributes,
  godGoods,
  godLooks,
  godPhrases,
  godPictures,
  godTemplates,
} from './sample/gods.ts';

/**
 * Each {} takes one value, in the order in which the caller gives them. `gods_call_first` gets the
 * name of the earlier call and `gods_call_from` the chapter, both from callGates.
 * `forms_god_first` has two, so a translation must keep the name before the step.
 */
const texts = defineTexts({
  en_us: {
    gods_title: 'Gods',
    gods_culture: 'Culture',
    gods_steps: 'Steps',
    gods_battle: 'Battle',
    gods_stars_first: 'Fill this step with stars first',
    gods_step_first: 'The artifact takes a step first',
    gods_call_first: 'Call {} first',
    gods_call_from: 'Hears you from chapter {} on',
    forms_title: 'Forms',
    forms_use: 'Take this form',
    forms_main: 'Forms',
    forms_levels: 'Levels',
    forms_talents: 'Talents',
    forms_training: 'Training',
    forms_awakening: 'Awaken',
    forms_server_first: 'Further levels come with the level of the server',
    forms_awake_first: 'Needs an awakening of level {}',
    forms_other_talent: 'Another talent of this page comes first',
    forms_god_first: 'Raise {} to step {} first',
    forms_few_memories: 'Not enough memories yet. Bosses leave more.',
  },
  de_de: {
    gods_title: 'Götter',
    gods_culture: 'Bildung',
    gods_steps: 'Stufen',
    gods_battle: 'Kampf',
    gods_stars_first: 'Fülle diese Stufe zuerst mit Sternen',
    gods_step_first: 'Das Artefakt nimmt zuerst eine Stufe',
    gods_call_first: 'Rufe zuerst {}',
    gods_call_from: 'Hört dich ab Kapitel {}',
    forms_title: 'Gestalten',
    forms_use: 'Diese Gestalt nehmen',
    forms_main: 'Gestalten',
    forms_levels: 'Stufen',
    forms_talents: 'Talente',
    forms_training: 'Training',
    forms_awakening: 'Erwachen',
    forms_server_first: 'Weitere Stufen kommen mit der Stufe des Servers',
    forms_awake_first: 'Braucht ein Erwachen der Stufe {}',
    forms_other_talent: 'Ein anderes Talent dieser Seite kommt zuerst',
    forms_god_first: 'Bringe {} zuerst auf Stufe {}',
    forms_few_memories: 'Noch nicht genug Erinnerungen. Bosse hinterlassen mehr.',
  },
});

/**
 * Adds the keys of the texts above to the known text keys by type alone, so a new text needs no
 * second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const goods = [...godGoods, ...formGoods];

/**
 * formLooks is spread after FRAME_CHAPTER_CHECK and SKILL_INFO. A key of either name in it would
 * replace that whole object, not merge with it, so looks for SKILL_INFO belong in strikeLooks.
 */
export default defineContent({
  templates: {
    upgradetemp: [...godTemplates, ...formTemplates],
    attrtemp: [...godAttributes, ...formAttributes],
    itemtemp: goods,
    tasktemp: callTasks,
  },
  constants: {
    StaticData: {
      FRAME_CHAPTER_CHECK: { [UIConst.GOD_WILL]: GODS_CHAPTER, [UIConst.GOD_WILL_CALL]: GODS_CHAPTER },
      SKILL_INFO: { ...godLooks, ...strikeLooks },
      ...formLooks,
    },
  },
  pictures: { ...godPictures, ...formPictures },
  phrases: { de_de: { ...godPhrases, ...formPhrases } },
  texts,
});

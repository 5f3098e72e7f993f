/*
 * Hands the game the texts and pictures of the battle partners, and the chapter that is checked
 * for their frame. Texts are looked up by key, while phrases are looked up by the English wording
 * itself.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { pictures } from './sample.ts';

/** From here on foes leave what battle partners wear. */
const CHAPTER = 45;

/**
 * The values fill the braces in order, so both languages must keep the same order: 2, 3 and 4 turn
 * battle_master_next into "All pieces at stage 2: 3/4". The choice {partner|partners} takes no
 * value of its own; battle_aid_now gets just the count and the power.
 */
const texts = defineTexts({
  en_us: {
    battle_study_title: 'Battle Partners',
    battle_entry: 'Partners',
    battle_lessons: 'Lessons',
    battle_form: '{} by herself',
    battle_form_effect:
      'While {} follows you, she no longer waits for your blows. She fights by herself, and each partner who helps makes her faster.',
    battle_aid: 'Helpers',
    battle_aid_nobody: 'Nobody yet',
    battle_aid_now: '{} {partner|partners}, power {}',
    battle_aid_desc:
      'Ordinary partners help the one who fights: the stronger they are, the harder she strikes.',
    battle_choose: 'Choose Helpers',
    battle_intro: 'Do three things for her, and she fights for you.',
    battle_must_follow: 'Let her follow you first',
    battle_next: 'Next to be won: {}',
    battle_to_her: 'Open Partner',
    battle_with_you: 'She is with you.',
    battle_master_next: 'All pieces at stage {}: {}/{}',
  },
  de_de: {
    battle_study_title: 'Kampfpartner',
    battle_entry: 'Partner',
    battle_lessons: 'Lehren',
    battle_form: '{} allein',
    battle_form_effect:
      'Wenn {} dir folgt, wartet sie nicht mehr auf deine Hiebe. Sie kämpft allein, und jede Gefährtin, die hilft, macht sie schneller.',
    battle_aid: 'Helfer',
    battle_aid_nobody: 'Noch niemand',
    battle_aid_now: '{} Partner, Kampfkraft {}',
    battle_aid_desc:
      'Gewöhnliche Partner helfen dem, der kämpft: je stärker sie sind, desto härter schlägt er zu.',
    battle_choose: 'Helfer wählen',
    battle_intro: 'Tu drei Dinge für sie, und sie kämpft für dich.',
    battle_must_follow: 'Lass sie dir zuerst folgen',
    battle_next: 'Als Nächste wartet {}',
    battle_to_her: 'Zu ihr',
    battle_with_you: 'Sie ist bei dir.',
    battle_master_next: 'Alle Teile auf Stufe {}: {}/{}',
  },
});

/**
 * The keys are derived from the texts above, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrase is keyed by the whole English text with its markup, so a change to either must be
 * made in the key too.
 */
export default defineContent({
  texts,
  pictures,
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.IMM_BATTLE]: CHAPTER } } },
  phrases: {
    de_de: {
      "<font color='#0e8902'>Activate a battle companion to gain attributes.</font>":
        "<font color='#0e8902'>Aktiviere einen Kampfgefährten, um Werte zu erhalten.</font>",
    },
  },
});

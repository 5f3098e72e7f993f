/*
 * Brings the words and pictures of the hall. The texts exist in English and German under the same
 * keys, and their keys are merged into the type that text lookups are checked against. The prize
 * letter takes another way: its English lines come from `notices.ts` as templates, and the German
 * ones are found by the English sentence.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './notices.ts';

/**
 * `{}` takes a value: with ¥68, `celebrity_from` reads "For whoever has recharged ¥68 or more".
 * The server names the three `celebrity_pay_` keys as titles of its payouts, so they change
 * together.
 */
const texts = defineTexts({
  en_us: {
    celebrity_about_1:
      'Opens the investments: what you pay once comes back bit by bit, and more, as you log in and grow.',
    celebrity_about_2: 'Opens the stickers of celebrities, in every chat.',
    celebrity_all: 'All payouts together',
    celebrity_entry: 'Legends',
    celebrity_from: 'For whoever has recharged {} or more',
    celebrity_grade: 'Grade {}',
    celebrity_grades: 'Grades',
    celebrity_invest: 'Invest',
    celebrity_invested: 'You have invested',
    celebrity_leads: '{} has taken the lead!',
    celebrity_need: 'Recharge {} more for this grade',
    celebrity_no_price: 'Nobody takes this investment yet',
    celebrity_pay_days: 'Days with a log-in',
    celebrity_pay_feats: 'Feats for your sect',
    celebrity_pay_levels: 'Your level',
    celebrity_ranking: 'Ranking',
    celebrity_reached: 'You have reached this grade',
    celebrity_title: 'Hall of Fame',
  },
  de_de: {
    celebrity_about_1:
      'Öffnet die Anlagen: Was du einmal zahlst, kommt nach und nach zurück und wird mehr, wenn du dich anmeldest und wächst.',
    celebrity_about_2: 'Öffnet die Sticker der Berühmten, in jedem Chat.',
    celebrity_all: 'Alles zusammen',
    celebrity_entry: 'Legenden',
    celebrity_from: 'Für alle, die mindestens {} aufgeladen haben',
    celebrity_grade: 'Grad {}',
    celebrity_grades: 'Grade',
    celebrity_invest: 'Anlegen',
    celebrity_invested: 'Du hast angelegt',
    celebrity_leads: '{} liegt jetzt vorn!',
    celebrity_need: 'Noch {} aufladen für diesen Grad',
    celebrity_no_price: 'Diese Anlage nimmt noch niemand an',
    celebrity_pay_days: 'Tage mit Anmeldung',
    celebrity_pay_feats: 'Taten für deine Sekte',
    celebrity_pay_levels: 'Deine Stufe',
    celebrity_ranking: 'Rangliste',
    celebrity_reached: 'Diesen Grad hast du erreicht',
    celebrity_title: 'Ruhmeshalle',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** What stands for the grades that bring nothing to wear, and the titles below them. */
const REWARDS = ['lantern', 'banner', 'medal', 'horn', 'trophy', 'fan', 'crown'];

/**
 * The keys under `phrases` have to equal the letter's lines to the character, and keep `{0}` for
 * the place. The pictures count grades from 0 but the titles they are drawn from count from 1: the
 * lantern gives `reward_0.png`, and `title_0.png` comes from `lantern_1.png`.
 */
export default defineContent({
  texts,
  templates: { noticetemp: letters },
  phrases: {
    de_de: {
      'From the Hall of Fame': 'Aus der Ruhmeshalle',
      'The lanterns of the hall are out. Your name hung in place {0}, and this hung beside it.':
        'Die Laternen der Halle sind aus. Dein Name hing auf Platz {0}, und das hier hing daneben.',
    },
  },
  pictures: Object.fromEntries(
    REWARDS.flatMap((relic, grade) => [
      [`icons/celebrity/reward_${grade}.png`, `relic/${relic}.png`],
      [`icons/celebrity/title_${grade}.png`, `icons/title/${relic}_${grade + 1}.png`],
    ]),
  ),
});

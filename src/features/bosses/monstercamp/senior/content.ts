/*
 * Gathers what the senior bosses add to the game's content: texts in two languages, records,
 * previews, the letter for the ranking, a map for each boss and German phrases. Bosses and spoils
 * come from the sample beside it, but map ids are made by the camp's own `mapOf`, so they follow
 * the same scheme as the other lairs.
 */
import { defineContent, defineTexts, type KeysOf, reserveIds } from '#content/define';
import { warMap } from '#content/maps';
import { Camp } from '../rules.ts';
import { mapOf } from '../sample.ts';
import { phrases, previews, rows, seniors } from './sample.ts';

/**
 * Both languages carry the same keys, and a new text belongs in both. The view fills `{}` with a
 * value: a grade of 3 makes `senior_need` read "Rebirth grade 3".
 */
const texts = defineTexts({
  en_us: {
    senior_title: 'Elders',
    senior_need: 'Rebirth grade {}',
    senior_winner: 'Last victory: {}',
    senior_nobody: 'nobody yet',
    senior_owner: 'Owner',
    senior_inspire: 'Inspiration',
    senior_inspired: 'Inspired: damage +{}%',
    senior_gone: 'This elder has fallen, and others fight for the next one',
    senior_closed: 'You have not been reborn often enough',
    senior_rules:
      'Elders rule the peaks of those who have been reborn. There are no families here: everybody fights for himself.\nAn elder belongs to whoever strikes it first, until somebody lets him fall. The last owner has the first prize, and everybody who has struck it has the others. That takes one of your challenges.\nThe ranking of the damage is paid by mail. Each elder throws a shadow: dark power helps against it.',
  },
  de_de: {
    senior_title: 'Älteste',
    senior_need: 'Wiedergeburtsgrad {}',
    senior_winner: 'Letzter Sieg: {}',
    senior_nobody: 'noch niemand',
    senior_owner: 'Besitzer',
    senior_inspire: 'Anfeuern',
    senior_inspired: 'Angefeuert: Schaden +{}%',
    senior_gone: 'Dieser Älteste ist gefallen, andere kämpfen um den nächsten',
    senior_closed: 'Du bist noch nicht oft genug wiedergeboren',
    senior_rules:
      'Älteste herrschen über die Gipfel der Wiedergeborenen. Familien gibt es hier nicht: Jeder kämpft für sich.\nEin Ältester gehört dem, der ihn zuerst trifft, bis jemand diesen fällt. Der letzte Besitzer bekommt den ersten Preis, alle anderen, die ihn getroffen haben, den Rest. Das kostet eine deiner Herausforderungen.\nDie Rangliste des Schadens wird mit der Post bezahlt. Jeder Älteste wirft einen Schatten: Dagegen hilft dunkle Kraft.',
  },
});

declare module '#core/text/textKeys' {
  // Derived from the texts themselves, so a new key needs no second entry here.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Title and text take two neighbouring ids from the reserved ones, the first and the one after it.
 */
const first = reserveIds('noticetemp', 'seniorBoss');
/** The letter with the prize of a place. */
export const Letter = { TITLE: first, TEXT: first + 1 } as const;

/**
 * The two sentences of the letter occur twice, as notices and as keys of the German phrases. A
 * change to one has to be made in the other, or the translation no longer matches.
 */
export default defineContent({
  texts,
  templates: {
    highvipboss: rows,
    previewtemp: previews,
    noticetemp: [
      { tid: Letter.TITLE, text: 'An elder has fallen' },
      { tid: Letter.TEXT, text: 'Few have struck harder than you. This is your share.' },
    ],
  },
  maps: Object.fromEntries(
    seniors.map(({ land }, index) => {
      // Counts from 1 by place, so the first map is 58 * 1000 + 500 + 1 = 58501. Reordering
      // `seniors` would give the lands to other ids.
      const map = mapOf(Camp.SENIOR, index + 1);
      // `exit` stands after the spread so that it holds whatever `warMap` sets.
      return [map, { ...warMap(map, Camp.SENIOR, 1, land), exit: true }];
    }),
  ),
  phrases: {
    de_de: {
      ...phrases,
      'An elder has fallen': 'Ein Ältester ist gefallen',
      'Few have struck harder than you. This is your share.':
        'Wenige haben härter getroffen als du. Das ist dein Anteil.',
    },
  },
});

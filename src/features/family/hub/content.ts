/*
 * Holds the English and German words of the family's hub and makes their keys known to the type
 * checker. The skin and the tables of doors and tabs name them by key, so a renamed key has to
 * change there too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    family_ranking: 'Family Ranking',
    family_week_for: 'Prizes go to members who gave something this week',
    family_title: 'Family',
    family_members: 'Members',
    family_treasury: 'Treasury',
    family_altar: 'Altar',
    family_skills: 'Skills',
    family_ghost: 'Ghost',
    family_ship: 'War ship',
    family_hunt: 'Hunt',
    family_rat: 'Gold rat',
    family_offering: 'Offering',
    family_dragon: 'Mine',
    family_guests: 'Guests',
  },
  de_de: {
    family_ranking: 'Rangliste der Familien',
    family_week_for: 'Preise bekommt, wer diese Woche etwas gegeben hat',
    family_title: 'Familie',
    family_members: 'Mitglieder',
    family_treasury: 'Schatz',
    family_altar: 'Altar',
    family_skills: 'Künste',
    family_ghost: 'Geist',
    family_ship: 'Kriegsschiff',
    family_hunt: 'Jagd',
    family_rat: 'Goldratte',
    family_offering: 'Opfer',
    family_dragon: 'Mine',
    family_guests: 'Gäste',
  },
});

/**
 * The keys are derived from `texts`, so a new entry needs no second list here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

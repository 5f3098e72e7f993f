/*
 * Hands the realm's tables, pictures, screen grades and texts to the content registry in one
 * definition. The rows come ready-made from the sample modules, and only the texts are written
 * here, with the same keys in English and German.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { realmAttributes, realmGrades, realmPictures, screenGrades } from './sample/grades.ts';
import { trials } from './sample/trials.ts';

const texts = defineTexts({
  en_us: {
    realm_title: 'Cultivation',
    realm_grades: 'Realm',
    realm_daily: 'Daily',
    realm_missed: 'Missed',
    realm_gifts: 'Gifts',
    realm_hijacking: 'Hijackers',
    realm_next_trial: 'Next Trial',
    realm_points: '{} {point|points}',
  },
  de_de: {
    realm_title: 'Kultivierung',
    realm_grades: 'Reich',
    realm_daily: 'Täglich',
    realm_missed: 'Verpasst',
    realm_gifts: 'Gaben',
    realm_hijacking: 'Räuber',
    realm_next_trial: 'Nächste Prüfung',
    realm_points: '{} {Punkt|Punkte}',
  },
});

declare module '#core/text/textKeys' {
  // The keys are derived from the texts, so a new text joins the known keys without a second list
  // to keep.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The screen grades map the id of a screen to the realm grade that opens it, such as 3 for magic
 * practice.
 */
export default defineContent({
  templates: { upgradetemp: realmGrades, attrtemp: realmAttributes, tasktemp: trials },
  pictures: realmPictures,
  constants: { StaticData: { FRAME_TURNUP_CHECK: screenGrades } },
  texts,
});

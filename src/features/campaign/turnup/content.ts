/*
 * Registers the reborn bosses' templates, maps and texts in English and German with the game's
 * content. The sample data supplies the records, while the wording lives here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { turnupBosses, turnupMaps, turnupPowers, turnupPrizes } from './sample.ts';

/**
 * Both languages need the same keys and the same order of gaps, since values are filled in by
 * position: turnup_record takes the player first, then the boss.
 */
const texts = defineTexts({
  en_us: {
    turnup_tab: 'Reborn',
    turnup_due: 'With your rebirth you fight the {}',
    turnup_needs: 'It waits for those with rebirth {}',
    turnup_claimed: 'Claimed',
    turnup_first: 'First place',
    turnup_for: 'from rebirth',
    turnup_gathers: 'The bosses gather strength and can be challenged in {}',
    turnup_hours: 'The fallen rise every hour, from {} to {}',
    turnup_late: 'Nobody can be challenged any more today',
    turnup_quick: 'Sweep',
    turnup_record: '{} has beaten the {}',
  },
  de_de: {
    turnup_tab: 'Wiedergeborene',
    turnup_due: 'Mit deiner Wiedergeburt kämpfst du gegen: {}',
    turnup_needs: 'Dieser Boss wartet auf Wiedergeburt {}',
    turnup_claimed: 'Abgeholt',
    turnup_first: 'Erster Platz',
    turnup_for: 'ab Wiedergeburt',
    turnup_gathers: 'Die Bosse sammeln Kraft. Herausfordern kannst du sie in {}',
    turnup_hours: 'Gefallene kehren jede Stunde zurück, von {} bis {} Uhr',
    turnup_late: 'Heute lässt sich keiner mehr herausfordern',
    turnup_quick: 'Überspringen',
    turnup_record: '{} hat gesiegt: {}',
  },
});

/**
 * Merges these keys into the shared interface for the type checker; it does nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are looked up by their English wording, so a renamed boss needs its key changed too.
 */
export default defineContent({
  templates: { turnupboss: turnupBosses, attrtemp: turnupPowers, previewtemp: turnupPrizes },
  maps: turnupMaps,
  phrases: {
    de_de: {
      'Ashen Phoenix': 'Aschenphönix',
      'River Qilin': 'Flussqilin',
      'Rootless Dragon': 'Wurzelloser Drache',
    },
  },
  texts,
});

/*
 * Supplies the English and German texts of the artifact popups and adds their keys to the known
 * text keys, so that they pass the type check.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys, with the same number of gaps to fill.
 */
const texts = defineTexts({
  en_us: {
    gods_next_step: 'Takes step {}',
    gods_artifact_learns: 'Learns {}: {}',
    gods_artifact_star: 'Add one',
    gods_artifact_stars: 'Next star',
    gods_artifact_step: 'Take the step',
  },
  de_de: {
    gods_next_step: 'Nimmt Stufe {}',
    gods_artifact_learns: 'Lernt {}: {}',
    gods_artifact_star: 'Einmal',
    gods_artifact_stars: 'Nächster Stern',
    gods_artifact_step: 'Stufe nehmen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

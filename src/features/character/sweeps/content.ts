/*
 * Supplies the English and German texts of the sweeps popup.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages need the same keys; the braces take the number passed to getString.
 */
const texts = defineTexts({
  en_us: {
    sweeps_free: '{} free today',
    sweeps_left: '{} left in all',
    sweeps_last: 'Your last sweep',
    sweeps_vip: 'VIP',
  },
  de_de: {
    sweeps_free: 'Heute {} umsonst',
    sweeps_left: 'Insgesamt noch {}',
    sweeps_last: 'Zuletzt übersprungen',
    sweeps_vip: 'VIP',
  },
});

/**
 * Adds these keys to the known text keys by declaration merging.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

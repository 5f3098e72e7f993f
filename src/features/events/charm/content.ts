/*
 * Gathers what the feast of roses brings to the game's content: its texts in two languages, the
 * letters to winners, the hints on where roses come from, and pictures. The texts are looked up by
 * key, while letters and hints are written in English in the sample prizes and translated by the
 * whole sentence. One default export hands all of it over together.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters, outputs } from './sample/prizes.ts';

/**
 * Both languages need the same keys. The blanks are filled in order: `charm_got` takes the giver's
 * name, then the number, so a translation must keep that order.
 */
const texts = defineTexts({
  en_us: {
    charm_entry: 'Roses',
    charm_title: 'Feast of Roses',
    charm_most: 'Charming',
    charm_givers: 'Generous',
    charm_shop: 'Shop',
    charm_rewards: 'Rewards',
    charm_call: 'Ask',
    charm_records: 'Records',
    charm_give: 'Rose',
    charm_received: 'Received',
    charm_given: 'Given',
    charm_wanted: 'Wanted',
    charm_got: '{} gave you {} {rose|roses}',
    charm_gave: '{} got {} of your roses',
    charm_asks: '{} would love a rose',
    charm_owned: 'You have {} {rose|roses}',
    charm_called: 'Everybody knows now that roses are welcome',
    charm_patience: 'You have just asked. Give them a little time',
    charm_senders: 'Who gives roses, wins, too. Prizes come by mail.',
    charm_wares: 'Each rose that you give brings you one charm.',
  },
  de_de: {
    charm_entry: 'Rosen',
    charm_title: 'Rosenfest',
    charm_most: 'Charmant',
    charm_givers: 'Großzügig',
    charm_shop: 'Laden',
    charm_rewards: 'Preise',
    charm_call: 'Bitten',
    charm_records: 'Chronik',
    charm_give: 'Rose',
    charm_received: 'Erhalten',
    charm_given: 'Verschenkt',
    charm_wanted: 'Gesucht',
    charm_got: '{} schenkte dir {} {Rose|Rosen}',
    charm_gave: '{} bekam {} deiner Rosen',
    charm_asks: '{} hätte gern eine Rose',
    charm_owned: 'Du hast {} {Rose|Rosen}',
    charm_called: 'Jetzt wissen alle, dass Rosen willkommen sind',
    charm_patience: 'Du hast eben erst gebeten. Lass ihnen etwas Zeit',
    charm_senders: 'Auch wer Rosen schenkt, gewinnt. Die Preise kommen mit der Post.',
    charm_wares: 'Jede Rose, die du schenkst, bringt dir einmal Charme.',
  },
});

/**
 * Merges the keys above into the shared type, so that a misspelt key fails at compile time.
 * Nothing happens at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The English keys under `phrases` must equal the sentences in `letters` and `outputs` letter for
 * letter, `{0}` included.
 */
export default defineContent({
  texts,
  templates: { noticetemp: letters },
  json: { output_json: outputs },
  pictures: {
    'icons/charm/charmrank_bgs2.png': 'scene/peach-pavilion-lantern-roses.jpg',
    'icons/charm/flower1.png': 'relic/bouquet.png',
    'icons/charm/flower2.png': 'relic/rose.png',
  },
  phrases: {
    de_de: {
      'The feast of roses': 'Das Rosenfest',
      'Everybody has seen how charming you are: place {0}.':
        'Alle haben gesehen, wie charmant du bist: Platz {0}.',
      'Nobody forgets who gives roses. Yours is place {0}.':
        'Wer Rosen schenkt, den vergisst niemand. Dir gehört Platz {0}.',
      'Bosses, while the roses bloom': 'Bosse, solange die Rosen blühen',
      'The shop of the feast': 'Der Laden des Festes',
    },
  },
});

/*
 * Gathers the words and tables that the blessings add to the game: interface texts in two
 * languages, the five cards as items, the letters, the chapter from which the festival shows, and
 * the hint where cards come from. Interface texts are looked up by key, while `phrases` translates
 * sentences by their English wording. Item tids, names and letters come from the sample files, so
 * a change there has to be followed here where a phrase repeats the wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { anyBoss } from '#content/outputs';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { CHAPTER, cardItems } from './sample/goods.ts';
import { letters } from './sample/letters.ts';

/**
 * Both languages have the same keys, and a new one belongs in both. The `{}` places are filled in
 * order: in `blessings_given` the giver's name comes first and the card's name second, so a
 * translation has to keep that order.
 */
const texts = defineTexts({
  en_us: {
    blessings_entry: 'Blessings',
    blessings_title: 'Five Blessings',
    blessings_rules:
      'Bosses leave cards, and one kind hides from you. Somebody in your family has it. All five can be joined until the big red bag opens.',
    blessings_cards: 'Blessings',
    blessings_join: 'Join the Five',
    blessings_joined: 'All five are with you',
    blessings_all: 'All five bring',
    blessings_family: 'Family',
    blessings_red_bag: 'Big Red Bag',
    blessings_waits: 'For everybody. Whoever has joined the five finds more in it. It opens in',
    blessings_open: 'It is here. Open it!',
    blessings_open_bag: 'Open the Red Bag',
    blessings_opened: 'You have opened yours.',
    blessings_early: 'It is still being filled',
    blessings_tap: 'Tap to open',
    blessings_helped: 'Somebody else was faster',
    blessings_given: '{} has given you a card: {}',
    blessings_nobody: 'Nobody in your family needs a card',
    blessings_carps: 'Carps',
    blessings_falls: 'Dragon Gate',
    blessings_leap: 'Leap',
    blessings_leaps: 'Leaps: {}',
    blessings_no_leap: 'Your carp is tired. Bosses scare it awake, and so does a new day',
    blessings_dragon: 'It is a dragon now',
    blessings_slipped: 'It slipped. Carps do that',
  },
  de_de: {
    blessings_entry: 'Segen',
    blessings_title: 'Fünf Segen',
    blessings_rules:
      'Bosse lassen Karten liegen, und eine Sorte versteckt sich vor dir. Jemand in deiner Familie hat sie. Alle fünf lassen sich zusammenfügen, bis der große rote Beutel aufgeht.',
    blessings_cards: 'Segen',
    blessings_join: 'Zusammenfügen',
    blessings_joined: 'Alle fünf sind bei dir',
    blessings_all: 'Alle fünf bringen',
    blessings_family: 'Familie',
    blessings_red_bag: 'Großer roter Beutel',
    blessings_waits: 'Für alle. Wer die fünf zusammengefügt hat, findet mehr darin. Er öffnet sich in',
    blessings_open: 'Er ist da. Mach ihn auf!',
    blessings_open_bag: 'Beutel öffnen',
    blessings_opened: 'Du hast deinen geöffnet.',
    blessings_early: 'Er wird noch gefüllt',
    blessings_tap: 'Zum Öffnen tippen',
    blessings_helped: 'Jemand anders war schneller',
    blessings_given: '{} hat dir eine Karte gegeben: {}',
    blessings_nobody: 'Niemand in deiner Familie braucht eine Karte',
    blessings_carps: 'Karpfen',
    blessings_falls: 'Drachentor',
    blessings_leap: 'Springen',
    blessings_leaps: 'Sprünge: {}',
    blessings_no_leap: 'Dein Karpfen ist müde. Bosse schrecken ihn auf, ein neuer Tag auch',
    blessings_dragon: 'Er ist jetzt ein Drache',
    blessings_slipped: 'Abgerutscht. Karpfen passiert das',
  },
});

/**
 * Merges the keys above into the game's list of text keys, so that the type checker knows them
 * wherever a text is named. Merging works with an interface only, which is why its body is empty.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The sentence is both the hint and the key of its German phrase below. One constant keeps the two
 * alike, as a differing letter would leave the hint untranslated.
 */
const WAY = 'Bosses leave some while the blessings are collected, and your family has others';
/**
 * One object serves all five cards, so a change to it shows in each of their hints.
 */
const output: Output = { desc: WAY, way: [anyBoss(CHAPTER)] };

/**
 * `CHAPTER` sets the button in the top bar, the check on the frame and the bosses named in the
 * hint, so the three move together. `five_bless` has to match the `type` of the entry in the
 * feature. `output_json` gets a key for each card: 328001601, 328101601 and so on up to 328401601.
 * The keys of `phrases` must equal the English wording used for items, letters and family chat,
 * down to the full stop and the `{}` or `{0}`.
 */
export default defineContent({
  templates: { itemtemp: cardItems, noticetemp: letters },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { five_bless: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { [UIConst.FIVEBLESS]: CHAPTER },
    },
  },
  json: { output_json: Object.fromEntries(cardItems.map(({ tid }) => [tid, output])) },
  texts,
  phrases: {
    de_de: {
      [WAY]: 'Bosse lassen welche liegen, solange die Segen gesammelt werden, und deine Familie hat andere',
      'Long Life': 'Langes Leben',
      Plenty: 'Überfluss',
      'Good Health': 'Gesundheit',
      Kindness: 'Güte',
      'A Quiet Evening': 'Ein ruhiger Abend',
      'May your peach tree outlive your gate.': 'Möge dein Pfirsichbaum dein Tor überleben.',
      'May the bowl be full when guests come.': 'Möge die Schale voll sein, wenn Gäste kommen.',
      'May the bitter gourd stay closed.': 'Möge der bittere Kürbis zubleiben.',
      'May somebody have picked them for you.': 'Möge sie jemand für dich gepflückt haben.',
      'May nobody knock before the tea is cold.': 'Möge niemand klopfen, ehe der Tee kalt ist.',
      'Who can spare this card: {}?': 'Wer kann diese Karte entbehren: {}?',
      'Here, I had two of them.': 'Hier, ich hatte zwei davon.',
      'A card for you': 'Eine Karte für dich',
      '{0} has found the card that you asked for.': '{0} hat die Karte gefunden, um die du gebeten hast.',
      'Just what I was missing. Thank you!': 'Genau die hat mir gefehlt. Danke!',
    },
  },
});

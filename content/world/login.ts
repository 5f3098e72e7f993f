/*
 * Provides the texts of the screens before the game as json tables, with prompts in English and
 * German. The German prompts leave out 2, `load1` and `load15`, and the agreements exist in
 * English alone. Each agreement is written once and put under many keys by `agreementTexts`, whose
 * results are merged into one table. The name lists are single strings parted by commas without
 * spaces; a word of the first list and one of the others together have 8 to 14 letters, within the
 * 4 to 16 that prompt 1000 speaks of.
 */
import { defineContent } from '../define.ts';

/**
 * The line breaks in the backticks are part of the text, and so would be any indentation; that is
 * why the lines below begin at the margin. Nine keys share this text, so a change shows under all
 * of them.
 */
const agreement = `Welcome to Wandering Cloud.
This is a sample world that runs on your own machine. It asks for no name, no address and no payment.
What you do here is kept in a file beside the game, and only there. Delete the file to begin anew.
Be kind to the people you meet, even to those that we made up.`;
/**
 * Goes under the three keys that end in `_ys`. As above, the line break belongs to the text.
 */
const privacy = `This sample world stores the name of your role, its progress and your settings.
Nothing leaves your machine, and nobody else reads it.`;
/**
 * In plain quotes, since it is a single paragraph: a break in the source here would be an error
 * and not a new line in the text.
 */
const ages =
  'The game is meant for players from 12 years on. Take a break now and then: the mountains will wait.';

/**
 * Turns a list of keys into a table that has the same text under each: 'kelb_yh_ys kelb_bh_ys
 * kelb_sq_ys' becomes three entries. The keys have to be parted by exactly one space, because a
 * second one would yield an entry with an empty key. No key may stand in two lists, or the text
 * that is spread last wins.
 */
const agreementTexts = (keys: string, text: string) =>
  Object.fromEntries(keys.split(' ').map((key) => [key, text]));

/** What the screens before the game show: prompts by result code, names to draw from, agreements, languages. */
export default defineContent({
  json: {
    loading_lang_json: {
      '-1': 'Something went wrong. Please try again.',
      2: 'Please choose a language.',
      3: 'This account may not log in here.',
      4: 'This name is not allowed.',
      5: 'This name is taken.',
      6: 'This server takes no new roles at the moment.',
      7: 'You have no role on this server yet.',
      8: 'This server is being looked after. Please come back later.',
      9: 'Your log-in has run out. Please log in again.',
      10: 'Something went wrong. Please try again.',
      11: 'This server is full.',
      12: 'This server takes no new roles.',
      1000: 'A name has 4 to 16 characters.',
      1001: 'Please enter a name.',
      1002: 'A name has only letters, digits and "_".',
      1003: 'This name is too short.',
      1004: 'This name is too long.',
      1005: 'Please wait a moment.',
      1006: 'The list of servers could not be loaded.',
      load1: 'Version ',
      load2: 'User agreement',
      load3: 'Agreement and privacy',
      load4: 'I have read the',
      load5: 'Tap to choose a server',
      load6: 'The network does not answer. Please try again.',
      load7: 'Servers',
      load8: 'Please log in first.',
      load9: 'Please choose a server first.',
      load10: 'Please accept first: ',
      load11: 'Switch account',
      load12: 'Choose a server',
      load13: 'The world you last played in comes first.',
      load14: 'Last played',
      load15: '',
      load16: 'The list of servers could not be loaded.',
      load17: 'There is nothing new at the moment.',
      load18: 'Close',
      load32: 'Account',
    },
    'loading_lang_json@de_de': {
      '-1': 'Das hat nicht geklappt. Bitte versuche es noch einmal.',
      3: 'Dieses Konto darf sich hier nicht anmelden.',
      4: 'Dieser Name ist nicht erlaubt.',
      5: 'Dieser Name ist vergeben.',
      6: 'Dieser Server nimmt gerade keine neuen Rollen auf.',
      7: 'Auf diesem Server hast du noch keine Rolle.',
      8: 'Dieser Server wird gewartet. Bitte komm später wieder.',
      9: 'Deine Anmeldung ist abgelaufen. Bitte melde dich neu an.',
      10: 'Das hat nicht geklappt. Bitte versuche es noch einmal.',
      11: 'Dieser Server ist voll.',
      12: 'Dieser Server nimmt keine neuen Rollen auf.',
      1000: 'Ein Name hat 4 bis 16 Zeichen.',
      1001: 'Bitte gib einen Namen ein.',
      1002: 'Ein Name hat nur Buchstaben, Ziffern und "_".',
      1003: 'Dieser Name ist zu kurz.',
      1004: 'Dieser Name ist zu lang.',
      1005: 'Bitte warte einen Augenblick.',
      1006: 'Die Liste der Server ließ sich nicht laden.',
      load2: 'Nutzungsbedingungen',
      load3: 'Bedingungen und Datenschutz',
      load4: 'Gelesen:',
      load5: 'Tippe, um einen Server zu wählen',
      load6: 'Das Netz antwortet nicht. Bitte versuche es noch einmal.',
      load7: 'Server',
      load8: 'Bitte melde dich zuerst an.',
      load9: 'Bitte wähle zuerst einen Server.',
      load10: 'Bitte stimme zuerst zu: ',
      load11: 'Konto wechseln',
      load12: 'Server wählen',
      load13: 'Wo du zuletzt gespielt hast, steht zuoberst.',
      load14: 'Zuletzt gespielt',
      load16: 'Die Liste der Server ließ sich nicht laden.',
      load17: 'Es gibt gerade nichts Neues.',
      load18: 'Schließen',
      load32: 'Konto',
    },
    nick_name_lib_json: {
      fistName:
        'Azure,Silent,Jade,Amber,Misty,Winter,Golden,Silver,Rising,Distant,Crimson,Gentle,Hidden,Morning',
      manName: 'Crane,Tiger,Pine,River,Falcon,Dragon,Stone,Thunder,Summit,Bamboo,Wolf,Sword',
      womenName: 'Lotus,Plum,Moon,Swallow,Cloud,Orchid,Willow,Phoenix,Pearl,Breeze,Peony,Snow',
    },
    useragree_json: {
      ...agreementTexts(
        'kelb kelb_yh_yh kelb_bh_yh kelb_sq_yh kelb_188wan kelb_q24 useragreewxcx useragreewxcx3 kelb_desc',
        agreement,
      ),
      ...agreementTexts('kelb_yh_ys kelb_bh_ys kelb_sq_ys', privacy),
      ...agreementTexts('kelb_bh_age kelb_all_age kelb_all_age18', ages),
    },
    languages_json: [
      { type: 'en_us', desc: 'English', title: 'Language', label: 'Confirm' },
      { type: 'de_de', desc: 'Deutsch', title: 'Sprache', label: 'Weiter' },
    ],
  },
});

/*
 * Registers the words, the seed item and the goods of the stall for the bean event. The texts are
 * looked up by key, and their keys also feed the type that checks such lookups. The words inside
 * the templates are plain English instead, with their German kept under `phrases`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { SEED } from './goods.ts';
import { wares } from './sample.ts';

/**
 * Both languages carry the same keys. `{}` stands for the number passed to `getString`, and the
 * German reward also chooses between singular and plural. The 25 in `bean_packet` is written out
 * by hand: whoever changes `PACKET_BEANS` must change it here in both languages.
 */
const texts = defineTexts({
  en_us: {
    bean_entry: 'Beans',
    bean_title: 'Beans of Gold',
    bean_stalk: 'Beanstalk',
    bean_stalk_name: 'The Beanstalk',
    bean_stalk_rules: 'Each pod is picked once. When the last one is gone, the stalk bears new ones.',
    bean_tasks_name: 'Beans for Today',
    bean_reward: 'Beans ×{}, and a seed',
    bean_friends: 'Friends',
    bean_share_name: 'Beans for Friends',
    bean_shop: 'Stall',
    bean_shop_name: 'The Bean Counter',
    bean_own: 'Beans',
    bean_packet: 'Red packet for 25 beans',
    bean_packet_name: 'Red Packet',
    bean_packet_there: 'A red packet waits among the beans.',
    bean_packet_won: 'This was in your red packet. It is in your bag now.',
    bean_packet_go: 'To the beans',
  },
  de_de: {
    bean_entry: 'Bohnen',
    bean_title: 'Goldene Bohnen',
    bean_stalk: 'Ranke',
    bean_stalk_name: 'Die Bohnenranke',
    bean_stalk_rules: 'Jede Schote wird einmal gepflückt. Nach der letzten trägt die Ranke neue.',
    bean_tasks_name: 'Bohnen für heute',
    bean_reward: '{} {Bohne|Bohnen} und ein Samen',
    bean_friends: 'Freunde',
    bean_share_name: 'Bohnen für Freunde',
    bean_shop: 'Stand',
    bean_shop_name: 'Der Bohnenzähler',
    bean_own: 'Bohnen',
    bean_packet: 'Roter Umschlag für 25 Bohnen',
    bean_packet_name: 'Roter Umschlag',
    bean_packet_there: 'Ein roter Umschlag wartet bei den Bohnen.',
    bean_packet_won: 'Das war in deinem roten Umschlag. Es ist jetzt in deiner Tasche.',
    bean_packet_go: 'Zu den Bohnen',
  },
});

/**
 * Merges the keys above into the shared interface, so a new text is known to the type checker
 * without a second list. Nothing of this remains at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The keys under `phrases` repeat the English of the templates letter for letter; if one is
 * reworded, the other must follow. For the seed's source, the key is just the part before the
 * comma.
 */
export default defineContent({
  texts,
  templates: {
    itemtemp: [
      {
        tid: SEED,
        name: 'Magic Seed',
        icon: 'plant-seed',
        qua: 5,
        desc: 'Throw it out of the window and look again in the morning.',
        outsrc: 'Beans for today,GoldBeanTaskView',
      },
    ],
    shoptemp: wares,
  },
  phrases: {
    de_de: {
      'Beans for today': 'Bohnen für heute',
      'Magic Seed': 'Zaubersamen',
      'Throw it out of the window and look again in the morning.':
        'Wirf ihn aus dem Fenster und schau morgen früh noch einmal nach.',
    },
  },
});

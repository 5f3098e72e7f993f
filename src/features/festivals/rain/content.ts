/*
 * Supplies what the rain needs as data: texts in English and German, three icon paths with the
 * pictures that stand for them, and the chapter for the entry in the top bar and for the frame.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    rain_entry: 'Red Rain',
    rain_title: 'Red Packet Rain',
    rain_rules: 'Three times a day it rains red packets. Tap them before they are gone!',
    rain_next: 'The clouds are being filled. It rains in',
    rain_last: 'That was the last rain for this time',
    rain_all: 'You have caught them all',
    rain_caught: 'Caught: {}/{}',
  },
  de_de: {
    rain_entry: 'Roter Regen',
    rain_title: 'Roter Regen',
    rain_rules: 'Dreimal am Tag regnet es rote Umschläge. Tippe sie an, ehe sie weg sind!',
    rain_next: 'Die Wolken werden noch gefüllt. Es regnet in',
    rain_last: 'Das war der letzte Regen für dieses Mal',
    rain_all: 'Du hast alle gefangen',
    rain_caught: 'Gefangen: {}/{}',
  },
});

/**
 * Adds the keys above to the known text keys, so a misspelt one fails when types are checked.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Both tables below take this one value, so the entry and the frame it opens can't drift apart.
 */
const CHAPTER = 8;

export default defineContent({
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { red_packet_rain: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { RedPacketRainFrame: CHAPTER },
    },
  },
  pictures: {
    'icons/redbag/redpacket1.png': 'relic/envelope.png',
    'icons/redbag/redpacket2.png': 'relic/purse.png',
    'icons/redbag/redpacket3.png': 'relic/gift.png',
  },
  texts,
});

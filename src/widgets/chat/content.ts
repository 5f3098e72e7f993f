/*
 * Defines the English and German texts of the chat widgets and makes their keys part of the shared
 * TextKeys type.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages have the same keys. A {} marks the place of a value from the caller, such as the
 * player's name in chat_block_ask.
 */
const texts = defineTexts({
  en_us: {
    chat_own_emoticons: 'Own',
    chat_opens: 'You can speak from chapter {} on',
    chat_celebrities: 'Only celebrities have these',
    chat_block_ask: "Block <font color='#e8c27a'>{}</font>? You will hear nothing more of this player.",
    chat_blocked_all: 'You can block {} {player|players}. Unblock somebody first.',
    chat_show_cost: 'This takes a horn. You have {}.',
  },
  de_de: {
    chat_own_emoticons: 'Eigene',
    chat_opens: 'Sprechen kannst du ab Kapitel {}',
    chat_celebrities: 'Die haben nur Berühmtheiten',
    chat_block_ask:
      "<font color='#e8c27a'>{}</font> blockieren? Von diesem Spieler hörst du dann nichts mehr.",
    chat_blocked_all: 'Du kannst {} Spieler blockieren. Gib erst jemanden frei.',
    chat_show_cost: 'Das kostet ein Horn. Du hast {}.',
  },
});

/**
 * The keys are taken from the texts themselves, so a new one needs no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});

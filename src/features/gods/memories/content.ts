/*
 * Holds the words of the memories screens in English and German, and swaps one picture path for
 * another. The texts are declared once, and both the key types and the exported content are taken
 * from that one object.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Placeholders are filled in order, so name, level and limit have to keep their places in both
 * languages: Thunder Tiger, 4 and 5 become "Thunder Tiger  level 4/5".
 */
const texts = defineTexts({
  en_us: {
    memories_title: 'Memories',
    memories_asleep: 'Asleep',
    memories_awake: 'Awake',
    memories_wakes: 'Wakes with',
    memories_god: '{}  step {}/{}',
    memories_form: '{}  level {}/{}',
    memories_wake: 'Wake',
    memories_strike: 'Strikes +{}%',
    memories_points: 'Memories',
    memories_show: 'Preview',
    memories_change: 'See the change',
    memories_rules:
      'Every memory sleeps in a form. It wakes once that form and its god have come far enough.\n\nFrom then on you become the memory itself when you take the form in a fight.\n\nBosses leave memories in whoever has woken one. They make its strikes harder.',
    form_strike: 'Strike',
    form_see: 'See it',
  },
  de_de: {
    memories_title: 'Erinnerungen',
    memories_asleep: 'Schläft',
    memories_awake: 'Wach',
    memories_wakes: 'Erwacht mit',
    memories_god: '{}  Stufe {}/{}',
    memories_form: '{}  Stufe {}/{}',
    memories_wake: 'Wecken',
    memories_strike: 'Hiebe +{}%',
    memories_points: 'Erinnerungen',
    memories_show: 'Vorschau',
    memories_change: 'Verwandlung ansehen',
    memories_rules:
      'Jede Erinnerung schläft in einer Gestalt. Sie erwacht, sobald diese Gestalt und ihr Gott weit genug sind.\n\nVon da an wirst du im Kampf die Erinnerung selbst, wenn du die Gestalt annimmst.\n\nBosse hinterlassen Erinnerungen, sobald eine wach ist. Sie machen ihre Hiebe härter.',
    form_strike: 'Hieb',
    form_see: 'Ansehen',
  },
});

/**
 * Derives the keys from the texts, so a new text is known to the type checker without a second
 * entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  pictures: { 'icons/flash/abhijnana_help_bg.png': 'scene/moon-pagoda-willow-memory.jpg' },
  texts,
});

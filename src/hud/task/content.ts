/*
 * Supplies the texts of the task bars and their buttons in English and German, and makes their
 * keys known to the type checker.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys. The `{}` in `task_go_to` takes the name of a door, as in
 * 'Go: Bag'.
 */
const texts = defineTexts({
  en_us: {
    task_auto_title: 'Automatic Tasks',
    task_auto_means: 'Your character then challenges each boss by itself. Tap again to stop.',
    occasion_earnings: 'Earnings',
    occasion_invitation: 'Invitation',
    occasion_mail: 'Mail',
    occasion_parade: 'Parade',
    occasion_red_bag: 'Red bag',
    task_go_to: 'Go: {}',
    task_no_demons: 'No demon slain yet',
    task_run: 'Run',
  },
  de_de: {
    task_auto_title: 'Automatische Aufgaben',
    task_auto_means:
      'Deine Figur fordert dann jeden Boss von selbst heraus. Tippe noch einmal, um es zu beenden.',
    occasion_earnings: 'Erträge',
    occasion_invitation: 'Einladung',
    occasion_mail: 'Post',
    occasion_parade: 'Parade',
    occasion_red_bag: 'Roter Beutel',
    task_go_to: 'Los: {}',
    task_no_demons: 'Noch kein Dämon',
    task_run: 'Lauf',
  },
});

/**
 * Derived from `texts`, so a new key needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});

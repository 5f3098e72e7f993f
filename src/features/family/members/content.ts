/*
 * Holds the English and German texts of the members' screens together with the rules that the help
 * button shows, and hands both over as one content definition. The type of the text keys is
 * derived from the table itself, so the two can't drift apart.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';

/**
 * Both languages have the same set of keys, and a new text belongs in each. The {} is the place
 * for an argument: FamilyMemberItem passes the member's name, so 'Send {} away?' becomes 'Send Ada
 * away?'. Some texts serve twice, and a change shows in both places: family_up is on the upgrade
 * button and above the grade on the badge, family_rise is title and button of the same popup.
 */
const texts = defineTexts({
  en_us: {
    family_apply: 'Requests',
    family_ask_expel: 'Send {} away?',
    family_ask_lead: 'Make {} the leader in your place?',
    family_auto: 'Take them without a question',
    family_bonus: 'Gifts worth more, in %',
    family_deputies: 'Deputies',
    family_demote: 'Dismiss',
    family_expel: 'Send away',
    family_here: 'Here',
    family_last: 'You are its last member: the family is gone then, with all that it has.',
    family_lead: 'Lead',
    family_leave: 'Leave',
    family_lessons: 'Highest skill level',
    family_nobody_asks: 'Nobody asks to join right now',
    family_notice_prompt: 'A word to all',
    family_places: 'Members',
    family_power_needed: 'Power to join',
    family_promote: 'Deputy',
    family_rank: 'Ranking',
    family_recruit: 'Recruit',
    family_rules: 'Rules',
    family_save: 'Save',
    family_rise: 'Raise the family',
    family_treasury_pays: 'The treasury pays for it, and the leader decides.',
    family_up: 'Grade',
    family_welfare: 'Welfare',
  },
  de_de: {
    family_apply: 'Anfragen',
    family_ask_expel: '{} fortschicken?',
    family_ask_lead: 'Soll {} an deiner Stelle das Oberhaupt sein?',
    family_auto: 'Ohne Frage aufnehmen',
    family_bonus: 'Mehr für Gaben in %',
    family_deputies: 'Stellvertreter',
    family_demote: 'Absetzen',
    family_expel: 'Fortschicken',
    family_here: 'Online',
    family_last: 'Du bist ihr letztes Mitglied: Dann gibt es die Familie nicht mehr, mit allem, was sie hat.',
    family_lead: 'Führen',
    family_leave: 'Austritt',
    family_lessons: 'Höchste Stufe einer Kunst',
    family_nobody_asks: 'Gerade will niemand beitreten',
    family_notice_prompt: 'Ein Wort an alle',
    family_places: 'Mitglieder',
    family_power_needed: 'Kampfkraft zum Beitritt',
    family_promote: 'Vertreter',
    family_rank: 'Rangliste',
    family_recruit: 'Werben',
    family_rules: 'Regeln',
    family_save: 'Speichern',
    family_rise: 'Familie aufwerten',
    family_treasury_pays: 'Die Schatzkammer bezahlt es, und das Oberhaupt entscheidet.',
    family_up: 'Grad',
    family_welfare: 'Gaben',
  },
});

/**
 * Merges the keys of this table into the shared interface. A key removed above disappears from the
 * type as well, and typed uses of it no longer compile.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Files a text under the same help type that the help button in FamilyMemberView passes to
 * HelpDescFrame; a different key here would leave that frame without these rules.
 */
const rules = (words: string) => ({ [HelpType.FAMILY_AUTHORITY]: words });

/**
 * The two entries differ by the suffix that marks the German one, and a changed rule has to be
 * written into both. Figures in the sentences, such as the 10 chapters, are plain words: nothing
 * here ties them to the values the game reckons with.
 */
export default defineContent({
  texts,
  json: {
    desc_json: rules(
      'The leader names the family, writes its notice, chooses its emblem and its deputies, and raises house and altar.<br/>Deputies answer requests, call the family to its ventures and can send members away.<br/>All members share altar and emblem, learn its skills and have their daily welfare. Newcomers grow into the strength of altar and war ship: by a grade every 10 chapters.',
    ),
    'desc_json@de_de': rules(
      'Das Oberhaupt gibt der Familie ihren Namen, schreibt die Nachricht an alle, wählt Wappen und Stellvertreter und erhebt Haus und Altar.<br/>Stellvertreter beantworten Anfragen, rufen die Familie zu ihren Unternehmungen und können Mitglieder fortschicken.<br/>Alle Mitglieder teilen Altar und Wappen, lernen ihre Fähigkeiten und haben ihre tägliche Fürsorge. Neulinge wachsen in die Kraft von Altar und Kriegsschiff hinein: alle 10 Kapitel um einen Grad.',
    ),
  },
});

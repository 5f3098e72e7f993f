/*
 * Builds the list of the login screen from texts kept by language. The language picks one list,
 * and a text's place in it gives both its number and its age, so the dates move along with the
 * second passed in.
 */
import { DAY_SECONDS } from '#core/time/dayStart';

/** A notice of the login screen. */
export interface Notice {
  /** Place in the list, from 1. */
  sort: number;
  title: string;
  /** Marked-up text. */
  content: string;
  /** When it was put up, in seconds. */
  time: number;
}

/**
 * Keys are two lower-case letters, and `en` must stay, since other languages fall back to it. A
 * text put in front makes those behind it a day older.
 */
const NOTICES: Record<string, [title: string, content: string][]> = {
  en: [
    [
      'Welcome, wanderer',
      'The gates of the cloud road stand open. Choose a server, take a name, and set out.<br/>Whoever is new does best on the newest server, where all begin together.',
    ],
    ['Maintenance', 'Servers marked as closed are being cared for. Your roles there are safe.'],
    ['Fair names', 'Names that hurt others or pretend to be the house are refused.'],
  ],
  de: [
    [
      'Willkommen, Wanderer',
      'Die Tore des Wolkenwegs stehen offen. Wähle einen Server, gib dir einen Namen und brich auf.<br/>Wer neu ist, beginnt am besten auf dem neuesten Server, wo alle zusammen anfangen.',
    ],
    ['Wartung', 'Server, die als geschlossen markiert sind, werden gepflegt. Deine Rollen dort sind sicher.'],
    ['Faire Namen', 'Namen, die andere verletzen oder sich als das Haus ausgeben, werden abgelehnt.'],
  ],
  zh: [
    ['欢迎来到云路', '云路之门已开。选一个区服,取一个名字,即可启程。<br/>新来的道友,最好从最新的区服开始。'],
    ['维护', '标为关闭的区服正在维护。你在那里的角色安然无恙。'],
    ['取名须知', '伤人或冒充官方的名字不予通过。'],
  ],
};

/**
 * "de-AT" is cut to `de`, while null, "fr" and "DE" get English. The first text bears `second`
 * itself, the third a time two days earlier.
 */
export function noticesFor(language: string | null, second: number): Notice[] {
  const spoken = language?.slice(0, 2) ?? '';
  return NOTICES[Object.hasOwn(NOTICES, spoken) ? spoken : 'en'].map(([title, content], index) => ({
    sort: index + 1,
    title,
    content,
    time: second - index * DAY_SECONDS,
  }));
}

import { DAY_SECONDS } from '#core/time/dayStart';

/** A game server of the list, as long as the world exists. */
export interface ServerInfo {
  id: number;
  /** Its name by the first two letters of a language. Those without one read the English name. */
  names: { en: string; [language: string]: string };
  /** How old it was when the world began. */
  daysBefore: number;
  /** Under maintenance: nobody enters. */
  closed: boolean;
  /** Full: only who has a role there enters. */
  full: boolean;
}

const PLACES = [
  { en: 'Jade Peak', zh: '玉峰', de: 'Jadegipfel' },
  { en: 'Cloud Gate', zh: '云门', de: 'Wolkentor' },
  { en: 'Crane Lake', zh: '鹤湖', de: 'Kranichsee' },
  { en: 'Bamboo Sea', zh: '竹海', de: 'Bambusmeer' },
  { en: 'Moon Terrace', zh: '月台', de: 'Mondterrasse' },
  { en: 'Pine Ridge', zh: '松岭', de: 'Kiefernkamm' },
  { en: 'Ember Vale', zh: '炎谷', de: 'Gluttal' },
  { en: 'Frost Spring', zh: '霜泉', de: 'Frostquell' },
  { en: 'Thunder Hall', zh: '雷殿', de: 'Donnerhalle' },
  { en: 'Lotus Court', zh: '莲庭', de: 'Lotushof' },
];

const COUNT = 130;
/** Servers open a week apart; the newest opened with the world itself. */
const DAYS_APART = 7;

/** All servers, the newest first. */
export const SERVERS: ServerInfo[] = Array.from({ length: COUNT }, (_, age) => {
  const id = COUNT - age;
  const { en, zh, de } = PLACES[id % PLACES.length];
  return {
    id,
    names: { en: `S${id} ${en}`, zh: `${id}服 ${zh}`, de: `S${id} ${de}` },
    daysBefore: age * DAYS_APART,
    closed: age > 1 && id % 17 === 0,
    full: id <= 20,
  };
});

/** What a new player is offered: the newest server, and an established one. */
export const OFFERED = [SERVERS[0], SERVERS[4]];

const byId = new Map(SERVERS.map((server) => [server.id, server]));

export function serverById(id: number): ServerInfo | undefined {
  return byId.get(id);
}

export const nameOfServer = ({ names }: ServerInfo, language = ''): string =>
  names[language.slice(0, 2)] ?? names.en;

export function openedAt(server: ServerInfo, worldBegan: number): number {
  return worldBegan - server.daysBefore * DAY_SECONDS;
}

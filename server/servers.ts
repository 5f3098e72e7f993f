import { DAY_SECONDS } from '#core/time/dayStart';

/** A game server of the list, as long as the world exists. */
export interface ServerInfo {
  id: number;
  /** Its name by language: English, Chinese. */
  names: [string, string];
  /** How old it was when the world began. */
  daysBefore: number;
  /** Under maintenance: nobody enters. */
  closed: boolean;
  /** Full: only who has a role there enters. */
  full: boolean;
}

const PLACES: [string, string][] = [
  ['Jade Peak', '玉峰'],
  ['Cloud Gate', '云门'],
  ['Crane Lake', '鹤湖'],
  ['Bamboo Sea', '竹海'],
  ['Moon Terrace', '月台'],
  ['Pine Ridge', '松岭'],
  ['Ember Vale', '炎谷'],
  ['Frost Spring', '霜泉'],
  ['Thunder Hall', '雷殿'],
  ['Lotus Court', '莲庭'],
];

const COUNT = 130;
/** Servers open a week apart; the newest opened with the world itself. */
const DAYS_APART = 7;

/** All servers, the newest first. */
export const SERVERS: ServerInfo[] = Array.from({ length: COUNT }, (_, age) => {
  const id = COUNT - age;
  const [english, chinese] = PLACES[id % PLACES.length];
  return {
    id,
    names: [`S${id} ${english}`, `${id}服 ${chinese}`],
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

export function openedAt(server: ServerInfo, worldBegan: number): number {
  return worldBegan - server.daysBefore * DAY_SECONDS;
}

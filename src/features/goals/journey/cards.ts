import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';
import { marked } from '#core/text/marked';
import { DAY_SECONDS } from '#core/time/dayStart';

type Values = Record<string, number | string>;

/** One topic of the journey, with what the server knows of it. */
export interface RoadCard {
  type: string;
  pkg: Values;
}

const fields =
  (...names: string[]) =>
  (values: Values) =>
    names.map((name) => values[name]);

/** What the text of each topic takes, in its order. */
const parameters: Record<string, ((values: Values) => (number | string)[]) | undefined> = {
  create_role: ({ ctime, lday }) => {
    const [from, to] = [Number(ctime), Number(lday)];
    const days = [from, to].map((second) => DateUtil.formatDateBySec3(second, true));
    return [App.playerVo.name, ...days, calendarDay(to) - calendarDay(from)];
  },
  main_customs: ({ chapter, kboss }) => [chapter, kboss, shareOf(Number(chapter))],
  collection1: fields('pet', 'sxian', 'fire', 'sword', 'ctcap1'),
  collection2: fields('istep', 'wstep', 'cstep', 'ctcap2'),
  collection3: fields('sstep', 'wrstep', 'ctcap3'),
  collection4: fields('sguide', 'sbone', 'ctcap4'),
  collection5: fields('fsoldier', 'cavalry', 'dtool', 'wwizard', 'ctcap5'),
  collection6: fields('godcount', 'godacount', 'stransformation', 'ctcap6'),
  collection7: fields('appell', 'head', 'hfarme', 'chat_bubble'),
  rank_data1: fields('trank'),
  rank_data2: fields('wrank'),
  family_data: fields('fname', 'fgrade', 'fmembers', 'fdays'),
  over: () => [],
};

/** What a card tells; nothing of a topic that the game doesn't know. */
export function cardValues({ type, pkg }: RoadCard): (number | string)[] | undefined {
  return parameters[type]?.(pkg);
}

/** The days between two dates are those of the player's own calendar, in which he reads them. */
function calendarDay(second: number): number {
  const date = new Date(second * 1000);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (1000 * DAY_SECONDS);
}

/** How far a chapter is on the way to the one that players are measured by, in percent. Some are beyond it. */
function shareOf(chapter: number): string {
  const [, reference = ''] = TemplateManager.getConfigValue(ConfigConst.beat_chapter_vip).split(',');
  return marked((Math.min(1, chapter / Number.parseInt(reference, 10)) * 100).toFixed(2));
}

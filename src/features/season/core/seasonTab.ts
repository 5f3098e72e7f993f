import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { running } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import type { TabRow } from '#widgets/base/tabs';

const EVENTS = [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.GOODS_UPDATE];

interface Options extends Pick<TabRow, 'id' | 'index' | 'label' | 'view'> {
  record: () => FunnyVo | undefined;
  /** Without it, the dot of its place. */
  dot?: (season: number) => boolean;
}

/** A page of the season's great frame: it is there as long as its activity is on show. */
export const seasonTab = ({
  record,
  dot = () => App.funny.checkSeasonBtnRedPoint(record() as FunnyVo),
  ...tab
}: Options): TabRow => ({
  ...tab,
  gates: () => [running(record())],
  dot: { rule: () => !!record() && dot(Number(record()?.p1)), events: EVENTS },
});

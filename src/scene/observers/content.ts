/*
 * Puts the sample content together: the hero's pictures for the keys of ACTIONS, and all maps in
 * one table by mapId.
 */
import { ACTIONS } from '#content/art/poses';
import { defineContent, type MapData } from '#content/define';
import { CHAPTERS } from '#core/tasks/sample/chapters';
import { firstRun, heroPictures } from './sample/firstRun.ts';
import { bossArena, chapterRoad, meetingPlace, trial } from './sample/roads.ts';

const chapters = Array.from({ length: CHAPTERS }, (_, index) => index + 1);

/** Kinds of maps on which other rules hold for every hit. */
const TRIALS = [45, 48, 54];
const MEETING_PLACE = 9900;

/**
 * Ids must differ, since the last of two equal ones would win in the table. The trials get 9450,
 * 9480 and 9540.
 */
const maps: MapData[] = [
  firstRun,
  ...chapters.map(chapterRoad),
  ...chapters.map(bossArena),
  ...TRIALS.map((type) => trial(9000 + 10 * type, type)),
  meetingPlace(MEETING_PLACE),
];

export default defineContent({
  pictures: heroPictures(Object.keys(ACTIONS)),
  maps: Object.fromEntries(maps.map((map) => [map.mapId, map])),
});

/*
 * Decides whether the festival grounds show a red dot. One check goes through the placed groups
 * and then the featured types; for a featured type with a place it also asks the other check,
 * through `RedPointUtils`, which finds the record behind a jump.
 */
import { App } from '#core/App';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { festivalsNow } from './activities.ts';
import { featuredPlaces, groupPlaces } from './entryLayout.ts';
import { featuredRecord, featuredTypes } from './featured.ts';

/** Whether something waits on the festival grounds. */
export function checkActivityEntryRed(): boolean {
  const places = groupPlaces();
  // Without places for groups the answer is no, even if a featured gift could be claimed.
  if (!Object.keys(places).length) return false;
  if (festivalsNow().some((record) => places[Number(record.p3)] && record.hasReceiveBag)) return true;
  const featured = featuredPlaces();
  return featuredTypes().some((type) => {
    const place = featured[type];
    return (
      featuredRecord(type)?.hasReceiveBag || (!!place && RedPointUtils.checkActivityEntryPoint(place.gotype))
    );
  });
}

/** Whether something waits where a featured activity leads, by its jump. */
export function checkActivityEntryPoint(jump: number): boolean {
  // Object keys are strings, so the type found here, such as '31003', is made a number again
  // before the lookup.
  const type = Object.entries(featuredPlaces()).find(([, place]) => place?.gotype === jump)?.[0];
  const record = type === undefined ? undefined : featuredRecord(Number(type));
  return !!record && App.funny.isRecordLit(record);
}

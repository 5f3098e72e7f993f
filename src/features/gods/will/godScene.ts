/*
 * Turns a lineup record into the scene at the head of a god's page. Grade 0 means that he hasn't
 * come: the note then says so, and the power stays empty instead of showing a number.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Scene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { godFigures } from '../core/lineup.ts';

/** The god whom a page is about. */
export function godScene({ temp, subType, grade }: LookRecord): Scene {
  return {
    name: temp.name,
    note: grade ? Language.getString('gods_step_power', grade) : Language.getString('gods_away'),
    value: grade ? godFigures.power(App.godwill, subType) : '',
    figure: figureOf(godFigures, temp),
  };
}

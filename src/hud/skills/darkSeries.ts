import { neighbour } from '#core/neighbours';

/** The dark form, as far as the skill buttons lead it. Times are the server's, in milliseconds. */
export const darkSeries = neighbour('darkSeries', {
  bsTatus: false as boolean,
  /** The skill that the form was taken with. */
  bsSkill: 0,
  endTime: 0,
  cdTime: 0,
});

/*
 * Lays out the tabbed frame of the skill book and the scene drawn with it.
 */
import { Frame } from '#widgets/look/index';

export default (
  <Frame
    family="battle"
    scene={{
      view: 'pavilion-pine-banner-skills',
      hours: ['noon', 'rain', 'dawn', 'frost'],
      height: 158,
      relic: 'book',
    }}
    titleKey="skill_book"
    height={776}
    tabs
  />
);

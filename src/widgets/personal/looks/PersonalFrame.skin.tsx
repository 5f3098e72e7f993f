/*
 * Gives the tabbed window its scene, title and height.
 */
import { Frame } from '#widgets/look/index';
import { SCENE } from './lookPage.tsx';

export default (
  <Frame
    family="clan"
    scene={{ view: 'pavilion-willow-looks', height: SCENE }}
    titleKey="looks_title"
    height={776}
    tabs
  />
);

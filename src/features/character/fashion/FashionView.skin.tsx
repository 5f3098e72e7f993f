/*
 * Takes the common layout of a page of looks and adds suitBtn, the button that leads to the suits.
 */
import { Button } from '#engine/skin/parts';
import { LookPageLook } from '#widgets/growth/looks/index';

export default (
  <LookPageLook
    land={{ family: 'companions', view: 'dawn-pavilion-willow-wardrobe' }}
    warOrder={7}
    chapter={4}
  >
    <Button id="suitBtn" kind="entry" labelKey="fashion_suits" />
  </LookPageLook>
);

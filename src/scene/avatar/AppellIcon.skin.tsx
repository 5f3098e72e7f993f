/*
 * Lays out a skin with one image icon, named appIcon.
 */
import { Part, Skin } from '#engine/skin/parts';

export default (
  <Skin>
    <Part is="ImageIcon" id="appIcon" />
  </Skin>
);

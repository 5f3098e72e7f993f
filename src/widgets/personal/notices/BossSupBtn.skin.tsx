import { Part, Rectangle, Skin } from '#engine/skin/parts';

export default (
  <Skin width={72} height={72}>
    <Rectangle fill fillAlpha={0} />
    <Part is="ImageIcon" id="iconImg" fill />
  </Skin>
);

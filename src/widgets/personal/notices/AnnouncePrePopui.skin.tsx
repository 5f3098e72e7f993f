/*
 * Lays out a popup whose background fills the group without counting towards its size, so that the
 * scroller alone decides the height.
 */
import { Group, Part, Scroller } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';

export default (
  <Popup titleKey="news_next" width={472}>
    <Group width={444}>
      <Part is="ImageIcon" id="backImg" fill includeInLayout={false} />
      <Scroller id="scroller" left={4} right={4} top={0} horizontal="off">
        <Part is="PictureColumn" id="column" width={436} />
      </Scroller>
    </Group>
  </Popup>
);

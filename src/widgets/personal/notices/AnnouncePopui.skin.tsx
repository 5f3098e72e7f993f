/*
 * Lays out a festival frame with a background picture behind a vertical scroller; the column
 * inside starts empty and takes its pictures from code.
 */
import { Part, Scroller } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export default (
  <Frame
    family="festival"
    scene={{ view: 'pavilion-lantern-news', relic: 'drum' }}
    titleKey="settings_news"
    height={776}
  >
    <Part is="ImageIcon" id="backImg" left={-10} right={-10} top={-8} bottom={-10} />
    <Scroller id="scroller" left={0} right={0} top={0} horizontal="off">
      <Part is="PictureColumn" id="column" width={436} />
    </Scroller>
  </Frame>
);

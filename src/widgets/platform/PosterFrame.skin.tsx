/*
 * Lays out the poster panel at a fixed size, with three posters to a row in a scroller that takes
 * up longer lists.
 */
import { Button, Label, List, Scroller, Skin, tiles } from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

export default (
  <Skin width={296} height={290}>
    <PanelGround />
    <Label id="titleLab" textKey="poster_title" style="heading" top={14} horizontalCenter={0} />
    <Scroller left={14} right={14} top={52} bottom={14}>
      <List id="posterList" layout={tiles({ columns: 3, gap: 8 })} />
    </Scroller>
    <Button id="closeBtn" kind="close" right={4} top={3} />
  </Skin>
);

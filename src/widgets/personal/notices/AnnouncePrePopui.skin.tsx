import { Button, Part, Scroller, Skin } from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

export default (
  <Skin width={468} height={700}>
    <PanelGround />
    <Part is="ImageIcon" id="backImg" left={5} right={5} top={5} bottom={5} />
    <Part is="ImageIcon" id="titleImg" width={300} height={40} horizontalCenter={0} top={18} />
    <Scroller id="scroller" left={16} right={16} top={76} horizontal="off">
      <Part is="PictureColumn" id="column" width={436} />
    </Scroller>
    <Button id="closeBtn" kind="close" right={6} top={7} />
  </Skin>
);

import { Button, Group, Label, Scroller, Skin } from '#engine/skin/parts';
import { Card, PanelGround } from '#widgets/look/index';

export default (
  <Skin width={374} height={234}>
    <PanelGround />
    <Label id="titleLab" style="title" size={25} top={13} horizontalCenter={0} />
    <Card id="contentBgImg" left={14} right={14} top={52} bottom={73} />
    <Scroller id="contentScroller" left={22} right={22} top={59} bottom={80}>
      <Group>
        <Label
          id="contextLab"
          style="text"
          left={8}
          right={8}
          top={10}
          minHeight={75}
          textAlign="center"
          verticalAlign="middle"
          lineSpacing={4}
        />
      </Group>
    </Scroller>
    <Button id="noBtn" bottom={16} />
    <Button id="yesBtn" kind="primary" bottom={16} />
    <Button id="closeBtn" kind="close" right={4} top={3} />
  </Skin>
);

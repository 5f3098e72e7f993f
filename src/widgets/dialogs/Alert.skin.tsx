/*
 * Lays out the confirmation dialog, whose two answer buttons get no horizontal place here because
 * Alert sets their width and x for each question.
 */
import { Button, Group, Label, Scroller, Skin } from '#engine/skin/parts';
import { Card, FrameGround, TitlePlate } from '#widgets/look/index';

/**
 * The scroller is 216 − 41 − 80 = 95 high, the minimum from which Alert counts its growth, so
 * these numbers change together.
 */
export default (
  <Skin width={374} height={216}>
    <FrameGround />
    <Card id="contentBgImg" left={14} right={14} top={34} bottom={73} />
    <Scroller id="contentScroller" left={22} right={22} top={41} bottom={80}>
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
    <TitlePlate />
    <Button id="closeBtn" kind="close" right={-7} top={-22} />
  </Skin>
);

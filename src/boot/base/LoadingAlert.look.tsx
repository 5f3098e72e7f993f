/*
 * Lays out the parts that `LoadingAlert` fills by their ids: frame, title, message and three
 * buttons. The lower two get no `x` here, since `placeButtons` works it out for the buttons in
 * use.
 */
import { Button, Image, Label, Skin } from '#engine/skin/parts';
import { FrameGround, WindowTitle } from '../look/index.ts';
import { pictureButton } from '../screens/pictureButton.tsx';

/**
 * Both lower buttons need the same width: `placeButtons` computes the gaps from the width of
 * `confirmBtn` alone.
 */
const BUTTON = { width: 132, height: 46, size: 20 };
const BUTTON_TOP = 170;

/** The message dialog. Its pictures come later than the first message may: until then a plain panel stands for them. */
export const alertLook = (
  <Skin width={435} height={250}>
    <FrameGround />
    <Image id="borderImg" fill nineSlice={{ x: 24, y: 21, width: 133, height: 7 }} />
    <Image id="backImg" x={-22} y={-20} />
    <WindowTitle id="titleLab" />
    <Label
      id="contentLab"
      style="text"
      lineSpacing={5}
      textAlign="center"
      verticalAlign="middle"
      y={48}
      width={380}
      height={100}
      horizontalCenter={0}
    />
    <Button id="closeBtn" skinName={pictureButton({ width: 46, height: 46 })} right={-7} top={-22} />
    <Button id="cancelBtn" skinName={pictureButton({ ...BUTTON, plate: 'slate' })} y={BUTTON_TOP} />
    <Button id="confirmBtn" skinName={pictureButton({ ...BUTTON, plate: 'jade' })} y={BUTTON_TOP} />
  </Skin>
);

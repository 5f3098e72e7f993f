import { Button, Image, Label, Rectangle, Skin } from '#engine/skin/parts';
import { color } from '../look/index.ts';
import { pictureButton } from '../screens/pictureButton.tsx';

const BUTTON = { width: 88, height: 40, size: 18 };
const BUTTON_TOP = 170;

/** The message dialog. Its pictures come later than the first message may: until then a plain panel stands for them. */
export const alertLook = (
  <Skin width={435} height={250}>
    <Rectangle
      fill
      radius={10}
      color={color.panel[0]}
      colorTo={color.panel[1]}
      lineColor={color.panelLine}
      lineWidth={1.5}
    />
    <Image id="borderImg" fill nineSlice={{ x: 24, y: 21, width: 133, height: 7 }} />
    <Image id="backImg" x={-22} y={-20} />
    <Label id="titleLab" style="title" size={24} y={14} left={0} right={0} textAlign="center" />
    <Label
      id="contentLab"
      style="text"
      lineSpacing={5}
      textAlign="center"
      verticalAlign="middle"
      y={52}
      width={380}
      height={100}
      horizontalCenter={0}
    />
    <Button id="closeBtn" skinName={pictureButton({ width: 40, height: 40 })} right={4} top={4} />
    <Button id="cancelBtn" skinName={pictureButton({ ...BUTTON, plate: 'slate' })} y={BUTTON_TOP} />
    <Button id="confirmBtn" skinName={pictureButton({ ...BUTTON, plate: 'jade' })} y={BUTTON_TOP} />
  </Skin>
);

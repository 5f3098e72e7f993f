/*
 * Lets the picture fill the skin and centres two lines of words near its foot; they take no
 * touches, and long ones shrink to fit 404.
 */
import { Group, Label, Part, rows, Skin } from '#engine/skin/parts';

const line = { maxLines: 1, shrinks: true, maxWidth: 404, stroke: 3, strokeColor: 0x10202c, shadow: 5 };

export default (
  <Skin>
    <Part is="ImageIcon" id="pictureIcon" fill />
    <Group
      id="wordsGroup"
      horizontalCenter={0}
      bottom={22}
      touchEnabled={false}
      layout={rows({ gap: 2, align: 'center' })}
    >
      <Label id="titleLab" style="title" size={25} {...line} />
      <Label id="lineLab" style="text" size={18} {...line} />
    </Group>
  </Skin>
);

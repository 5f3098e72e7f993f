import { Group, Label, List, Scroller, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { Actions, Frame } from '#widgets/look/index';

const frame = (
  <Frame height={776} tabs>
    <Group id="viewGroup" fill />
  </Frame>
);

const page = (
  <Skin>
    <Label id="countLab" style="quiet" right={2} top={2} />
    <Scroller left={0} right={0} top={30} bottom={56} horizontal="off">
      <List
        id="itemList"
        itemRenderer="BagItem"
        layout={tiles({
          columns: 6,
          columnWidth: 62,
          rowHeight: 62,
          gap: 12,
          padding: { left: 2, top: 4, bottom: 4 },
          virtual: true,
        })}
      />
    </Scroller>
    <Label id="emptyLab" style="quiet" horizontalCenter={0} top={180} />
    <Actions id="actionGroup" />
  </Skin>
);

export const skins: Record<string, SkinData> = { BagFrame: frame, BagView: page };

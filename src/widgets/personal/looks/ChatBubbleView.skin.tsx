/*
 * Fills the shared LookPage with a preview, text over a bubble, and two columns of ChatBubbleItem
 * cells.
 */
import { Group, Label, Part } from '#engine/skin/parts';
import { LookPage } from './lookPage.tsx';

/**
 * The row height repeats the 72 of the cell's own skin, so change both together.
 */
export default (
  <LookPage
    preview={
      <Group width={128} height={160}>
        <Part
          is="ImageIcon"
          id="previewImg"
          width={132}
          height={76}
          left={-4}
          top={36}
          nineSlice={{ x: 60, y: 39, width: 220, height: 2 }}
        />
        <Label id="previewLab" style="count" left={10} width={108} top={65} textAlign="center" maxLines={1} />
      </Group>
    }
    list={{ id: 'itemList', itemRenderer: 'ChatBubbleItem' }}
    columns={2}
    rowHeight={72}
  />
);

/*
 * Lays out the end of a fight as three nested skins: the list in the frame draws a ResultRow for
 * each row, and the list in that row a ResultGoods for each cell. The ids are the fields that the
 * classes declare.
 */
import { columns, Group, Label, List, Part, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { ResultPanel, RowOfGoods } from '../look/index.ts';

/** A cell, and two lines of its name. */
const HEIGHT = 108;

/**
 * ROW in ResultFrame repeats the gap of 2 and the limit of 440 to work out the scroller's height,
 * so they have to change together.
 */
const frame = (
  <ResultPanel>
    <Label id="descLab" style="text" percentWidth={100} textAlign="center" wordWrap />
    <Scroller id="rowScroller" maxHeight={440} horizontal="off">
      <List id="rowList" width={436} itemRenderer="ResultRow" layout={rows({ gap: 2, align: 'center' })} />
    </Scroller>
  </ResultPanel>
);

const row = (
  <Skin width={436} height={HEIGHT}>
    <RowOfGoods id="goodsList" gap={8} itemRenderer="ResultGoods" horizontalCenter={0} />
  </Skin>
);

const goods = (
  <Skin width={100} height={HEIGHT}>
    <Group layout={columns({ justify: 'center' })} left={0} right={0}>
      <Part is="GoodsItemView" id="item" width={74} height={74} />
    </Group>
    <Label
      id="nameTxt"
      style="quiet"
      size={14}
      left={0}
      right={0}
      top={76}
      textAlign="center"
      lineSpacing={-2}
      shrinks
    />
  </Skin>
);

export const skins: Record<string, SkinData> = { ResultFrame: frame, ResultRow: row, ResultGoods: goods };

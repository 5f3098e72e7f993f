/*
 * Lays out the two ways of showing won goods, the strip that flies past and the popup that reveals
 * them cell by cell, on one shared band. The ids must match the fields that the classes declare.
 */
import {
  Group,
  Label,
  List,
  Part,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { color } from '#widgets/look/index';

/** A band of shadow between two lines of gold, through which the map can still be seen. */
const band = (
  <Group fill>
    <Rectangle fill color={color.card} fillAlpha={0.86} />
    <Rectangle left={0} right={0} top={0} height={1} color={color.panelLine} />
    <Rectangle left={0} right={0} bottom={0} height={1} color={color.panelLine} />
  </Group>
);

const strip = (
  <Skin>
    {band}
    <Group
      id="itemGroup"
      layout={tiles({ columnWidth: 80, rowHeight: 118, gap: 0, padding: { left: 8, right: 8, top: 6 } })}
    />
  </Skin>
);

/**
 * The scroller starts centred, (500 - 3 × 90) / 2 = 115, but `arrange` sets its size and place
 * anew for each batch, along with the renderer and the layout.
 */
const popup = (
  <Skin width={500}>
    {band}
    <Label id="titleLab" textKey="107" style="title" top={14} horizontalCenter={0} />
    <Scroller id="scroller" x={115} y={58} width={270}>
      <List
        id="itemList"
        itemRenderer="RewardsGoodsPopItem"
        layout={tiles({ columns: 3, columnWidth: 90, rowHeight: 90, gap: 0 })}
      />
    </Scroller>
  </Skin>
);

const revealed = (
  <Skin width={90} height={90}>
    <Part is="BaseItemView" id="baseItemView" horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * `RewardsGoodsPopUi` passes this same key to its base constructor.
 */
export const skins: Record<string, SkinData> = {
  RewardsGoodsView: strip,
  RewardsGoodsPopUi: popup,
  RewardsGoodsPopItem: revealed,
};

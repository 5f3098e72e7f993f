/*
 * Lays out the two popups, their rows and the ranking, and exports them by name. Those names match
 * the classes that use them, and the ids match the members these declare, so renaming either side
 * means changing both.
 */
import {
  Button,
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
import { CardGround, color, Empty, Popup, RowList } from '#widgets/look/index';

const records = (
  <Popup titleKey="draw_records" width={430}>
    <Group width={402} height={380}>
      <CardGround />
      <RowList
        id="recordList"
        itemRenderer="FunnyTreasureRecordItem"
        gap={4}
        virtual
        left={14}
        right={14}
        top={10}
        bottom={10}
      />
      <Empty />
    </Group>
  </Popup>
);

/**
 * The row is as wide as its list: 402 less 14 on either side leaves 374.
 */
const record = (
  <Skin width={374}>
    <Label id="recordLab" style="text" width={374} />
  </Skin>
);

const rates = (
  <Popup titleKey="draw_rates" width={430}>
    <Scroller width={402} maxHeight={460} horizontal="off">
      <List id="rateList" itemRenderer="DrawRateItem" layout={tiles({ columns: 2, gap: 8 })} />
    </Scroller>
  </Popup>
);

/**
 * Two of these and the gap of 8 take 400 of the scroller's 402, so a wider row would not fit its
 * two columns.
 */
const rate = (
  <Skin width={196} height={60}>
    <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} />
    <Part is="GoodsItemView" id="item" width={48} height={48} left={6} verticalCenter={0} />
    <Label id="nameLab" style="quiet" size={15} left={62} top={8} width={130} maxLines={1} shrinks />
    <Label id="rateLab" style="number" size={18} left={62} bottom={6} />
  </Skin>
);

/**
 * The board stretches between its top and bottom margins: 600 less 32 and 48 leaves it 520.
 */
const ranking = (
  <Skin width={444} height={600}>
    <Label id="scoreTxt" style="gold" left={8} top={0} />
    <Label id="descLab" style="quiet" right={8} top={2} />
    <Part is="RankBoard" id="board" left={0} right={0} top={32} bottom={48} />
    <Button id="refreshBtn" kind="small" labelKey="martialart5" width={140} horizontalCenter={0} bottom={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  DrawRankView: ranking,
  DrawRateItem: rate,
  DrawRatesFrame: rates,
  FunnyTreasureRecordFrame: records,
  FunnyTreasureRecordItem: record,
};

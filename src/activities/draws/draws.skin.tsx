import {
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { color, Empty, Popup } from '#widgets/look/index';

const records = (
  <Popup titleKey="draw_records" width={430}>
    <Group width={402} height={380}>
      <Rectangle fill radius={9} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
      <Scroller left={14} right={14} top={10} bottom={10} horizontal="off">
        <List
          id="recordList"
          itemRenderer="FunnyTreasureRecordItem"
          layout={rows({ gap: 4, virtual: true })}
        />
      </Scroller>
      <Empty />
    </Group>
  </Popup>
);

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

const rate = (
  <Skin width={196} height={60}>
    <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} />
    <Part is="GoodsItemView" id="item" width={48} height={48} left={6} verticalCenter={0} />
    <Label id="nameLab" style="quiet" size={15} left={62} top={8} width={130} maxLines={1} shrinks />
    <Label id="rateLab" style="number" size={18} left={62} bottom={6} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  DrawRateItem: rate,
  DrawRatesFrame: rates,
  FunnyTreasureRecordFrame: records,
  FunnyTreasureRecordItem: record,
};

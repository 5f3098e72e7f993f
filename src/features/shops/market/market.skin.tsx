/*
 * Lays out the market: its two tabs, their rows, the tiles of goods and the two dialogs. Small
 * builders such as Row and Price hold what several skins share, and one table of columns keeps the
 * headings in line with the rows beneath them. The ids matter beyond the layout, since the classes
 * reach their parts by them. At the end all layouts are gathered under the names by which lists
 * and parts ask for them.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Chosen, color, Empty, MainAction, Popup, RowList } from '#widgets/look/index';

const WIDTH = 444;
/**
 * Height kept for the filters, which are 40 high themselves. The headings start at 48 and end at
 * 66, and the list begins at 68.
 */
const FILTERS = 46;
const JADE = 'game_json.icon_jade_png';

const filter = (
  <Skin height={40}>
    <Group height={40} layout={columns({ gap: 10, align: 'middle' })}>
      <CheckBox id="equipBtn" labelKey="vendue5" />
      <CheckBox id="demonBtn" labelKey="vendue6" />
    </Group>
  </Skin>
);

/** Where everything of a row stands. */
const COLUMNS = { name: 72, current: 226, fixed: 298, action: 372 };

/**
 * Stands 7 further right than its column. The current price's heading runs from 233 to 299, just
 * short of the next one at 305, and a longer text shrinks instead of running into it.
 */
const Heading = ({
  textKey,
  left,
  width = 66,
}: {
  textKey: Heading;
  left: number;
  width?: number;
}): PartData => (
  <Label textKey={textKey} style="quiet" size={14} left={left + 7} width={width} maxLines={1} shrinks />
);
/**
 * Shares its name with the component above, which TypeScript allows because types and values are
 * kept apart. It limits headings to these four texts.
 */
type Heading = 'vendue9' | 'vendue10' | 'vendue3' | 'vendue15';

/**
 * The two filters on the right are 101 wide each, and the offset of 106 leaves 5 between them. The
 * list ends 46 above the bottom, which clears the 40 of the page buttons.
 */
const market = (
  <Skin>
    <Group left={0} right={0} top={FILTERS + 2} height={18}>
      <Heading textKey="vendue9" left={COLUMNS.name} />
      <Heading textKey="vendue10" left={COLUMNS.current} />
      <Heading textKey="vendue3" left={COLUMNS.fixed} />
      <Heading textKey="vendue15" left={COLUMNS.action} width={60} />
    </Group>
    <RowList id="group" itemRenderer="VenDueItem" gap={6} virtual top={FILTERS + 22} bottom={46} />
    <Empty id="emptyLab" textKey="trade_empty" />
    <Group horizontalCenter={0} bottom={0} height={40} layout={columns({ gap: 14, align: 'middle' })}>
      <Button id="leftBtn" kind="round" label="‹" />
      <Label id="pageTxt" style="text" width={70} textAlign="center" />
      <Button id="rightBtn" kind="round" label="›" />
    </Group>
    <Part is="TradeFilter" id="tradeFilter" left={0} top={0} />
    <Part is="Dropdown" id="gradeFilter" right={0} top={0} width={101} />
    <Part is="Dropdown" id="kindFilter" right={106} top={0} width={101} />
  </Skin>
);

/**
 * The id goes to the label, not to the group, so a row's class writes just the figure and the jade
 * picture stays beside it.
 */
const Price = ({ id, left, style }: { id: string; left: number; style: 'text' | 'gold' }): PartData => (
  <Group left={left} top={10} height={24} layout={columns({ gap: 3, align: 'middle' })}>
    <Image source={JADE} width={18} height={18} />
    <Label id={id} style={style} />
  </Group>
);

/**
 * What both kinds of rows share; the children add what differs. The name starts at 72 and is 150
 * wide, so it ends at 222, before the prices at 226.
 */
const Row = ({ children }: { children: PartChildren }): SkinData => (
  <Skin width={WIDTH} height={72}>
    <Card fill padding={[6, 4]}>
      <Part is="BaseItemView" id="item" width={62} height={62} verticalCenter={0} />
      <Group left={COLUMNS.name} width={150} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="nameTxt" style="text" size={16} bold width={150} maxLines={2} />
        <Part is="TimeLabel" id="timeLab" style="quiet" size={15} />
      </Group>
      <Price id="currLab" left={COLUMNS.current} style="text" />
      <Price id="fixLab" left={COLUMNS.fixed} style="gold" />
      {children}
    </Card>
  </Skin>
);

/**
 * The state stands at 37, below the current price, which ends at 34. So it can show together with
 * the button, as it does for whoever leads.
 */
const offered = (
  <Row>
    <Label id="stateLab" style="gold" size={15} left={COLUMNS.current} top={37} />
    <Button
      id="bidBtn"
      kind="small"
      labelKey="trade_look"
      left={COLUMNS.action}
      right={0}
      verticalCenter={0}
    />
  </Row>
);

/**
 * Button and note have places of their own, though the row's class shows only one of them at a
 * time.
 */
const sold = (
  <Row>
    <Button
      id="takeBtn"
      kind="small"
      labelKey="trade_take"
      left={COLUMNS.action}
      right={0}
      verticalCenter={0}
    />
    <Label id="bidImg" textKey="trade_has_bid" style="gold" size={15} left={COLUMNS.current} top={37} />
  </Row>
);

/**
 * The list stops 72 above the bottom to leave room for the button.
 */
const stall = (
  <Skin>
    <RowList id="saleList" itemRenderer="VenDueSaleItem" gap={6} bottom={72} />
    <Empty id="emptyLab" textKey="trade_no_sales" />
    <MainAction id="sellBtn" labelKey="vendue1" />
  </Skin>
);

/**
 * The picture takes no touches, so a tap on it counts for the tile and chooses the goods instead
 * of being caught by the picture.
 */
const ware = (
  <Skin width={132} height={108}>
    <Rectangle fill radius={8} color={color.card} fillAlpha={0.5} />
    <Part
      is="BaseItemView"
      id="item"
      width={62}
      height={62}
      horizontalCenter={0}
      top={4}
      touchEnabled={false}
      touchChildren={false}
    />
    <Label
      id="nameTxt"
      style="quiet"
      size={14}
      width={126}
      textAlign="center"
      horizontalCenter={0}
      top={70}
      maxLines={2}
    />
    <Chosen radius={8} />
  </Skin>
);

/**
 * One line of the sell dialog for a price. The id names the picker itself, so the dialog and the
 * tests reach it directly.
 */
const Setting = ({ id, textKey }: { id: string; textKey: 'vendue2' | 'vendue3' }): PartData => (
  <Group width={416} height={40}>
    <Label textKey={textKey} style="quiet" verticalCenter={0} width={74} maxLines={1} shrinks />
    <Image source={JADE} width={20} height={20} left={80} verticalCenter={0} />
    <Part is="CountPicker" id={id} right={0} verticalCenter={0} />
  </Group>
);

/**
 * The measures fit the tiles: three of 132 with two gaps of 8 and a padding of 4 on both sides
 * make 420 of the 424, and two rows of 108 with one gap fill the 232 exactly. What belongs to the
 * chosen goods sits in one group, so it can be shown or hidden as a whole.
 */
const sell = (
  <Popup titleKey="vendue1" width={452}>
    <Part is="TradeFilter" id="tradeFilter" />
    <Group width={424} height={232}>
      <Scroller fill horizontal="off">
        <List
          id="goodsList"
          itemRenderer="VendueBagItem"
          requireSelection
          layout={tiles({ columns: 3, gap: 8, padding: 4, virtual: true })}
        />
      </Scroller>
      <Label id="noLab" textKey="vendue32" style="quiet" size={20} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group id="chosenGroup" width={424} layout={rows({ gap: 10, align: 'center' })}>
      <Group width={416} height={66}>
        <Part is="BaseItemView" id="itemView" width={62} height={62} verticalCenter={0} />
        <Label id="nameLab" style="heading" size={20} left={76} top={6} width={330} maxLines={1} shrinks />
        <Label id="descLab" style="quiet" left={76} top={36} />
      </Group>
      <Setting id="lowerPicker" textKey="vendue2" />
      <Setting id="fixPicker" textKey="vendue3" />
      <Button id="putawayBtn" kind="primary" labelKey="vendue4" minWidth={220} />
    </Group>
  </Popup>
);

/**
 * Has no title key, because the dialog writes the name of the goods there. Picker and bid button
 * share a group, so both go when only the fixed price is left, while the buy button stands outside
 * it.
 */
const bid = (
  <Popup width={420}>
    <Group width={392} height={76}>
      <Part is="BaseItemView" id="itemView" width={72} height={72} />
      <Label id="currLab" style="text" size={19} left={90} top={10} />
      <Part is="TimeLabel" id="timeLab" style="quiet" left={90} top={40} />
    </Group>
    <Group id="bidGroup" width={392} layout={rows({ gap: 12, align: 'center' })}>
      <Part is="CountPicker" id="countPicker" />
      <Button id="bidBtn" kind="primary" minWidth={240} />
    </Group>
    <Button id="buyBtn" kind="gold" minWidth={240} />
  </Popup>
);

/**
 * The names are plain strings to the compiler, so it won't notice when one differs from the
 * itemRenderer or part that asks for it.
 */
export const skins: Record<string, SkinData> = {
  TradeFilter: filter,
  VenDueView: market,
  VenDueItem: offered,
  VenDueSaleView: stall,
  VenDueSaleItem: sold,
  VenDueBagView: sell,
  VendueBagItem: ware,
  VenDueBidPopUi: bid,
};

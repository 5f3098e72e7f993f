/*
 * Describes the looks of the bounty windows as plain data: the frame, the board with its rows, the
 * publishing form and the search for a target. Small functions such as Head and Reward build parts
 * that recur, and the table at the end gives each look the name under which it is found. The ids
 * are the link to the code, since a view declares fields of the same names. Visibility and most
 * texts are set from there, which is why some parts here share the same place.
 */
import {
  Button,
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
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Empty,
  Frame,
  Gallery,
  InputField,
  MainAction,
  Popup,
  RowList,
} from '#widgets/look/index';

/**
 * The width of a row on the board. Its description starts at 72 and is 240 wide, which leaves the
 * right side to the button and the done mark.
 */
const WIDTH = 436;
const JADE = 'game_json.icon_jade_png';

/**
 * `condLab` has a negative top, so it stands above the content area and takes no room from the
 * tab's view.
 */
const frame = (
  <Frame
    family="clan"
    scene={{
      view: 'gate-pine-notices',
      hours: ['dusk', 'dawn'],
      height: 170,
      relic: 'plaque',
      nameKey: 'bounty_scene',
    }}
    titleKey="paytask01"
    height={776}
    tabs
  >
    <Label id="condLab" style="text" bold left={6} top={-210} maxWidth={250} shadow={5} />
  </Frame>
);

/**
 * The list starts at 30 to leave a line for `heldLab`. Being virtual, it has renderers just for
 * rows in sight, so a change to a row further down has to reach the data and not a renderer.
 */
const board = (
  <Skin>
    <Label id="heldLab" style="text" left={4} />
    <RowList id="taskList" virtual top={30} />
    <Empty id="emptyLab" textKey="paytask39" />
  </Skin>
);

/** A head over the VIP grade. */
const Head = (): PartData => (
  <Group width={62} height={72}>
    <Part is="HeadCell" id="headCell" width={54} height={54} horizontalCenter={0} top={0} />
    <Label id="vipLab" style="count" textColor={color.title} horizontalCenter={0} top={55} />
  </Group>
);

/**
 * The place becomes part of the ids, so place 1 yields `goodsImg1` and `goodsLab1`. The type
 * admits 1 and 2 because a row has room for two rewards; a third would need another place here and
 * code that fills it.
 */
const Reward = ({ place }: { place: 1 | 2 }): PartData => (
  <Group layout={columns({ gap: 4, align: 'middle' })}>
    <Part is="ImageIcon" id={`goodsImg${place}`} width={22} height={22} />
    <Label id={`goodsLab${place}`} style="text" size={17} />
  </Group>
);

/**
 * The row is 126 high and its card 118, which leaves 8 between neighbours. A test scrolls by
 * multiples of 126, so a new height has to be changed there too.
 */
const task = (
  <Skin width={WIDTH} height={126}>
    <Card left={0} right={0} top={0} height={118} padding={[10, 8]}>
      <Head />
      <Label
        id="nameLab"
        style="quiet"
        size={15}
        width={68}
        left={-3}
        top={75}
        textAlign="center"
        maxLines={1}
        shrinks
      />
      <Label id="descLab" style="text" left={72} width={240} maxLines={2} />
      <Group left={72} top={48} height={20} layout={columns({ gap: 12, align: 'middle' })}>
        <Label id="proLab" style="text" size={17} />
        <Label id="limitLab" style="quiet" />
        <Part is="TimeLabel" id="timeLab" style="quiet" />
      </Group>
      <Group left={72} top={74} height={24} layout={columns({ gap: 10, align: 'middle' })}>
        <Label id="rewardLab" textKey="paytask12" style="quiet" />
        <Reward place={1} />
        <Reward place={2} />
      </Group>
      <Button id="taskBtn" kind="small" right={0} bottom={0} />
      <Image id="doneImg" source="goods_json.cell_worn_png" width={30} height={30} right={24} bottom={8} />
    </Card>
  </Skin>
);

/** A word, and what belongs to it at its right. */
const Line = ({ top, children }: { top: number; children: PartChildren }): PartData => (
  <Group left={0} right={0} top={top} height={40}>
    {children}
  </Group>
);

/** What is published: a kind, a task of it, and for how much. */
const publish = (
  <Skin>
    <Gallery id="kindList" bottom={undefined} height={140} />
    <Card left={0} right={0} top={148} height={164} padding={[14, 12]}>
      <Line top={0}>
        <Label id="typeLab" style="quiet" verticalCenter={0} />
        <ToggleButton id="tempBtn" kind="dropdown" left={92} right={0} />
        <Label id="powerLab" style="text" left={92} verticalCenter={0} />
      </Line>
      <Line top={50}>
        <Label id="countTitleLab" style="quiet" verticalCenter={0} />
        <Part is="CountPicker" id="countPicker" left={66} top={-1} />
        <Group id="nameGroup" left={92} right={0} height={40}>
          <InputField id="nameInput" place={{ left: 0, right: 104 }} maxChars={24} />
          <Button id="searchBtn" kind="small" labelKey="bounty_search" right={0} />
        </Group>
      </Line>
      <Label id="descLab" style="text" left={0} width={408} top={100} maxLines={2} />
    </Card>
    <Card id="takerGroup" left={0} right={0} top={320} height={68} padding={[14, 10]}>
      <Label textKey="paytask13" style="quiet" />
      <Label id="takerLab" style="text" left={122} />
      <Label textKey="paytask14" style="quiet" top={26} />
      <Part is="TimeLabel" id="timeLab" style="text" left={122} top={26} />
      <Label id="setImg" textKey="bounty_published" style="gold" right={0} />
      <Label id="takenImg" textKey="bounty_taken" style="gold" right={0} top={26} />
    </Card>
    <Label id="noteLab" textKey="paytask08" style="quiet" horizontalCenter={0} top={330} />
    <Label id="stopLab" style="gold" horizontalCenter={0} top={400} />
    <MainAction id="setBtn">
      <Image source={JADE} width={32} height={32} />
      <Group layout={rows({ gap: 0 })}>
        <Label textKey="paytask12" style="quiet" />
        <Label id="priceLab" style="number" size={22} />
      </Group>
    </MainAction>
    <Group id="tempGroup" left={106} right={14} top={202}>
      <Rectangle fill radius={8} color={0x1a242d} lineColor={color.panelLine} />
      <List id="tempList" left={0} right={0} layout={rows({ align: 'justify', padding: 6 })} />
    </Group>
  </Skin>
);

/**
 * The tint is transparent until the row is selected, then rises to 0.2. A template that is refused
 * does not become selected and so stays unmarked.
 */
const choice = (
  <Skin height={42}>
    <Rectangle fill radius={6} color={color.good} fillAlpha={0} states={{ selected: { fillAlpha: 0.2 } }} />
    <Label id="nameLab" style="text" left={14} verticalCenter={0} />
  </Skin>
);

/**
 * The list is 392 wide, the same as the rows of `SetTaskSearchItem`; the two widths belong
 * together.
 */
const search = (
  <Popup titleKey="Cp99">
    <RowList id="playerList" virtual width={392} height={380} emptyKey="list_empty" />
  </Popup>
);

/**
 * Shares Head with the rows of the board, so `headCell` and `vipLab` have the same ids in both.
 * Its button hands the player found to the publishing form.
 */
const found = (
  <Skin width={392} height={84}>
    <Card left={0} right={0} top={0} height={76} padding={[8, 6]}>
      <Head />
      <Label id="nameLab" style="text" left={74} top={8} />
      <Label id="powerLab" style="quiet" left={74} top={34} />
      <Button id="sureBtn" kind="smallPrimary" labelKey="7" right={4} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * Views and row renderers are matched to their looks by these keys, so a key has to change
 * together with the name it serves. The tests reach parts by id as well, as in
 * `taskList.0.taskBtn`.
 */
export const skins: Record<string, SkinData> = {
  PayTaskFrame: frame,
  PayTaskView: board,
  PayTaskItem: task,
  SetTaskView: publish,
  SetTaskItem: choice,
  SetTaskSearchView: search,
  SetTaskSearchItem: found,
};

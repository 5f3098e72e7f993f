/*
 * Describes how the red bag windows, their rows and the bag in the air are laid out, as trees of
 * parts. Each tree is a constant, and `skins` at the end ties it to the name of the class that
 * wears it. A view reaches its parts by their ids, so an id here and the field declared in the
 * class have to change together. Lists name their row class as a string, and that row has its own
 * tree here. `Ticker` and `Rows` are shared by the tabs, and `paper` gives the envelopes their
 * common colours.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  Empty,
  Frame,
  InputField,
  MainAction,
  Popup,
  redPaper as paper,
  TitlePlate,
} from '#widgets/look/index';

/**
 * `Ticker` is this high, and `Rows` starts 8 below it by default, at 76. Changing it here moves
 * both.
 */
const TICKER = 68;

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'lanterns-gate-bags', hours: ['noon', 'dusk', 'aurora'], height: 170, relic: 'envelopes' }}
    titleKey="bags_title"
    height={680}
    tabs
  />
);

/** Others' luck, passing by over the list. */
const Ticker = ({ is, id }: { is: 'WonRecords' | 'RedBagRecordView'; id?: string }): PartData => (
  <Card left={0} right={0} top={0} height={TICKER} padding={[6, 6]}>
    <Part is={is} id={id} width={432} height={TICKER - 12} />
  </Card>
);

/**
 * A list that scrolls up and down between `top` and `bottom`, in one group with the text for when
 * it is empty. Whatever else is passed goes on to the `List`, and since it is spread after
 * `layout`, a caller could replace the spacing too.
 */
const Rows = ({
  bottom = 0,
  top = TICKER + 8,
  emptyKey,
  ...list
}: PartProps<'List'> & { emptyKey: PartProps<'Label'>['textKey'] }): PartData => (
  <Group left={0} right={0} top={top} bottom={bottom}>
    <Scroller fill horizontal="off">
      <List layout={rows({ gap: 6 })} {...list} />
    </Scroller>
    <Empty textKey={emptyKey} width={360} textAlign="center" />
  </Group>
);

/**
 * The 72 at the bottom keep the last row clear of the main button, which has the price label
 * inside it. The ticker has no id here, unlike the one of the flying bags, which the view has to
 * fill by itself.
 */
const bags = (
  <Skin>
    <Ticker is="RedBagRecordView" />
    <Rows id="bagList" itemRenderer="RedBagItem" bottom={72} emptyKey="bags_none" />
    <MainAction id="sendBtn" labelKey="bags_send">
      <Label id="needLab" style="gold" />
    </MainAction>
  </Skin>
);

/**
 * `records` and `bagList` are the fields that `FlyRedBagsView` declares. There is no button below,
 * so the list runs down to the edge.
 */
const flying = (
  <Skin>
    <Ticker is="WonRecords" id="records" />
    <Rows id="bagList" itemRenderer="FlyRedBagItem" emptyKey="bags_no_flying" />
  </Skin>
);

/**
 * No ticker stands above these rows, so they start at 4 and not at the usual 76.
 */
const luck = (
  <Skin>
    <Rows id="recordList" itemRenderer="RedBagRecordItem" top={4} emptyKey="bags_no_luck" />
  </Skin>
);

/**
 * Neither the row nor its label has a height or a limit of lines, unlike the rows of bags, so a
 * long line of luck is not cut to one line. The label leaves 4 free on both sides: 4 + 436 + 4 =
 * 444.
 */
const luckLine = (
  <Skin width={444}>
    <Label id="textLab" style="text" width={436} left={4} />
  </Skin>
);

/**
 * The face and the lantern share one place and one centre: 52 wide from 0 and 58 wide from -3 both
 * have their middle at 26. Whoever moves one must move the other. The texts start at 66, clear of
 * both, and shrink at 220 so that they do not run under the button.
 */
const bag = (
  <Skin width={444} height={76}>
    <Card fill padding={[10, 8]}>
      <Part is="HeadCell" id="headCell" width={52} height={52} left={0} verticalCenter={0} />
      <Image
        id="houseImg"
        source="relic/lantern.png"
        width={58}
        height={58}
        left={-3}
        verticalCenter={0}
        touchEnabled={false}
      />
      <Group left={66} top={-2} layout={rows({ gap: 1 })}>
        <Label id="nameLab" style="heading" size={20} maxLines={1} shrinks maxWidth={220} />
        <Label id="wordsLab" style="text" size={16} maxLines={1} shrinks maxWidth={220} />
        <Group layout={columns({ gap: 12 })}>
          <Label id="leftLab" style="quiet" size={15} />
          <Part is="TimeLabel" id="timeLab" style="quiet" size={15} />
        </Group>
      </Group>
      <Button id="openBtn" kind="smallPrimary" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The faces overlap by 8, so a pair is 50 + 50 - 8 = 92 wide, and the texts at 104 stay clear of
 * it. The ids `headCell1`, `headCell2` and `nameLab` are those that `showGivers` fills.
 */
const flyingRow = (
  <Skin width={444} height={70}>
    <Card fill padding={[10, 8]}>
      <Group left={0} verticalCenter={0} layout={columns({ gap: -8 })}>
        <Part is="HeadCell" id="headCell1" width={50} height={50} />
        <Part is="HeadCell" id="headCell2" width={50} height={50} />
      </Group>
      <Group left={104} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="nameLab" style="heading" size={20} maxLines={1} shrinks maxWidth={200} />
        <Label id="kindLab" style="quiet" />
      </Group>
      <Button id="catchBtn" kind="smallPrimary" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * `flap` is how far down the flap's tip reaches, and what lies below it is placed from there: the
 * button at 222, the two lines of text at 292 and the card with the shares at 346. A change of
 * `flap` moves them all, but not the face and names above, which have fixed places, nor the row at
 * the bottom, which hangs from the lower edge.
 */
const ENVELOPE = { width: 400, height: 560, flap: 250 } as const;
/**
 * Short names for the curves of the flap. Its sides end at 250 - 60 = 190 and the control point
 * lies at 250 + 60 = 310. A quadratic curve passes its middle at (190 + 2 * 310 + 190) / 4 = 250,
 * which is just `FLAP`. The curve is drawn twice, first in black and 6 lower as a shadow, then in
 * paper, so both paths must be changed alike.
 */
const { width: W, flap: FLAP } = ENVELOPE;

/** A closed envelope: paper, the flap with its gold edge, and a fine gold line around all. */
const envelope = (
  <Skin width={W} height={ENVELOPE.height}>
    <Group fill palette="festival">
      <Rectangle
        left={-3}
        right={-3}
        top={0}
        bottom={-7}
        radius={20}
        color={0}
        fillAlpha={0.35}
        touchEnabled={false}
      />
      <Group fill clipRadius={16}>
        <Rectangle fill color={paper.from} colorTo={paper.to} />
        <Path
          d={`M0 0 H${W} V${FLAP - 60} Q${W / 2} ${FLAP + 60} 0 ${FLAP - 60} Z`}
          color={0}
          fillAlpha={0.28}
          y={6}
        />
        <Path
          d={`M0 0 H${W} V${FLAP - 60} Q${W / 2} ${FLAP + 60} 0 ${FLAP - 60} Z`}
          color={paper.light}
          lineColor={paper.line}
          lineWidth={2}
        />
      </Group>
      <Rectangle fill radius={16} lineColor={paper.line} lineWidth={2} touchEnabled={false} />
      <Part is="HeadCell" id="headCell" width={76} height={76} horizontalCenter={0} top={34} />
      <Image
        id="houseImg"
        source="relic/lantern.png"
        width={92}
        height={92}
        horizontalCenter={0}
        top={24}
        touchEnabled={false}
      />
      <Group left={20} right={20} top={118} layout={rows({ gap: 2, align: 'center' })}>
        <Label id="nameLab" style="heading" textColor={paper.line} />
        <Label id="wordsLab" style="text" size={20} textColor={paper.ink} maxWidth={340} textAlign="center" />
      </Group>
      {/* The flap's edge would be seen through a button that rests. */}
      <Rectangle width={226} height={54} radius={8} color={0x5a1518} horizontalCenter={0} top={FLAP - 26} />
      <Button id="openBtn" kind="main" horizontalCenter={0} top={FLAP - 28} />
      <Group left={20} right={20} top={FLAP + 42} layout={rows({ gap: 4, align: 'center' })}>
        <Label id="descLab1" style="text" textColor={paper.ink} />
        <Label id="descLab2" style="text" textColor={paper.ink} />
      </Group>
      <Card
        left={20}
        right={20}
        top={FLAP + 96}
        padding={[14, 10]}
        layout={rows({ gap: 6, align: 'justify' })}
      >
        <List id="shareList" itemRenderer="FirstShareItem" layout={rows({ gap: 3 })} />
      </Card>
      <Group left={24} right={20} bottom={16} height={40}>
        <Label id="leftLab" style="text" size={16} textColor={paper.ink} left={0} top={0} />
        <Part is="TimeLabel" id="timeLab" style="text" size={16} textColor={paper.ink} left={0} bottom={0} />
        <Button id="refreshBtn" kind="small" labelKey="redbag02" right={0} verticalCenter={0} />
      </Group>
      <TitlePlate titleKey="redbag42" />
      <Button id="closeBtn" kind="close" right={-7} top={-22} />
    </Group>
  </Skin>
);

/**
 * One line among the first shares: place, name and amount. The name starts at 116 and shrinks at
 * 150, so it ends by 266 and leaves 66 of the 332 for the amount at the right.
 */
const share = (
  <Skin width={332} height={25}>
    <Label id="placeLab" style="quiet" left={0} verticalCenter={0} />
    <Label id="nameLab" style="text" left={116} maxWidth={150} maxLines={1} shrinks verticalCenter={0} />
    <Label id="countLab" style="gold" right={0} verticalCenter={0} />
  </Skin>
);

/**
 * The popup after a share has been won. The item hides its own number, as `countLab` shows the
 * amount in large type beside it. `confirmBtn` has no label key because its words depend on the
 * VIP grade: it reads 'Recharge' below the grade and 'Confirm' once it is reached. `sureBtn` keeps
 * one label.
 */
const result = (
  <Popup family="festival" titleKey="redbag42" width={420}>
    <Group width={380} height={150}>
      <Image
        source="relic/envelope.png"
        width={150}
        height={150}
        left={14}
        verticalCenter={0}
        touchEnabled={false}
      />
      <Group left={170} verticalCenter={0} layout={columns({ gap: 14, align: 'middle' })}>
        <Part is="GoodsItemView" id="goodsItem" showNumTxt={false} />
        <Label id="countLab" style="number" size={46} />
      </Group>
    </Group>
    <Label id="descLab" style="gold" size={20} width={380} textAlign="center" />
    <Group layout={rows({ gap: 3, align: 'center' })}>
      <Label id="noteLab1" style="text" />
      <Label id="noteLab2" style="quiet" />
    </Group>
    <Card width={380} padding={[8, 8]} layout={rows({ gap: 6, align: 'center' })}>
      <Part is="RedBagVipRecordView" width={360} height={66} />
    </Card>
    <Group layout={columns({ gap: 10, align: 'middle' })}>
      <Label textKey="bags_total" style="quiet" />
      <Label id="totalLab" style="gold" />
    </Group>
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Button id="confirmBtn" kind="primary" />
      <Button id="sureBtn" kind="primary" labelKey="confirm" />
    </Group>
  </Popup>
);

/**
 * One tier has to be selected, so there is an amount to send from the start. The 30 characters of
 * the input match `LONGEST_WISH` in the protocol and have to be changed with it. Two tiers of 184
 * with a gap of 12 and a padding of 4 take 388 of the popup's 430.
 */
const send = (
  <Popup family="festival" titleKey="bags_send" width={430}>
    <Label textKey="bags_amount" style="text" />
    <List
      id="tierList"
      itemRenderer="RedBagTierItem"
      requireSelection
      layout={tiles({ columns: 2, gap: 12, padding: 4 })}
    />
    <InputField id="wordsInput" promptKey="bags_words" maxChars={30} place={{ width: 380 }} />
    <Group width={390} height={50}>
      <Label id="leftLab" style="quiet" left={4} verticalCenter={0} />
      <Button id="sendBtn" kind="gold" labelKey="bags_send" right={4} verticalCenter={0} />
    </Group>
  </Popup>
);

/**
 * The sheet of paper for the small envelope of a tier and for the tag under a bag in the air. The
 * envelope clips its flap at a radius of 9, one less than here, so that the corners stay inside
 * the edge. Its flap reaches down to (22 + 2 * 62 + 22) / 4 = 42 of 92, above the amount.
 */
const sheet = { radius: 10, color: paper.from, colorTo: paper.to, lineColor: paper.line, lineWidth: 1.5 };

/** A small envelope with its amount on it. */
const tier = (
  <Skin width={184} height={92}>
    <Rectangle fill {...sheet} />
    <Group fill clipRadius={9} touchEnabled={false}>
      <Path d="M0 0 H184 V22 Q92 62 0 22 Z" color={paper.light} lineColor={paper.line} lineWidth={1.5} />
    </Group>
    <Label id="amountLab" style="heading" textColor={paper.ink} horizontalCenter={0} bottom={14} />
    <Chosen radius={10} />
  </Skin>
);

/** Beside the fight: the bag with the face of its giver, what it is, and whose. */
const inTheAir = (
  <Skin width={92} height={112}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image
      id="bagImg"
      source="relic/envelope.png"
      width={60}
      height={60}
      horizontalCenter={0}
      top={0}
      touchEnabled={false}
    />
    <Group horizontalCenter={0} top={36} layout={columns({ gap: -6 })}>
      <Part is="HeadCell" id="headCell1" width={28} height={28} />
      <Part is="HeadCell" id="headCell2" width={28} height={28} />
    </Group>
    <Group left={0} right={0} top={64} height={46} touchChildren={false}>
      <Rectangle fill {...sheet} />
      <Label
        textKey="bags_tap"
        style="text"
        bold
        size={16}
        textColor={paper.ink}
        horizontalCenter={0}
        top={4}
      />
      <Label
        id="nameLab"
        style="text"
        size={14}
        textColor={paper.ink}
        maxWidth={82}
        maxLines={1}
        shrinks
        horizontalCenter={0}
        bottom={4}
      />
    </Group>
  </Skin>
);

/**
 * The keys are plain strings to the type checker, so a misspelt class name is no error here. Each
 * row class that the lists above name needs its entry too, as `FlyRedBagItem` has.
 */
export const skins: Record<string, SkinData> = {
  RedBagListFrame: frame,
  RedBagsView: bags,
  FlyRedBagsView: flying,
  RedBagLuckView: luck,
  RedBagRecordItem: luckLine,
  RedBagItem: bag,
  FlyRedBagItem: flyingRow,
  OpenRedBagFrame: envelope,
  FirstShareItem: share,
  RedBagVipFrame: result,
  SendRedBagFrame: send,
  RedBagTierItem: tier,
  FlyRedBagView: inTheAir,
};

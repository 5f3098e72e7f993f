/*
 * Describes how the sharing views look, as data that the views are built from. Small helpers give
 * the shared pieces their defaults, and what a caller passes wins over them. The constants below
 * are the skins themselves, and the table at the end ties each to a class name. The ids are the
 * contract with the code: a view reaches its parts by them, so an id and the field of that name
 * must change together.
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
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  Empty,
  Frame,
  familyColor,
  InputField,
  Laurels,
  MainAction,
  Popup,
  RowList,
} from '#widgets/look/index';

/**
 * Height kept free at the foot for the main action. Other offsets build on it: the card of the
 * beast ends at 74 + 4 = 78, the list of bags at 74 + 48 = 122.
 */
const ACTION = 74;

/**
 * The tabs themselves come from the registration of the feature; the frame just makes room for
 * them.
 */
const frame = (
  <Frame
    family="clan"
    scene={{ view: 'pavilion-willow-share', hours: ['noon', 'dawn', 'dusk', 'mist', 'aurora'], height: 178 }}
    titleKey="share_title"
    height={664}
    tabs
  />
);

/**
 * The place is spread last, so a caller can override the gap or the centring. The id is fixed, so
 * a skin can hold one such list.
 */
const Seats = (place: PartProps<'List'>): PartData => (
  <List id="seatList" layout={columns({ gap: 6 })} horizontalCenter={0} {...place} />
);

/**
 * The bottom goes to the scroller, everything else to the list inside it. An id passed here
 * therefore names the list and not the scroller, and a layout passed in replaces the default one.
 */
const Rows = ({ bottom = ACTION, ...list }: PartProps<'List'>): PartData => (
  <Scroller left={0} right={0} top={0} bottom={bottom} horizontal="off">
    <List layout={rows({ align: 'center' })} {...list} />
  </Scroller>
);

/**
 * Centred by itself, so it works both at a fixed top, as for the beast, and inside a column, as
 * for the helpers.
 */
const Story = (label: PartProps<'Label'>): PartData => (
  <Label style="text" width={420} textAlign="center" horizontalCenter={0} {...label} />
);

/** The beast stands in the scene; below it the friends who bring it along. */
const beast = (
  <Skin>
    <Story textKey="share_beast_story" top={2} />
    <Seats top={54} />
    <Card left={0} right={0} bottom={ACTION + 4} height={84} padding={[16, 10]}>
      <Label textKey="share_beast_name" style="heading" top={6} />
      <Label id="todayLab" style="quiet" bottom={4} />
      <List
        id="goodsList"
        itemRenderer="GoodsItemRenderer"
        layout={columns({ gap: 12 })}
        right={0}
        verticalCenter={0}
      />
    </Card>
    <MainAction id="getBtn">
      <Button id="showBtn" kind="small" labelKey="share_look" />
    </MainAction>
    <Laurels id="takenLab" textKey="share_yours" right={80} bottom={20} />
  </Skin>
);

const tasks = (
  <Skin>
    <Rows id="taskList" />
    <MainAction id="shareBtn" labelKey="share1" />
  </Skin>
);

/**
 * The box sits in a group 62 high but starts 20 above its upper edge, so it stands out over the
 * row of the action without making that row higher.
 */
const day = (
  <Skin>
    <Rows id="goalList" />
    <MainAction id="shareBtn" labelKey="share1">
      <Group width={110} height={62}>
        <Part is="StepBox" id="dayBox" horizontalCenter={0} top={-20} />
      </Group>
    </MainAction>
  </Skin>
);

/**
 * The seats get no top here, because the column places story, seats and bar one below the other.
 */
const help = (
  <Skin>
    <Group left={0} right={0} top={4} layout={rows({ gap: 16, align: 'center' })}>
      <Story textKey="share_help_story" />
      <Seats />
      <Part is="StepBar" id="stepBar" width={436} />
    </Group>
    <MainAction id="shareBtn" labelKey="seat_invite">
      <Button id="rankBtn" kind="small" labelKey="share_ranking" />
    </MainAction>
  </Skin>
);

/**
 * The list ends 122 above the foot and the description begins at 76, which leaves 46 for its
 * lines. The empty group lies over the place of the list, so the view has to hide it when bags
 * arrive.
 */
const bags = (
  <Skin>
    <Label
      id="descLab"
      textKey="share14"
      style="quiet"
      width={420}
      textAlign="center"
      horizontalCenter={0}
      bottom={ACTION + 2}
    />
    <Rows id="bagList" bottom={ACTION + 48} layout={rows({ gap: 8 })} />
    <Group id="emptyGroup" horizontalCenter={0} top={50} layout={rows({ gap: 14, align: 'center' })}>
      <Image source="relic/gift.png" width={150} height={150} />
      <Label textKey="share_no_bags" style="text" size={20} width={330} textAlign="center" />
    </Group>
    <MainAction id="shareBtn" labelKey="share1">
      <Button id="extractBtn" kind="small" labelKey="share_pot_tab" />
    </MainAction>
  </Skin>
);

/** Red paper with gold on it: who has paid what at the left, the player's part at the right. */
const bag = (
  <Skin width={444} height={84}>
    <Card fill padding={[12, 8]}>
      <Image source="relic/envelope.png" width={64} height={64} left={-2} verticalCenter={0} />
      <Group left={74} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="nameLab" style="heading" size={20} maxLines={1} shrinks maxWidth={150} />
        <Label id="serverLab" style="quiet" />
        <Label id="moneyLab" style="text" size={16} />
      </Group>
      <Group right={112} verticalCenter={0} layout={rows({ gap: 4, align: 'right' })}>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Label id="pointLab" style="number" size={26} textColor={familyColor.accent} />
          <Image source="icons/gold-bar.png" width={24} height={24} />
        </Group>
        <Label id="vipLab" style="gold" />
      </Group>
      <Button
        id="openBtn"
        kind="smallPrimary"
        labelKey="share_open"
        width={100}
        right={0}
        verticalCenter={0}
      />
    </Card>
  </Skin>
);

/**
 * The picture is 545 wide in a group of 390, so the clip cuts 77.5 from each side. Left out of the
 * layout, its width does not stretch the group. The figure stands at x 195, the middle of 390, and
 * 30 above the lower edge.
 */
const show = (
  <Popup titleKey="share_beast_name" width={420}>
    <Group width={390} height={300} clipRadius={10}>
      <Image
        source="scene/peach-pavilion-lantern-share.jpg"
        width={545}
        height={300}
        horizontalCenter={0}
        includeInLayout={false}
      />
      <Part is="SubjectView" id="figureView" x={195} y={270} tall={210} broad={340} />
    </Group>
    <Part is="PowerView" id="powerView" width={300} height={40} />
  </Popup>
);

/**
 * A caption of the ranking; the caller says from which side it is placed.
 */
const Head = (label: PartProps<'Label'>): PartData => <Label style="quiet" verticalCenter={0} {...label} />;

/**
 * Captions, rows and the player's own line share the width of 436, so the columns stay in line.
 * Changing one width means changing the others.
 */
const ranking = (
  <Popup titleKey="share38" width={472}>
    <Label textKey="share41" style="text" />
    <Group width={436} height={22}>
      <Head textKey="share35" left={16} />
      <Head textKey="share36" left={74} />
      <Head textKey="share37" right={16} />
    </Group>
    <RowList id="rankList" virtual width={436} height={420} emptyKey="list_empty" />
    <Card width={436} height={38} padding={[14, 0]}>
      <Label id="myRankLab" style="gold" verticalCenter={0} />
      <Label id="myScoreLab" style="gold" right={0} verticalCenter={0} />
    </Card>
    <Label textKey="share26" style="quiet" />
  </Popup>
);

/**
 * The main action has no label key here, so its caption does not come from this skin.
 */
const comeback = (
  <Skin>
    <Group left={0} right={0} top={20} layout={rows({ gap: 20, align: 'center' })}>
      <Label id="descLab" style="text" size={20} width={420} textAlign="center" />
      <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 16 })} />
      <Button id="giftBtn" kind="plain" labelKey="share_comeback" />
    </Group>
    <MainAction id="shareBtn" />
  </Skin>
);

/**
 * The field takes 20 characters, more than the 12 digits that are accepted. A number that is too
 * long can thus be entered and is answered with a notice instead of being cut silently.
 */
const address = (
  <Popup family="clan" titleKey="share_comeback" width={420}>
    <Label textKey="goabck11" style="text" width={370} textAlign="center" />
    <InputField id="qqInput" maxChars={20} promptKey="entityDraw04" place={{ width: 300 }} />
    <Button id="sureBtn" kind="primary" labelKey="Award08" />
    <Label textKey="goback10" style="quiet" />
  </Popup>
);

// The purse of friends

const purse = (
  <Frame
    family="clan"
    scene={{ view: 'pavilion-peach-purse', hours: ['noon', 'dusk', 'dawn'], height: 170, relic: 'purse' }}
    titleKey="share_pot"
    height={540}
    tabs
  />
);

/**
 * The inner list has no id because the view reaches it as the viewport of friendScroller. It must
 * stay the direct child of the scroller. The group is 116 high to hold friends of 108.
 */
const extract = (
  <Skin>
    <Group left={0} right={0} top={2} layout={rows({ gap: 10, align: 'center' })}>
      <Label id="haveLab" style="text" size={20} />
      <Label textKey="share_pot_story" style="quiet" width={420} textAlign="center" />
    </Group>
    <Group left={0} right={0} top={76} height={116}>
      <Scroller id="friendScroller" fill vertical="off">
        <List layout={columns({ gap: 8 })} />
      </Scroller>
      <Empty textKey="friend_nobody" />
    </Group>
    <MainAction id="extractBtn" labelKey="share_take_out">
      <Image source="icons/token.png" width={30} height={30} />
      <Label id="moneyLab" style="number" size={26} />
    </MainAction>
  </Skin>
);

/**
 * The mark comes after the head and so is drawn over it: the head reaches from 10 down to 68, the
 * mark from 44 to 74. The name starts at 78, below both.
 */
const friend = (
  <Skin width={84} height={108}>
    <Card fill />
    <Part is="HeadCell" id="headCell" width={58} height={58} horizontalCenter={0} top={10} />
    <Image id="bagImg" source="relic/envelope.png" width={30} height={30} right={2} top={44} />
    <Label
      id="nameLab"
      style="text"
      size={16}
      maxWidth={78}
      maxLines={1}
      shrinks
      horizontalCenter={0}
      top={78}
    />
  </Skin>
);

/**
 * The text starts at 40 and may be 366 wide, so it ends by 406 within the 436 of the card. Longer
 * texts wrap to two lines and then shrink.
 */
const Step = ({ number, textKey }: { number: number; textKey: PartProps<'Label'>['textKey'] }): PartData => (
  <Card width={436} height={62} padding={[14, 0]}>
    <Label text={String(number)} style="number" size={30} textColor={familyColor.accent} verticalCenter={0} />
    <Label textKey={textKey} style="text" left={40} maxWidth={366} maxLines={2} shrinks verticalCenter={0} />
  </Card>
);

/**
 * Three cards of 62 with two gaps of 8 take 202 in height, and start 2 from the top.
 */
const invite = (
  <Skin>
    <Group left={0} right={0} top={2} layout={rows({ gap: 8, align: 'center' })}>
      <Step number={1} textKey="share_invite_1" />
      <Step number={2} textKey="share_invite_2" />
      <Step number={3} textKey="share_invite_3" />
    </Group>
    <MainAction id="inviteBtn" labelKey="share1" />
  </Skin>
);

/**
 * There is no main action here, so the list gives up the usual free space and runs down to the
 * foot.
 */
const purseTasks = (
  <Skin>
    <Rows id="taskList" bottom={0} />
  </Skin>
);

/**
 * The keys are class names, as with RedExcractItem and its three parts. Renaming a class means
 * renaming its key here.
 */
export const skins: Record<string, SkinData> = {
  ShareFrame: frame,
  DogzShareView: beast,
  ShareGiftView: tasks,
  ShareDayView: day,
  GodFriendView: help,
  ShareRedbagView: bags,
  ShareRedbagItem: bag,
  DogzShowPopUi: show,
  InviteRankPopUi: ranking,
  GobackShareView: comeback,
  GobackPlayerInfoPop: address,
  RedExcractFrame: purse,
  RedExcractView: extract,
  RedExcractItem: friend,
  RedExcractInviteView: invite,
  RedExcractTaskView: purseTasks,
};

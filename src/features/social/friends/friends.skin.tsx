/*
 * Builds the looks of the friends frame, its three lists, a row, the menu for one person and the
 * private talk, and hands them out as one map keyed by view name. People and Sign are shared
 * pieces, and others makes two of the tabs from one layout. The ids are what views and tests reach
 * the parts by, so an id has to change together with the code that uses it.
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
  color,
  Empty,
  Frame,
  FrameGround,
  InputField,
  MainAction,
  Popup,
  Talk,
} from '#widgets/look/index';
import { LONGEST_LINE } from './protocol.ts';

/**
 * The list ends this far above the bottom, which leaves the strip for the main action that follows
 * it.
 */
const ACTION = 74;

const frame = (
  <Frame
    family="clan"
    scene={{ view: 'pavilion-peach-tea', hours: ['dawn', 'dusk', 'mist'], height: 170, relic: 'cups' }}
    titleKey="friend_friends"
    height={770}
    tabs
  />
);

/**
 * The friends tab names the scroller and reaches its rows through the viewport, while the other
 * two tabs pass an id that lands on the List itself. The list props are spread last, so a caller
 * can replace the renderer or the layout.
 */
const People = ({ scroller, ...list }: PartProps<'List'> & { scroller?: string }): PartData => (
  <Group left={0} right={0} top={0} bottom={ACTION}>
    <Scroller id={scroller} fill horizontal="off">
      <List itemRenderer="FriendListItem" layout={rows({ gap: 6 })} {...list} />
    </Scroller>
    <Empty textKey="friend_nobody" />
  </Group>
);

const friends = (
  <Skin>
    <People scroller="friendScroller" />
    <MainAction id="findBtn" labelKey="friend_find" />
  </Skin>
);

/** People who are no friends yet, and what else can be done with all of them. */
const others = (other: PartProps<'Button'>): SkinData => (
  <Skin>
    <People id="playerList" />
    <MainAction id="onekeyBtn" labelKey="friend_sys_2">
      <Button width={126} {...other} />
    </MainAction>
  </Skin>
);

const HEARD = 'friendsys_json.FriendSys_say_png';

/**
 * The picture lies over the button, so it must not take touches, or taps on the middle would miss
 * the button. Its id is given only where the picture is swapped later, as in the talk; a row
 * leaves it out.
 */
const Sign = ({ id, picture, source }: { id: string; picture?: string; source: string }): PartData => (
  <Group width={44} height={44}>
    <Button id={id} kind="round" />
    <Image
      id={picture}
      source={source}
      width={24}
      height={24}
      horizontalCenter={0}
      verticalCenter={0}
      touchEnabled={false}
    />
  </Group>
);

/**
 * One row serves all three lists, which is why it carries both the talk sign and the add button.
 * The speaker picture shares a column layout with the name and so stands right behind it, however
 * long the name is.
 */
const person = (
  <Skin width={444} height={70}>
    <Card fill padding={[10, 8]}>
      <Part is="HeadCell" id="headCell" width={52} height={52} left={0} verticalCenter={0} />
      <Group left={66} top={3} layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="nameLab" style="heading" maxWidth={200} maxLines={1} shrinks />
        <Image id="shieldImg" source="icons/chat/speaker-off.png" width={18} height={18} tint={color.quiet} />
      </Group>
      <Label id="levelLab" style="quiet" left={66} bottom={2} />
      <Group right={0} verticalCenter={0} layout={columns({ gap: 6, align: 'middle' })}>
        <Sign id="talkBtn" source={HEARD} />
        <Button id="addBtn" kind="smallPrimary" labelKey="friend_add" />
      </Group>
    </Card>
  </Skin>
);

/**
 * Opens for a row of any of the three lists. What deleteBtn leads to depends on the list the
 * person is in.
 */
const actions = (
  <Skin width={190}>
    <FrameGround />
    <Group left={14} right={14} top={14} bottom={16} layout={rows({ gap: 10, align: 'justify' })}>
      <Label id="nameLab" style="gold" textAlign="center" maxLines={1} shrinks />
      <Button id="chatBtn" kind="primary" labelKey="chat63" />
      <Button id="examineBtn" labelKey="chat64" />
      <Button id="deleteBtn" labelKey="chat65" />
    </Group>
  </Skin>
);

/**
 * Height of the input strip. Scene, card and emoticon panel all end above it. The scene picture is
 * 548 high because the talk is 600 and 600 - 52 = 548, so a change here or to the 600 concerns
 * that number too.
 */
const INPUT = 52;
/** Two who talk alone sit by the water. */
const EVENING = 'scene/moon-pavilion-willow-talk.jpg';

/**
 * The picture is far wider than the talk and is cut by the clipped group around it. The emoticon
 * panel comes after the card, so it covers the lower 300 of the lines while it is open. The block
 * sign sits at -60, above the content.
 */
const talk = (
  <Popup width={472} family="clan">
    <Group width={444} height={600}>
      <Group left={0} right={0} top={0} bottom={INPUT} clipRadius={8} touchEnabled={false}>
        <Image source={EVENING} width={995} height={548} horizontalCenter={120} alpha={0.5} />
      </Group>
      <Card left={0} right={0} top={0} bottom={INPUT} padding={[2, 4]}>
        <Scroller id="chatScroller" fill horizontal="off">
          <List
            id="chatList"
            itemRenderer="FriendChatItemView"
            layout={rows({ gap: 10, padding: { top: 8, bottom: 8 } })}
          />
        </Scroller>
        <Empty textKey="friend_say_hello" />
      </Card>
      <Button id="emoticonBtn" kind="round" label="☺" left={0} bottom={0} />
      <InputField
        id="sendLab"
        maxChars={LONGEST_LINE}
        promptKey="chat_type"
        place={{ left: 50, right: 128, bottom: 2 }}
      />
      <Button id="sendBtn" kind="primary" labelKey="20" right={0} bottom={0} />
      <Part is="EmoticonPanel" id="emoticonGsprite" left={0} right={0} bottom={INPUT} height={300} />
      <Group right={44} top={-60}>
        <Sign id="shieldBtn" picture="shieldImg" source={HEARD} />
      </Group>
    </Group>
  </Popup>
);

/**
 * The id shieldBtn appears twice: in the tab of strangers it blocks everybody listed, in the talk
 * only the partner.
 */
export const skins: Record<string, SkinData> = {
  FriendFrame: frame,
  FriendListView: friends,
  FriendRecommendView: others({ id: 'changeBtn', labelKey: 'friend_sys_1' }),
  FriendstrangeView: others({ id: 'shieldBtn', labelKey: 'friend_sys_3' }),
  FriendListItem: person,
  FriendListItemAlertView: actions,
  FriendChatView: talk,
  FriendChatItemView: <Talk />,
};

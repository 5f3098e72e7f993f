/*
 * Lays out the handbook in four skins, keyed by the names of the components that use them. The ids
 * are the link to the code: HandbookFrame declares setList, skillBtn and its other parts under the
 * ids given here, so renaming one means renaming both. The rows at the foot of the frame are
 * measured by shared constants, which keeps the scrolling cards above them.
 */
import {
  Button,
  columns,
  Group,
  Image,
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
import { Card, Frame, Laurels, MainAction, Popup, RedDot } from '#widgets/look/index';
import { SIGN_TABS, SignTabs, signTab } from '../signTab.tsx';

/**
 * Three pages of 141, two gaps of 10 and a padding of 6 on either side make a row of 455.
 */
const PAGE = { width: 141, height: 172 } as const;
/**
 * SKILLS and ACTION are the heights kept free at the foot of the frame. The skill card starts 70
 * from the bottom and is 78 high, so it ends at 148; the scroller stops at 82 + 66 + 8 = 156,
 * which leaves a gap of 8. Changing either constant moves both parts together.
 */
const SKILLS = 82;
const ACTION = 66;
const INK = 0x4a2f12;

/**
 * The scroller reaches 6 beyond each side, and the tiles' padding of 6 brings the cards back in
 * line with the frame. The labels start at 154 to leave room for the skill cells on their left.
 */
const frame = (
  <Frame family="companions" scene={{ view: 'willow-pine-herbal' }} titleKey="handbook_title" height={806}>
    <SignTabs id="setList" itemRenderer="HandBookBtn" />
    <Scroller left={-6} right={-6} top={SIGN_TABS + 6} bottom={SKILLS + ACTION + 8} horizontal="off">
      <List
        id="cardList"
        itemRenderer="HandbookCardItem"
        layout={tiles({ columns: 3, gap: 10, padding: 6, virtual: true })}
      />
    </Scroller>
    <Card left={0} right={0} bottom={ACTION + 4} height={SKILLS - 4} padding={[8, 6]}>
      <List
        id="skillList"
        itemRenderer="RingCell"
        requireSelection
        verticalCenter={0}
        layout={columns({ gap: 4 })}
      />
      <Group left={154} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="skillLab" style="gold" size={18} />
        <Label id="effectLab" style="text" size={15} maxLines={1} shrinks maxWidth={268} />
        <Label id="needLab" style="quiet" size={15} maxLines={1} shrinks maxWidth={268} />
      </Group>
    </Card>
    <MainAction is="RaiseButton" id="skillBtn" />
  </Frame>
);

/**
 * The icon covers 22 to 130 from the top, so sourceLab at 94 lies across its lower part while
 * nameLab at 138 stays clear of it. gradeGroup and lockImg share the upper left corner and would
 * overlap if shown together. effectGroup takes no touches, so it cannot catch a tap meant for the
 * page.
 */
const page = (
  <Skin width={PAGE.width} height={PAGE.height}>
    <Rectangle id="pageRect" fill radius={6} color={0xfbf2d9} colorTo={0xe6d2a4} lineWidth={2.5} />
    <Rectangle left={6} right={6} top={6} bottom={6} radius={3} lineColor={0xb99a62} lineAlpha={0.45} />
    <Group id="effectGroup" y={4} touchEnabled={false} touchChildren={false} />
    <Part is="ImageIcon" id="headIcon" width={108} height={108} horizontalCenter={0} top={22} />
    <Label
      id="nameLab"
      style="heading"
      size={17}
      maxLines={1}
      shrinks
      maxWidth={126}
      horizontalCenter={0}
      top={138}
    />
    <Label
      id="sourceLab"
      style="text"
      size={14}
      bold
      width={124}
      maxLines={2}
      textAlign="center"
      horizontalCenter={0}
      top={94}
    />
    <Group id="gradeGroup" left={6} top={6} height={26} minWidth={30}>
      <Rectangle fill radius={6} color={0x3f6b34} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 6, right: 6 } })}>
        <Label id="gradeLab" style="button" size={18} />
      </Group>
    </Group>
    <Label id="awakenLab" style="button" size={16} textColor={0xb5741a} right={10} top={9} />
    <Image id="lockImg" source="goods_json.cell_lock_png" width={24} height={24} left={9} top={8} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Name and plate are 196 wide and 10 from the right, so they begin at 392 - 206 = 186, clear of
 * the icon that ends at 172.
 */
const ROOM = 392;

const popup = (
  <Popup titleKey="handbook_title">
    <Group id="popGroup" width={ROOM} height={236}>
      <Image id="bgImg" fill />
      <Part is="ImageIcon" id="headIcon" width={150} height={150} left={22} top={26} />
      <Image id="plateImg" width={196} height={36} right={10} top={34} alpha={0.9} />
      <Label
        id="nameLab"
        style="heading"
        size={21}
        textColor={INK}
        lineSpacing={12}
        width={196}
        right={10}
        top={40}
        textAlign="center"
      />
      <Label
        id="notActLab"
        style="text"
        size={17}
        textColor={0x8a5a2c}
        width={196}
        right={10}
        top={112}
        textAlign="center"
      />
      <Part is="PowerView" id="fightView" horizontalCenter={0} bottom={10} />
    </Group>
    <Part is="GainsView" id="gainsView" />
    <Laurels id="topLab" />
    <Group id="costGroup" layout={columns({ gap: 10, align: 'middle' })}>
      <Part is="GoodsItemView" id="costItem" />
      <Label id="costLab" style="button" size={20} />
    </Group>
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="awakenBtn" kind="primary" />
      <Part is="RaiseButton" id="upgradeBtn" kind="main" width={220} />
    </Group>
  </Popup>
);

/**
 * The itemRenderer names used in the frame, HandBookBtn and HandbookCardItem, have to match keys
 * here.
 */
export const skins: Record<string, SkinData> = {
  HandbookFrame: frame,
  HandBookBtn: signTab,
  HandbookCardItem: page,
  HandbookCardPopUI: popup,
};

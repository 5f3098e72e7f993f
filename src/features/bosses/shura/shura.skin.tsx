/*
 * Lays out the page of the bosses, its two list cells and its two popups. The ids are the link to
 * the code: each must match a field declared in the class of the same skin name, or that field has
 * nothing to hold. Which of the parts are seen at a time is decided in the classes, so some of
 * them share a place here.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Chosen, Lineup, NameStrip, OnShow, Popup, RedDot } from '#widgets/look/index';
import { EDGE } from './rules.ts';

/**
 * Shared by the line and its cells. Four cells take 4 * 102 + 3 * 12 + 2 * 6 = 456, gaps and edges
 * included, so a change of width also changes how many fit.
 */
const CELL = { width: 102, height: 118 } as const;

/**
 * The goBtn and sweepBtn lie on the same spot, as __heartHandler shows just one of them. The
 * revivalBoard covers the height from 136 to 166, over the life bar in the card that starts at
 * 132, and is shown only while the boss is away; it is written after the card so that it lies on
 * top.
 */
const page = (
  <Skin>
    {/* Four of them fill it, wherever it stands. */}
    <Lineup
      itemRenderer="ShuraBossItem"
      top={0}
      right={0}
      height={CELL.height}
      layout={columns({ gap: 12, padding: EDGE })}
    />
    <Card left={0} right={0} top={132} height={84} padding={[12, 8]}>
      <Label style="text" textKey="shura_life" left={0} top={0} />
      <ProgressBar id="proBar" kind="family" left={76} right={58} top={9} />
      <Label id="proTxt" style="count" right={0} top={1} />
      <Group left={0} right={0} top={34} layout={columns({ gap: 6, align: 'middle' })}>
        <Label id="firstTxt" style="quiet" />
        <Label id="firstTxtName" style="gold" />
      </Group>
      <Scroller id="btnScroller" right={-4} width={214} top={26} height={42} vertical="off">
        <List
          id="btnList"
          itemRenderer="ShuraListItem"
          requireSelection
          layout={columns({ gap: 6, padding: 3 })}
        />
      </Scroller>
    </Card>
    <Group left={0} right={0} top={228} height={116}>
      <Card fill />
      <Label style="gold" textKey="pboss37" left={12} top={8} />
      <Part is="PreviewList" id="preGroup" left={10} width={424} top={36} />
      <Group right={6} top={0} layout={columns({ gap: 6 })}>
        <Button id="disFallBtn" kind="pill" labelKey="shura_rare" />
        <Button id="disFallBtn2" kind="pill" labelKey="pboss40" />
      </Group>
    </Group>
    <Group
      left={0}
      right={0}
      top={354}
      height={44}
      layout={columns({ gap: 10, align: 'middle', justify: 'center' })}
    >
      <Label id="activationLab" style="quiet" textKey="shura_card" />
      <Button id="activationBtn" kind="small" labelKey="pboss42" />
      <Button id="playAdBtn" kind="small" labelKey="shura_video" />
    </Group>
    <Group left={0} width={150} bottom={0} height={62}>
      <Label style="quiet" textKey="shura_tries" left={0} top={2} />
      <Label id="ppTxt" style="number" size={24} left={0} top={18} />
      <Label id="restoreTxt" style="quiet" left={0} top={44} />
    </Group>
    <Group left={156} right={0} bottom={0} height={62}>
      <Button id="goBtn" kind="main" left={0} right={0} labelKey="213" />
      <Button id="sweepBtn" kind="main" left={0} right={0} labelKey="arena13" />
    </Group>
    <Rectangle id="revivalBoard" left={6} right={6} top={136} height={30} radius={15} color={0x5a1f1c} />
    <Label id="revivalTxt" style="text" horizontalCenter={0} top={140} />
  </Skin>
);

/**
 * The order is the order of drawing: darkImg dims the figure of a master not yet reached, while
 * the name, the frame of choice and the dot come later and stay bright. The dot sticks out by 4,
 * which the padding of EDGE leaves room for at the end of the line.
 */
const master = (
  <Skin {...CELL}>
    <OnShow />
    <Part is="SubjectView" id="headImg" x={CELL.width / 2} y={84} tall={68} broad={92} />
    <Rectangle id="darkImg" fill radius={9} color={0x0f0b0c} fillAlpha={0.66} />
    <NameStrip size={16} />
    <Chosen />
    <RedDot id="redPointImg" right={-4} top={-4} />
  </Skin>
);

/**
 * Two of these fill the btnScroller exactly: 2 * 101 + 6 + 2 * 3 = 214. A wider cell or a third
 * fighter in a group makes it scroll.
 */
const level = (
  <Skin width={101} height={36}>
    <Rectangle fill radius={18} color={0x120d10} fillAlpha={0.7} lineColor={0x6b4a44} />
    <Label id="nameLab" style="text" size={16} horizontalCenter={0} verticalCenter={0} />
    <Chosen radius={18} />
    <RedDot id="redPointImg" right={-2} top={-2} />
  </Skin>
);

/**
 * Its sweepBtn is not the one of the page: that one opens this popup, this one sends the count
 * from the picker.
 */
const sweep = (
  <Popup family="battle" titleKey="arena13">
    <Label id="nameLab" style="text" width={360} textAlign="center" />
    <Part is="CountPicker" id="picker" />
    <Part is="PreviewList" id="previewList" maxWidth={360} />
    <Button id="sweepBtn" kind="primary" labelKey="arena13" />
  </Popup>
);

/**
 * The useBtn is enabled or disabled by draw() according to how many bookmarks the player owns.
 */
const bookmark = (
  <Popup titleKey="shura_tales" family="battle">
    <Part is="GoodsItemView" id="goodsItem" />
    <Label id="nameLab" style="heading" />
    <Label id="descLab" style="text" width={340} textAlign="center" />
    <Button id="useBtn" kind="primary" labelKey="shura_read" />
  </Popup>
);

/**
 * The keys are the class names of the views, so renaming a class means renaming its entry here.
 */
export const skins: Record<string, SkinData> = {
  ShuraFrame: page,
  ShuraBossItem: master,
  ShuraListItem: level,
  ShuraCountPopUI: sweep,
  TaleBookmarkPopUi: bookmark,
};

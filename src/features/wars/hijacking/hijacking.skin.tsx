/*
 * Describes as plain skin data how the hijacking window, its three tabs, the banner of a hideout
 * and the small panel on the map look. Each tree is a constant, and the record at the end files it
 * under the name by which it is found. Nothing here decides what is shown: parts carry ids,
 * through which other code fills, hides or presses them. Renaming an id therefore breaks its users
 * without a type error here. Small helpers build the groups that occur twice.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, CardGround, Chosen, color, Frame, Laurels, MainAction, RedDot } from '#widgets/look/index';

/**
 * Width of a banner and of the landscape in it; the two must agree, or the picture leaves a bare
 * edge.
 */
const WIDTH = 444;

const frame = (
  <Frame
    family="battle"
    titleKey="hijack_title"
    height={792}
    tabs
    scene={{
      view: 'banner-dead-rock-hijack',
      hours: ['dusk', 'mist', 'noon'],
      relic: 'treasure-map',
      height: 214,
    }}
  />
);

/**
 * The same element stands in two skins, the rank and the hideouts. It sits at 0, 0 of its group,
 * so the surrounding group alone decides its place.
 */
const help = <Button id="playTip" kind="round" label="?" right={0} top={0} />;

// The player's rank

const rank = (
  <Skin>
    <Card left={0} right={0} top={0} height={118} />
    <Label id="stageLab" style="heading" left={16} top={12} />
    <Part is="StarRow" id="stageRow" places={10} size={38} left={16} top={46} />
    <Label id="powerLab" style="text" left={16} top={90} />
    <Label id="chanceLab" style="gold" right={16} top={90} />
    <Group right={10} top={8}>
      {help}
    </Group>
    <Label style="heading" textKey="hijack_skills" horizontalCenter={0} top={146} />
    <Group horizontalCenter={0} top={190} layout={columns({ gap: 14 })}>
      {[1, 2, 3, 4, 5].map((skill) => (
        <Part is="HijackingSkillItem" id={`skillBtn_${skill}`} />
      ))}
    </Group>
    <Group id="nextGroup" left={0} right={0} top={296} height={118}>
      <Card fill />
      <Label style="gold" textKey="hijack_next" left={16} top={8} />
      <Label id="nextLab" style="text" lineSpacing={5} left={16} top={36} />
    </Group>
    <Laurels id="allOpenLab" textKey="hijack_all_open" size={19} horizontalCenter={0} top={336} />
    <Laurels id="topGroup" textKey="hijack_top" horizontalCenter={0} bottom={20} />
    <MainAction id="hijackingBtn" labelKey="hijack_climb">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

// Where they lie in wait

const BANNER = 72;

/**
 * Later children are drawn over earlier ones: landscape, dark veil, edge, mark of choice, then
 * beast, labels and dot. The landscape is 246 high and moved up by 112, so the banner of 72 shows
 * its strip from 112 to 184, and the clipping group cuts off the rest. The beast stands outside
 * that group and is not clipped. The lock ends at 444 - 120 = 324, left of the beast's x of 382.
 */
const banner = (
  <Skin width={WIDTH} height={BANNER}>
    <Group fill clipRadius={10} touchChildren={false}>
      <Image id="landImg" width={WIDTH} height={246} y={-112} includeInLayout={false} />
      <Rectangle fill color={0x120d10} fillAlpha={0.34} />
    </Group>
    <Rectangle fill radius={10} lineColor={color.edge} lineWidth={1.5} />
    <Chosen radius={10} />
    <Part is="SubjectView" id="beastView" tall={70} broad={96} x={382} y={BANNER - 5} />
    <Label id="nameLab" style="heading" size={24} left={16} top={10} />
    <Label id="kindLab" style="text" size={17} left={16} top={44} />
    <Group id="lockGroup" right={120} top={42} layout={columns({ gap: 6, align: 'middle' })}>
      <Image source="goods_json.cell_lock_png" width={24} height={24} />
      <Label id="lockLab" style="gold" size={17} />
    </Group>
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * The list has no height of its own, and the card below it starts at 318. Four banners take 4 × 72
 * + 3 × 7 = 309 and just fit; a fifth would reach 388 and cover the card. Price and free entry
 * both sit in the button, so the view has to choose between them.
 */
const hideouts = (
  <Skin>
    <List
      id="enemyList"
      left={0}
      top={0}
      itemRenderer="HijackingEnemyItemRenderer"
      requireSelection
      layout={rows({ gap: 7 })}
    />
    <Card left={0} right={0} top={318} height={94} />
    <Label id="spoilsLab" style="gold" size={17} left={12} top={321} maxWidth={370} />
    <Part is="PreviewList" id="previewList" left={10} width={300} top={343} />
    <Label id="timeLab" style="text" textColor={color.title} right={16} top={366} />
    <Group right={6} top={324}>
      {help}
    </Group>
    <MainAction id="challengeBtn" labelKey="hj_7">
      <Part is="CostLine" id="costLine" />
      <Label id="freeLab" style="gold" textKey="hijack_free" />
    </MainAction>
  </Skin>
);

// The strongboxes

const strip = (id: 'previewList1' | 'previewList2', textKey: PartProps<'Label'>['textKey'], top: number) => (
  <Group left={0} right={0} top={top} height={150}>
    <Card fill />
    <Label style="gold" textKey={textKey} left={14} top={8} />
    <Part is="PreviewList" id={id} left={12} right={12} width={424} top={52} />
  </Group>
);

/**
 * The strips are 150 high and start at 0 and 160, which leaves a gap of 10 and ends at 310, above
 * the label at 328. Their ids are limited to two names by the type of strip, so a third strip
 * needs that type widened.
 */
const boxes = (
  <Skin>
    {strip('previewList1', 'hijack_great', 0)}
    {strip('previewList2', 'hijack_small', 160)}
    <Label id="drawEnableNum" style="text" left={8} top={328} />
    <Group
      left={0}
      right={0}
      bottom={6}
      height={96}
      layout={columns({ gap: 12, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="drawBtn1" />
      <Part is="DrawButton" id="drawBtn2" />
      <Part is="DrawButton" id="drawBtn3" />
    </Group>
  </Skin>
);

// On the map

const line = (title: string, value: string) => (
  <Group width={118} layout={rows({ gap: 0 })}>
    <Label id={title} style="quiet" size={14} />
    <Label id={value} style="text" size={16} maxWidth={118} maxLines={1} shrinks />
  </Group>
);

/**
 * The titles carry no text key, so their wording must be set through their ids. Cost is written
 * out instead of using line, because its value is an icon with a number. Values keep to a width of
 * 118 and shrink, so that a long owner's name does not widen the panel.
 */
const stakes = (
  <Skin>
    <CardGround fillAlpha={0.7} />
    <Group layout={rows({ gap: 4, padding: 8 })}>
      {line('titleLab_1', 'ownerLab')}
      {line('titleLab_2', 'playerNumLab')}
      <Group id="costGroup" width={118} layout={rows({ gap: 0 })}>
        <Label id="titleLab_3" style="quiet" size={14} maxWidth={118} maxLines={1} shrinks />
        <Group layout={columns({ gap: 4, align: 'middle' })}>
          <Part is="ImageIcon" id="costIcon" width={20} height={20} />
          <Label id="costNumLab" style="text" size={16} />
        </Group>
      </Group>
      <Label id="titleLab_4" style="quiet" size={14} />
      <Part is="GoodsItemRenderer" id="previewItem" />
    </Group>
  </Skin>
);

/**
 * The keys are plain strings and must match the names used elsewhere: HijackingEnemyItemRenderer,
 * for one, is what the list of hideouts gives as its itemRenderer. A misspelt key passes the type
 * check, since any string is allowed.
 */
export const skins: Record<string, SkinData> = {
  HijackingFrame: frame,
  HijackingView: rank,
  HijackingMapView: hideouts,
  HijackingEnemyItemRenderer: banner,
  HijackingGoodsView: boxes,
  HijackingBelongRightView: stakes,
};

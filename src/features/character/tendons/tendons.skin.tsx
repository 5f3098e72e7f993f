/*
 * Declares the layouts of the tendon pages, the star cell, the frame and the bonus popup as plain
 * data, collected at the end in one record keyed by name. Both pages are built alike: a selectable
 * list on top, a pointList whose cells sit at fixed coordinates, a now-and-next part, a card and a
 * raise button from the shared foot. Nothing here holds state or reacts to taps. The ids are what
 * the page code and the tests find the parts by, so renaming one breaks them.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { Card, Frame, familyColor, MainAction, Popup, Ring } from '#widgets/look/index';

/**
 * Everything below the ring on the first page is placed from this height, so a change here moves
 * all of it.
 */
const RING = 316;
/**
 * BODY is laid out for this width: its middle points have x 222, half of 444. BEAST also ends 34
 * short of it, at x 410.
 */
const WIDE = 444;
/** Seven points up the body, within the ring. */
const BODY = [146, 186, 222, 204, 298, 186, 318, 134, 222, 138, 126, 134, 222, 78];
/** The back of a beast: the grades of a stage. */
const BEAST = Array.from({ length: 11 }, (_, i) => [
  34 + 37.6 * i,
  Math.round(66 - 34 * Math.sin(0.2 + i * 0.75)),
]);
/**
 * The y values of BEAST stay within 66 plus or minus 34, so between 32 and 100, which leaves at
 * least 32 free above and below.
 */
const BEAST_HEIGHT = 132;
const NOW_NEXT = 62;
/**
 * With these numbers the now-and-next part starts at 316 + 8 = 324 and ends at 386, and the series
 * card starts at 394.
 */
const GAP = 8;

/**
 * The group has no size and serves as an origin at half the cell's width, so shapes placed from
 * minus half their size are centred on it: the halo runs from -17 to 17, the star from -9 to 9. A
 * radius of half the side makes each square a circle. Keep these pairs in step when resizing.
 */
const starCell = (
  <Skin width={92} height={58}>
    <Group x={46} y={24} width={0} height={0} touchEnabled={false} touchChildren={false}>
      <Path id="wayPath" lineWidth={2.5} lineAlpha={0.7} />
      <Rectangle
        id="haloRect"
        x={-17}
        y={-17}
        width={34}
        height={34}
        radius={17}
        color={0x7fc0ff}
        fillAlpha={0.35}
      />
      <Rectangle id="starRect" x={-9} y={-9} width={18} height={18} radius={9} gradient="out" lineWidth={2} />
    </Group>
    <Label id="nameLab" style="quiet" size={14} horizontalCenter={0} />
  </Skin>
);

/** What the chosen one gives now and a level on, and what raises it. */
const foot = (button: string) => (
  <MainAction is="RaiseButton" id={button} labelKey="public008" holds>
    <Part is="CostLine" id="costLine" />
  </MainAction>
);

/**
 * The series card (top 394) and descLab (top 386) share the same space, so only one of them can be
 * readable at a time. The description is the text of a tendon that is still locked, when the raise
 * button is hidden.
 */
const view = (
  <Skin width={WIDE}>
    <Ring id="itemList" height={RING} requireSelection>
      <List id="pointList" fill touchEnabled={false} touchChildren={false} layout={spots(BODY)} />
    </Ring>
    <Part is="WarOrderButton" id="advanceBtn" warOrder={17} left={-2} top={-4} />
    <Part is="NowNext" id="nowNext" left={0} right={0} top={RING + GAP} height={NOW_NEXT} />
    <Card id="seriesCard" left={0} right={0} top={RING + NOW_NEXT + 2 * GAP} height={60} padding={[12, 6]}>
      <Group left={0} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="seriesLab" style="gold" />
        <Label id="bonusLab" style="text" size={16} maxLines={1} maxWidth={330} />
      </Group>
      <Button id="iconbtn" labelKey="public117" kind="small" right={0} verticalCenter={0} />
    </Card>
    <Label
      id="descLab"
      style="text"
      size={20}
      textAlign="center"
      left={20}
      right={20}
      top={RING + NOW_NEXT + GAP}
    />
    {foot('activationBtn')}
  </Skin>
);

/**
 * BEAST holds pairs, and spots takes one flat row of x and y, hence flat(). The offsets keep gaps
 * of 8: the trail card ends at 106 + 172 = 278, the next part runs from 286 to 362, and the last
 * card starts at 370. All of them follow BEAST_HEIGHT.
 */
const wild = (
  <Skin width={WIDE}>
    <List id="itemList" requireSelection horizontalCenter={0} top={6} layout={columns({ gap: 30 })} />
    <Card left={0} right={0} top={106} height={BEAST_HEIGHT + 40} padding={[0, 0]}>
      <Label id="currAttrTitleLab" style="heading" horizontalCenter={0} top={10} />
      <List
        id="pointList"
        left={0}
        top={34}
        width={WIDE}
        height={BEAST_HEIGHT}
        touchEnabled={false}
        touchChildren={false}
        layout={spots(BEAST.flat())}
      />
    </Card>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={BEAST_HEIGHT + 154} height={76} />
    <Card left={0} right={0} top={BEAST_HEIGHT + 238} height={60} padding={[12, 6]}>
      <Label id="attrLab" style="text" left={0} right={110} verticalCenter={0} />
      <Button id="attrBtn" labelKey="public117" kind="small" right={0} verticalCenter={0} />
    </Card>
    {foot('upgradeBtn')}
  </Skin>
);

const WIDTH = 368;

/**
 * The ids are parameters because the popup holds this card twice, for the current and the next
 * stage, and each label needs an id of its own. The text is 24 narrower than the card, twice the
 * padding of 12.
 */
const bonus = (title: string, state: string, attributes: string) => (
  <Card width={WIDTH} padding={[12, 10]} layout={rows({ gap: 6 })}>
    <Group layout={columns({ gap: 10, align: 'middle' })}>
      <Label id={title} style="heading" size={20} />
      <Label id={state} style="quiet" />
    </Group>
    <Label id={attributes} style="text" width={WIDTH - 24} lineSpacing={3} />
  </Card>
);

/**
 * The keys are the names that views are opened by, as in popupByName with TendonsOtherAttrView.
 * The second bonus card has its own group there so that it can be taken out whole when no stage
 * follows.
 */
export const skins: Record<string, SkinData> = {
  TendonsFrame: (
    <Frame
      family="realm"
      scene={{ view: 'mist-pine-rock-meridians', height: 168, relic: 'meridian' }}
      titleKey="tendons_title"
      height={734}
      tabs
    />
  ),
  StarCell: starCell,
  TendonsView: view,
  WildTendonsView: wild,
  TendonsOtherAttrView: (
    <Popup titleKey="tendons11">
      <Label id="nameLab" style="text" textColor={familyColor.accent} width={WIDTH} textAlign="center" />
      {bonus('currStageTxt', 'currActiveTxt', 'currAttrTxt_1')}
      <Group id="nextGroup" width={WIDTH}>
        {bonus('nextStageTxt', 'nextActiveTxt', 'nextAttrTxt_1')}
      </Group>
    </Popup>
  ),
};

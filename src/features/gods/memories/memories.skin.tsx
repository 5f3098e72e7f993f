/*
 * Lays out the memories frame, its popups and two popups of the forms, and exports them under the
 * names of their views. The markup carries ids, sizes and text keys but no behaviour; the views
 * fill the parts by id. Small helpers build the repeated pairs of labels, and the shared constants
 * keep the areas of the frame and the widths of the popups in step.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons } from '#widgets/growth/looks/index';
import { Card, color, Frame, Gallery, MainAction, NextArrow, Popup, Showcase } from '#widgets/look/index';

/** Of the room under the scene, and of the line of cards in it. */
const BODY = 388;
/**
 * Used from both sides so that the areas meet: in a body 388 high, the gallery's bottom of 388 -
 * 152 = 236 puts its lower edge at 152, which is where the two groups below it begin.
 */
const CARDS = 152;
/**
 * Width of the content in most popups here. The popup itself is 28 wider, 420 in all.
 */
const ROOM = 392;

/** A name with its bar. */
const Need = ({ label, bar }: { label: string; bar: string }) => (
  <Group height={44}>
    <Label id={label} style="text" size={18} left={0} top={0} />
    <ProgressBar id={bar} kind="thin" left={0} right={0} bottom={4} />
  </Group>
);

/**
 * The remaining properties are spread last and pin the block to the left or the right edge, so two
 * of them can stand on either side of the arrow.
 */
const Level = ({ label, text, ...place }: { label: string; text: string; left?: number; right?: number }) => (
  <Group width={180} verticalCenter={0} layout={rows({ gap: 4, align: 'center' })} {...place}>
    <Label id={label} style="number" size={24} />
    <Label id={text} style="text" size={17} />
  </Group>
);

/**
 * needGroup and skillGroup take the same room under the gallery. skillGroup starts hidden so that
 * the two don't lie over each other before a view has chosen between them.
 */
const frame = (
  <Frame
    family="realm"
    scene={{ view: 'mist-willow-rocks-memories', height: LAND_HEIGHT }}
    titleKey="memories_title"
    height={BODY + LAND_HEIGHT + 32}
  >
    <SceneButtons>
      <Button id="showBtn" kind="entry" labelKey="memories_show" />
      <Button id="helpBtn" kind="entry" labelKey="harry9" />
    </SceneButtons>
    <Gallery id="itemList" itemRenderer="AbhijnanaItem" bottom={BODY - CARDS} />
    <Group id="needGroup" fill top={CARDS}>
      <Card left={0} right={0} top={0} padding={[16, 12]} layout={rows({ gap: 8, align: 'justify' })}>
        <Label textKey="memories_wakes" style="gold" size={17} />
        <Need label="godLab" bar="godBar" />
        <Need label="flashLab" bar="flashBar" />
      </Card>
      <MainAction is="RaiseButton" id="wakeBtn" labelKey="memories_wake" />
    </Group>
    <Group id="skillGroup" fill top={CARDS} visible={false}>
      <Card left={0} right={0} top={0} height={120} padding={[12, 8]}>
        <Level label="nowLab" text="nowTxt" left={0} />
        <NextArrow id="arrowImg" size={30} horizontalCenter={0} verticalCenter={0} />
        <Level label="nextLab" text="nextTxt" right={0} />
      </Card>
      <MainAction is="RaiseButton" id="upBtn" labelKey="422">
        <Group layout={rows({ gap: 2 })}>
          <Label textKey="memories_points" style="quiet" />
          <Label id="pointsLab" style="text" size={20} bold />
        </Group>
      </MainAction>
    </Group>
  </Frame>
);

/**
 * The picture is 690 wide in a clipped room of 392, so being centred it loses 149 on either side.
 * avaGroup has no size of its own: it is a point, 40 above the lower edge, where a figure can be
 * placed.
 */
const show = (
  <Popup titleKey="memories_title" width={ROOM + 28}>
    <Group width={ROOM} height={380}>
      <Group fill clipRadius={10} touchEnabled={false}>
        <Image
          id="bgImg"
          source="scene/moon-willow-rocks-memory.jpg"
          height={380}
          width={690}
          horizontalCenter={0}
        />
        <Group id="avaGroup" horizontalCenter={0} bottom={40} width={0} height={0} />
      </Group>
    </Group>
    <Button id="skillBtn" kind="main" width={260} labelKey="memories_change" />
  </Popup>
);

/**
 * A bare skin without popup frame or button, holding just the point where the figure stands.
 */
const change = (
  <Skin width={400} height={400}>
    <Group id="avaGroup" horizontalCenter={0} bottom={100} width={0} height={0} touchEnabled={false} />
  </Skin>
);

/**
 * The picture is 216 high and moved up by 40 in a window of 150, so 40 are cut off above and 26
 * below. It has no source here; the view has to set one.
 */
const help = (
  <Popup titleKey="harry9" width={ROOM + 28}>
    <Group width={ROOM} height={150} clipRadius={10}>
      <Image id="bgImg" width={ROOM} height={216} y={-40} />
    </Group>
    <Label textKey="memories_rules" style="text" size={18} width={ROOM} lineSpacing={5} />
  </Popup>
);

/**
 * The ids have to match the fields that FlashMainMajView declares. effectGroup takes no touches,
 * so an effect playing there doesn't catch taps.
 */
const strike = (
  <Popup titleKey="form_strike" width={ROOM + 28}>
    <Showcase family="realm" view="mist-rocks-pagoda-strike" width={ROOM} height={230}>
      <Group id="effectGroup" right={10} top={10} width={200} height={200} touchEnabled={false} />
      <Button id="playBtn" kind="small" labelKey="form_see" left={10} bottom={10} />
    </Showcase>
    <Group width={ROOM} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="ImageIcon" id="skillIcon" width={72} height={72} />
      <Group layout={rows({ gap: 4 })}>
        <Label id="skillName" style="heading" size={22} />
        <Label id="gradeLab" style="quiet" size={16} />
      </Group>
    </Group>
    <Card width={ROOM} padding={[12, 10]} layout={rows({ gap: 4 })}>
      <Label id="currLab" style="gold" />
      <Label id="currAttrLab" style="text" width={ROOM - 24} />
    </Card>
  </Popup>
);

const attributes = (
  <Popup titleKey="flash02" width={340}>
    <Label id="currLab" style="text" size={18} width={280} lineSpacing={6} textColor={color.text} />
  </Popup>
);

/**
 * The keys are names of views, such as FlashMainMajView. A view renamed alone would no longer
 * match its skin.
 */
export const skins: Record<string, SkinData> = {
  AbhijnanaView: frame,
  AbhijnanaShowPopUi: show,
  AbhijnanaPayPopUi: change,
  AbhijnanaHelpPopUi: help,
  FlashMainMajView: strike,
  FlashAttrView: attributes,
};

/*
 * Describes the look of the token panel, the attribute popup and the star popup as skin data. The
 * ids tie it to the code: those written in the panel are the names of fields that CpTokenView
 * declares, so renaming one means renaming both. The panel is stacked from the top by a few
 * constants, and its lower part holds two groups in the same place, of which the view shows one at
 * a time.
 */
import {
  Button,
  columns,
  Group,
  Label,
  Part,
  type PartData,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { RaiseLook } from '#widgets/growth/looks/index';
import { Card, color, Lineup, Popup, Showcase } from '#widgets/look/index';

/**
 * The offsets below are counted from this height: the buttons start 8 further down, at 270.
 */
const SCENE = 262;
const WAYS = 42;
/**
 * The cards start at 262 + 42 + 14 = 318 and end at 464.
 */
const LINE = 146;
/**
 * This comes to 472. The 22 is the sum of the gaps: 8 above the buttons, 6 between buttons and
 * cards, and 8 below the cards. A changed offset in the view has to be matched here, or the lower
 * part overlaps the cards or drifts away from them.
 */
const LEVEL = SCENE + WAYS + LINE + 22;

/** Whose stars they are, and how many. */
const Stars = ({ id, textKey }: { id: string; textKey: PartProps<'Label'>['textKey'] }): PartData => (
  <Group layout={columns({ gap: 8, align: 'middle' })}>
    <Label textKey={textKey} style="text" size={16} width={64} />
    <Part is="StarRow" id={id} places={5} size={20} />
  </Group>
);

/**
 * levelGroup and activationGroup both reach from LEVEL to the bottom and would cover each other;
 * updateView shows one and hides the other. Their cards end 72 above the foot, which leaves room
 * for the cost and the buttons. In that strip levelBtn ends at 112 + 126 = 238, 10 before autoBtn.
 * The panel behind the stars takes no touches itself, so it doesn't catch taps meant for the scene
 * under it.
 */
const view = (
  <Skin>
    <Showcase family="companions" view="dusk-pavilion-willow-lantern-keepsakes" height={SCENE}>
      <Group left={10} top={10} touchEnabled={false}>
        <Rectangle fill radius={10} color={color.card} fillAlpha={0.66} />
        <Group layout={rows({ gap: 4, padding: { left: 12, right: 12, top: 8, bottom: 8 } })}>
          <Stars id="ownStars" textKey="Cp1" />
          <Stars id="loveStars" textKey="Cp2" />
        </Group>
      </Group>
      <Button id="helpBtn" kind="round" label="?" right={8} top={8} />
    </Showcase>
    <Group left={0} right={0} top={SCENE + 8} height={WAYS} layout={columns({ gap: 8, align: 'middle' })}>
      <Button id="skillBtn" kind="small" labelKey="tokens_skill" percentWidth={25} />
      <Button id="attrBtn" kind="small" labelKey="tokens_gives" percentWidth={25} />
      <Button id="showBtn" kind="small" labelKey="tokens_show" percentWidth={25} />
      <Button id="myTokenBtn" kind="small" labelKey="tokens_star" percentWidth={25} />
    </Group>
    <Lineup left={0} right={0} top={SCENE + WAYS + 14} height={LINE} itemRenderer="GalleryCell" />
    <Group id="levelGroup" left={0} right={0} top={LEVEL} bottom={0}>
      <Card left={0} right={0} top={0} bottom={72} padding={[14, 10]}>
        <Label textKey="tokens_together" style="heading" size={19} />
        <Label id="levelLab" style="gold" size={19} right={0} />
        <ProgressBar id="stepBar" left={0} right={0} top={30} />
        <Part is="NowNext" id="nowNext" left={-8} right={-8} bottom={-4} />
      </Card>
      <Part is="CostLine" id="costLine" left={2} bottom={18} />
      <Part
        is="RaiseButton"
        id="levelBtn"
        kind="plain"
        labelKey="public008"
        left={112}
        width={126}
        bottom={8}
      />
      <Part is="RaiseButton" id="autoBtn" kind="main" labelKey="public051" left={248} right={0} bottom={2} />
    </Group>
    <Group id="activationGroup" left={0} right={0} top={LEVEL} bottom={0}>
      <Card
        left={0}
        right={0}
        top={0}
        bottom={72}
        padding={[14, 14]}
        layout={rows({ gap: 10, align: 'center' })}
      >
        <Label textKey="cpToken2" style="heading" size={21} />
        <Label
          textKey="tokens_promise"
          style="text"
          size={17}
          width={400}
          textAlign="center"
          lineSpacing={5}
        />
        <Label id="priceLab" style="gold" size={17} />
      </Card>
      <Group
        left={0}
        right={0}
        bottom={2}
        height={58}
        layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
      >
        <Button id="rechargeBtn" kind="gold" labelKey="funny62" />
        <Button id="activateBtn" kind="main" labelKey="public012" minWidth={230} />
      </Group>
    </Group>
  </Skin>
);

const GIVES = 360;

/**
 * The text is 360 - 32 = 328 wide, the card less its side padding of 16 on either side; a changed
 * padding needs a changed width. The second label has an id and no text, which is left for the
 * view to set.
 */
const Given = ({ id, textKey }: { id: string; textKey: PartProps<'Label'>['textKey'] }): PartData => (
  <Card width={GIVES} padding={[16, 12]} layout={rows({ gap: 8 })}>
    <Label textKey={textKey} style="gold" size={19} />
    <Label id={id} style="text" size={17} width={GIVES - 32} lineSpacing={6} />
  </Card>
);

/**
 * The heading cpToken3 serves twice, as the popup's title and above the player's own share.
 */
const attributes = (
  <Popup titleKey="cpToken3">
    <Given id="ownLab" textKey="cpToken3" />
    <Given id="loveLab" textKey="cpToken11" />
  </Popup>
);

/**
 * The keys are the names of the view classes. The star popup takes the common raise layout and
 * adds just its title and background.
 */
export const skins: Record<string, SkinData> = {
  CpTokenView: view,
  CpTokenAttrView: attributes,
  CpTokenUpStarView: RaiseLook({
    titleKey: 'public103',
    family: 'companions',
    view: 'dusk-willow-lantern-star',
  }),
};

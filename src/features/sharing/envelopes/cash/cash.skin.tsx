/*
 * Describes the look of the seven views of the cash envelopes as plain data, which the table at
 * the end files under their class names. The views fill it with life through two kinds of names:
 * part ids, which match their declared fields, and states such as 'open' or 'missed', which match
 * the skinState they set. Texts and visibility that depend on the player are left to the views.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color, Frame, Laurels, MainAction, Popup, redPaper as paper, RedDot } from '#widgets/look/index';

const frame = (
  <Frame
    family="clan"
    scene={{
      view: 'gate-peach-cash',
      hours: ['noon', 'dusk'],
      height: 170,
      relic: 'coins',
      nameKey: 'cash_scene',
    }}
    titleKey="cash_title"
    height={680}
    tabs
  >
    <Label
      textKey="cash_play"
      style="quiet"
      horizontalCenter={0}
      bottom={-8}
      width={440}
      textAlign="center"
      maxLines={1}
      shrinks
    />
  </Frame>
);

/**
 * The lists name no item renderer, since the view sets it. With items 100 wide and gaps of 12,
 * three take 324 and four take 436, so the shorter row is centred above the longer one.
 */
const days = (
  <Skin>
    <Group left={0} right={0} top={2} layout={rows({ gap: 10, align: 'center' })}>
      <List id="firstList" layout={columns({ gap: 12 })} />
      <List id="secondList" layout={columns({ gap: 12 })} />
      <Label id="totalLab" style="gold" size={20} />
    </Group>
    <Group left={0} right={0} bottom={18} height={62}>
      <MainAction id="getBtn" />
    </Group>
  </Skin>
);

/**
 * The flap below is drawn with fixed numbers for a width of 100, so a new width here needs a new
 * path too. Its curve runs from height 34 through the control point at 76 and is deepest in the
 * middle, at (34 + 2 * 76 + 34) / 4 = 55.
 */
const DAY = { width: 100, height: 118 } as const;

/** A small envelope: its flap goes up once it is opened. */
const day = (
  <Skin {...DAY}>
    <Group fill states={{ missed: { alpha: 0.45 } }} touchChildren={false}>
      <Rectangle
        fill
        radius={10}
        color={paper.from}
        colorTo={paper.to}
        lineColor={paper.line}
        lineWidth={1.5}
        states={{
          today: { lineColor: 0xffffff, lineWidth: 2.5 },
          open: { color: 0x4a3030, colorTo: 0x2e1d22 },
        }}
      />
      <Group fill clipRadius={9} states={{ open: { visible: false } }}>
        <Path d="M0 0 H100 V34 Q50 76 0 34 Z" color={paper.light} lineColor={paper.line} lineWidth={1.5} />
      </Group>
      <Label id="moneyLab" style="number" size={28} textColor={paper.line} horizontalCenter={0} top={32} />
      <Label id="dayLab" style="text" bold textColor={paper.ink} horizontalCenter={0} bottom={10} />
    </Group>
    <RedDot id="redImg" />
  </Skin>
);

/**
 * The button and the taken mark share the same place at the bottom; the view shows one of them at
 * a time, depending on xjhbc. The small pack button sits beside the count and is switched
 * separately.
 */
const pack = (
  <Skin>
    <Group left={0} right={0} top={10} layout={rows({ gap: 16, align: 'center' })}>
      <Image source="relic/envelope.png" width={150} height={150} touchEnabled={false} />
      <Label textKey="qqCou_20" style="text" size={20} />
      <Label textKey="cash_how" style="quiet" width={380} textAlign="center" />
      <Group layout={columns({ gap: 14, align: 'middle' })}>
        <Label id="countLab" style="gold" />
        <Button id="packBtn" kind="small" labelKey="cash_pack" />
      </Group>
    </Group>
    <Group left={0} right={0} bottom={18} height={62}>
      <MainAction id="getBtn" />
      <Laurels id="takenLab" textKey="qqCou_8" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Flap and seal both take their middle from this width: the curve's control point lies at 170, and
 * the seal starts at 170 - 58 = 112.
 */
const W = 340;
/**
 * Sets the depth of the flap. Its sides end at 190 - 50 = 140 and the control point lies at 190 +
 * 60 = 250, so the curve reaches (140 + 2 * 250 + 140) / 4 = 195 in the middle. That is FLAP + 5
 * for every value, and the seal uses the same sum as its centre, so its top is at 195 - 58 = 137.
 * Changing one of the offsets moves the tip away from the seal.
 */
const FLAP = 190;
/** On the tip of the flap. */
const SEAL = 116;

/** Today's envelope in large. */
const envelope = (
  <Skin width={W} height={440}>
    <Group fill palette="clan">
      <Group fill clipRadius={18}>
        <Rectangle fill color={paper.from} colorTo={paper.to} />
        <Path
          d={`M0 0 H${W} V${FLAP - 50} Q${W / 2} ${FLAP + 60} 0 ${FLAP - 50} Z`}
          color={paper.light}
          lineColor={paper.line}
          lineWidth={2}
          states={{ open: { visible: false } }}
        />
      </Group>
      <Rectangle fill radius={18} lineColor={paper.line} lineWidth={2} touchEnabled={false} />
      <Group
        x={W / 2 - SEAL / 2}
        y={FLAP + 5 - SEAL / 2}
        width={SEAL}
        height={SEAL}
        touchEnabled={false}
        states={{ open: { visible: false } }}
      >
        <Rectangle
          fill
          radius={SEAL / 2}
          color={0xf3cf7a}
          colorTo={0xb9822e}
          lineColor={0x7c2a1c}
          lineWidth={3}
        />
        <Image source="relic/coins.png" width={84} height={84} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Group id="effectGroup" fill touchEnabled={false} touchChildren={false} showIn="open" />
      <Label
        id="hintLab"
        textKey="cash_open"
        style="heading"
        textColor={paper.ink}
        horizontalCenter={0}
        top={280}
        states={{ open: { visible: false } }}
      />
      <Group fill showIn="open" touchChildren={false}>
        <Label id="stateLab" style="heading" horizontalCenter={0} top={62} />
        <Label textKey="qqCou_2" style="text" textColor={paper.ink} horizontalCenter={0} top={98} />
        <Group horizontalCenter={0} top={150} layout={columns({ gap: 8, align: 'bottom' })}>
          <Label id="moneyLab" style="number" size={72} textColor={paper.line} />
          <Label textKey="qqCou_1" style="heading" textColor={paper.ink} />
        </Group>
        <Label
          textKey="cash_play"
          style="text"
          textColor={paper.ink}
          width={280}
          textAlign="center"
          horizontalCenter={0}
          bottom={30}
        />
      </Group>
      <Button id="closeBtn" kind="close" right={-7} top={-22} />
    </Group>
  </Skin>
);

/**
 * The picture is larger than its frame on purpose: 472 against 410 cuts 31 off each side, and 260
 * against 220, aligned at the bottom, cuts 40 off the top. The figure stands in the middle at 205.
 * In the last row the view shows the buy button, the claim button or the taken mark by the pack's
 * status, and it replaces the buy button's label with one that names the price.
 */
const gift = (
  <Popup family="clan" titleKey="cash_pack" width={440}>
    <Group width={410} height={220} clipRadius={10}>
      <Image
        source="scene/peach-pavilion-lantern-pack.jpg"
        width={472}
        height={260}
        horizontalCenter={0}
        bottom={0}
        includeInLayout={false}
      />
      <Part is="SubjectView" id="figureView" x={205} y={204} tall={170} broad={240} />
    </Group>
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 14 })} />
    <Group width={380} height={34}>
      <Label id="leftLab" style="text" />
      <Label id="proLab" style="quiet" right={0} />
      <ProgressBar id="proBar" kind="gold" left={0} right={0} top={24} />
    </Group>
    <Label id="noteLab" textKey="qqCou_17" style="quiet" />
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="goBtn" kind="small" labelKey="cash_way" />
      <Button id="buyBtn" kind="gold" labelKey="oneyuan1" />
      <Button id="getBtn" kind="primary" labelKey="104" />
      <Laurels id="getImg" textKey="qqCou_8" />
    </Group>
  </Popup>
);

/**
 * The three pictures have no source here; the popup sets them in initView. The background is 762
 * wide in a frame of 420, so 171 is cut off each side. The light square must come before the code,
 * or it would cover it, and it leaves a margin of (252 - 220) / 2 = 16 around it. The close
 * picture likewise lies over its button.
 */
const code = (
  <Skin width={420} height={420}>
    <Group fill clipRadius={14}>
      <Part is="ImageIcon" id="bgImg" width={762} height={420} horizontalCenter={0} includeInLayout={false} />
    </Group>
    <Rectangle fill radius={14} lineColor={color.edge} lineWidth={2} touchEnabled={false} />
    <Rectangle
      width={252}
      height={252}
      radius={12}
      color={0xfbf6e6}
      horizontalCenter={0}
      verticalCenter={0}
    />
    <Part is="ImageIcon" id="codeImg" width={220} height={220} horizontalCenter={0} verticalCenter={0} />
    <Group horizontalCenter={0} bottom={26} height={36}>
      <Rectangle fill radius={18} color={0x141c28} fillAlpha={0.85} />
      <Label textKey="cash_scan" style="text" left={18} right={18} verticalCenter={0} />
    </Group>
    <Group right={-12} top={-12} width={46} height={46}>
      <Button id="closeBtn" kind="round" fill />
      <Part is="ImageIcon" id="closeImg" width={24} height={24} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * The keys are the exact class names, and popupByName is called with three of them as plain
 * strings. Renaming a class therefore also means changing its key here and those strings, which
 * the type Record<string, SkinData> does not check.
 */
export const skins: Record<string, SkinData> = {
  QQRedEnvelopesPopUi: frame,
  QQRedEnvelopesSignInView: days,
  QQRedEnvelopesItem: day,
  QQRedEnvelopesCashView: pack,
  QQRedEnvelopesTips: envelope,
  QQOneYuanGiftPackagePopUi: gift,
  RedBagVekPopUi: code,
};

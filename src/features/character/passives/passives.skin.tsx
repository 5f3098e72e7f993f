/*
 * Describes the page of passive skills, one item of its gallery, the popup with a skill's details,
 * and a row of that popup's stage list. The ids are the names by which code reaches the parts, as
 * the tests do with tabBtn1, itemList and levelUpBtn, so renaming one here breaks such uses.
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
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import {
  Card,
  color,
  GALLERY,
  Gallery,
  NameStrip,
  NextArrow,
  OnShow,
  Popup,
  RedDot,
} from '#widgets/look/index';

/**
 * Heights of the realm card, the tabs and the strip for the buttons below, then the width of the
 * tab row. The positions in the page are worked out from these, so a change moves the neighbours
 * along.
 */
const REALM = 104;
const TABS = 38;
const ACTION = 70;
const WIDE = 444;

/**
 * The tabs start 8 below the card, at 112, and end at 150; the gallery starts at 104 + 38 + 18 =
 * 160, which leaves a gap of 10. It stops 70 above the bottom, where the power display and the
 * button for raising all have their place. The four tabs share the width less three gaps of 6:
 * (444 - 18) / 4 = 106.5 each.
 */
const view = (
  <Skin>
    <Card left={0} right={0} top={0} height={REALM} padding={[12, 8]}>
      <Group left={0} top={0} layout={rows({ gap: 2 })}>
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Label id="realmNameLab" style="heading" />
          <Label id="notActiveLab" textKey="public010" style="quiet" />
        </Group>
        <Label id="realmDescLab" style="quiet" />
        <Label id="realmAttrLab" style="text" size={16} />
      </Group>
      <Group right={0} top={0} layout={columns({ gap: 6, align: 'middle' })}>
        <Button id="playBtn" kind="small" labelKey="passives_show" />
        <Button id="goalBtn" kind="small" labelKey="passives_goal" />
        <Part is="RaiseButton" id="advanceBtn" kind="smallPrimary" labelKey="passives_advance" />
      </Group>
      <ProgressBar id="realmBar" left={0} right={0} bottom={0} />
    </Card>
    <Group left={0} top={REALM + 8} width={WIDE} layout={columns({ gap: 6 })}>
      {([1, 2, 3, 4] as const).map((tab) => (
        <ToggleButton
          id={`tabBtn${tab}`}
          kind="choice"
          width={(WIDE - 18) / 4}
          height={TABS}
          labelKey={`passives_kind_${tab}`}
        />
      ))}
    </Group>
    <Gallery
      id="itemList"
      itemRenderer="EncircleItem"
      requireSelection={false}
      top={REALM + TABS + 18}
      bottom={ACTION}
    />
    <Part is="PowerView" id="fightView" left={0} bottom={16} />
    <Part
      is="RaiseAllButton"
      id="upgradeBtn"
      kind="main"
      labelKey="public051"
      left={176}
      right={0}
      bottom={0}
    />
  </Skin>
);

/** The goods for a raise: the light bar is all of them, the full one the skill's own. */
const Stock = (place: { left: number; right: number; bottom?: number; top?: number }) => (
  <Group height={18} {...place} touchChildren={false}>
    <ProgressBar id="totalBar" kind="gold" left={0} right={0} bottom={0} height={8} />
    <ProgressBar id="ownBar" fill alpha={0.9} />
  </Group>
);

/**
 * The parts are drawn in the order written, so the half-transparent mask dims the icon, while the
 * stock bars, the name and the red dot stay bright above it. The mask takes no touches, so a tap
 * on it still reaches the item.
 */
const item = (
  <Skin width={GALLERY.width} height={GALLERY.height}>
    <OnShow id="groundRect" />
    <Part is="ImageIcon" id="iconImg" width={66} height={66} horizontalCenter={0} top={8} />
    <Rectangle
      id="maskImg"
      left={1.5}
      right={1.5}
      top={1.5}
      bottom={29}
      radius={8}
      color={0x0a0f14}
      fillAlpha={0.45}
      touchEnabled={false}
    />
    <Stock left={8} right={8} bottom={33} />
    <NameStrip />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Inner width shared by the popup's cards and groups. The stage rows are 24 narrower, 352, as they
 * sit inside a card.
 */
const POPUP = 376;

/**
 * The present attributes stand left of the arrow and the next ones right of it. The latter are
 * grouped under nextGroup, so that they can be addressed as one, caption included. The stock bars
 * have the same ids as in the gallery item, because both skins take them from Stock.
 */
const details = (
  <Popup titleKey="passives_details">
    <Card width={POPUP} height={84}>
      <Part is="GoodsItemView" id="goodsItem" left={0} verticalCenter={0} />
      <Group left={76} right={0} top={0} layout={rows({ gap: 4 })}>
        <Label id="nameLab" style="heading" />
      </Group>
      <Stock left={76} right={0} bottom={4} />
    </Card>
    <Group width={POPUP} layout={rows({ gap: 6 })}>
      <Label textKey="role3" style="gold" />
      <Group layout={columns({ gap: 12, align: 'middle' })}>
        <Group layout={rows({ gap: 2 })}>
          <Label textKey="skill056" style="quiet" />
          <Label id="currAttrLab" style="text" />
        </Group>
        <NextArrow id="arrowImg" size={22} />
        <Group id="nextGroup" layout={rows({ gap: 2 })}>
          <Label textKey="skill057" style="quiet" />
          <Label id="nextAttrLab" style="text" textColor={color.good} />
        </Group>
      </Group>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="tagTitleLab" style="gold" />
        <Label id="tagLab" style="text" />
      </Group>
    </Group>
    <Card width={POPUP}>
      <List id="stageList" itemRenderer="EncircleDetailsItem" layout={rows({ gap: 4 })} />
    </Card>
    <Group layout={columns({ gap: 12 })}>
      <Button id="obtainBtn" labelKey="skill007" />
      <Part is="RaiseButton" id="levelUpBtn" kind="primary" labelKey="public008" />
    </Group>
  </Popup>
);

const stage = (
  <Skin width={POPUP - 24} height={24}>
    <Label id="attrLab" style="text" size={16} verticalCenter={0} />
    <Label id="stateLab" style="quiet" right={0} verticalCenter={0} />
  </Skin>
);

/**
 * The lists above name their renderers with the same strings as two of these keys, EncircleItem
 * and EncircleDetailsItem, so the names have to change together.
 */
export const skins: Record<string, SkinData> = {
  EncircleView: view,
  EncircleItem: item,
  EncircleDetailsFrame: details,
  EncircleDetailsItem: stage,
};

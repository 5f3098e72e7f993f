/*
 * Lays out the food frame and the popup in which a food is eaten. The ids are the link to the
 * code: each matches a field that FoodFrame or FoodUseView declares, so renaming one means
 * renaming both. Positions in the frame are added up from the shared heights, while the popup
 * stacks its parts.
 */
import {
  columns,
  Group,
  Label,
  Part,
  ProgressBar,
  rows,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, Frame, Gallery, MainAction, Popup } from '#widgets/look/index';

/**
 * The width shared by the tabs: less three gaps of 6, each gets (444 - 18) / 4 = 106.5.
 */
const WIDE = 444;
const RANK = 76;
const TABS = 38;
const GAP = 10;

/**
 * The gallery starts below the rank card, the tabs and two gaps: 76 + 38 + 20 = 134. It needs no
 * selection, because FoodFrame sets the index to -1 after each filling. Both main actions are laid
 * out, and FoodFrame shows one at a time.
 */
const frame = (
  <Frame
    family="realm"
    scene={{ view: 'dawn-pavilion-willow-kitchen', relic: 'dumplings' }}
    titleKey="food_title"
    height={796}
  >
    <Card left={0} right={0} top={0} height={RANK} padding={[12, 8]}>
      <Part is="ImageIcon" id="titleImg" width={48} height={48} left={0} verticalCenter={0} />
      <Group left={60} right={134} verticalCenter={0} layout={rows({ gap: 6 })}>
        <Group percentWidth={100} height={24}>
          <Label id="levelLab" style="heading" size={20} />
          <Label id="proLab" style="text" size={16} right={0} bottom={0} />
        </Group>
        <ProgressBar id="proBar" kind="thin" percentWidth={100} />
      </Group>
      <Group id="rewardGroup" right={0} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
        <Label textKey="food22" style="quiet" width={62} textAlign="right" />
        <Part is="GoodsItemView" id="rewardItem" width={50} height={50} />
      </Group>
    </Card>
    <Group left={0} top={RANK + GAP} layout={columns({ gap: 6 })}>
      {([1, 2, 3, 4] as const).map((tab) => (
        <ToggleButton
          id={`tabBtn${tab}`}
          kind="choice"
          width={(WIDE - 18) / 4}
          height={TABS}
          labelKey={`food0${tab}`}
        />
      ))}
    </Group>
    <Gallery id="itemList" requireSelection={false} top={RANK + TABS + 2 * GAP} bottom={72} />
    <MainAction is="RaiseButton" id="levelUpBtn" labelKey="food23" />
    <MainAction id="oneKeyBtn" labelKey="magic_practice18" />
  </Frame>
);

/**
 * Card and attribute text share this width; the buttons below take 150 + 14 + 150 = 314 of it.
 */
const WIDTH = 392;

const use = (
  <Popup titleKey="food_eat">
    <Card width={WIDTH} height={92}>
      <Part is="GoodsItemView" id="goodsItem" left={0} verticalCenter={0} />
      <Group left={78} right={0} verticalCenter={0} layout={rows({ gap: 5 })}>
        <Label id="nameTxt" style="heading" maxLines={1} />
        <Label id="descTxt" style="quiet" maxLines={1} />
        <Group layout={columns({ gap: 18 })}>
          <Label id="useedTxt" style="text" />
          <Label id="haveTxt" style="text" />
        </Group>
      </Group>
    </Card>
    <Label id="attrsTxt" style="text" width={WIDTH} textAlign="center" lineSpacing={6} />
    <Group layout={columns({ gap: 14 })}>
      <Part is="RaiseButton" id="useBtn" kind="plain" width={150} labelKey="food_one" />
      <Part is="RaiseButton" id="allUseBtn" kind="primary" width={150} labelKey="food_all" />
    </Group>
  </Popup>
);

/**
 * The keys are the names under which the feature registers the views, and FoodUseView is also the
 * name that a tapped food asks for.
 */
export const skins: Record<string, SkinData> = { FoodFrame: frame, FoodUseView: use };

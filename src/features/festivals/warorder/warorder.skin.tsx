/*
 * Lays out the frame, its three pages and the summary popup. The keys of `skins` are the names of
 * the view classes, and the ids are the fields that those classes declare, so a rename has to be
 * made on both sides.
 */
import { PaidTrack } from '#activities/look/index';
import {
  Button,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Frame, Popup, RowList } from '#widgets/look/index';

const frame = (
  <Frame
    family="companions"
    scene={{ view: 'dawn-banner-gate-orders', hours: ['dawn', 'dusk', 'aurora'], height: 210 }}
    height={712}
    tabs
  />
);

const levels = (
  <Skin>
    <Label id="expLab" style="text" left={2} top={0} />
    <Label id="nextLab" style="gold" right={2} top={0} />
    <ProgressBar id="proBar" kind="family" left={0} right={0} top={28} />
    <PaidTrack top={48} />
  </Skin>
);

/**
 * The list starts at 32 to leave room for the countdown above it.
 */
const packs = (
  <Skin>
    <Part is="TimeLabel" id="leftTime" style="text" horizontalCenter={0} top={0} />
    <RowList id="bagList" itemRenderer="BagRow" top={32} />
  </Skin>
);

/**
 * The renderer is found by its name, so parts.ts must have registered it.
 */
const scores = (
  <Skin>
    <RowList id="bagList" itemRenderer="AdvanceRewardItem" />
  </Skin>
);

/**
 * The caption shares a group with the second list, as it speaks of the paid goods only; the first
 * list holds what was claimed.
 */
const summary = (
  <Popup width={450} titleKey="advance02">
    <List
      id="itemList1"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 5, gap: 10, align: 'center' })}
    />
    <Group layout={rows({ gap: 8, align: 'center' })}>
      <Label style="gold" textKey="war_order_missed" />
      <List
        id="itemList2"
        itemRenderer="GoodsItemRenderer"
        layout={tiles({ columns: 5, gap: 10, align: 'center' })}
      />
    </Group>
    <Button id="sureBtn" kind="primary" labelKey="7" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  AdvanceFrame: frame,
  AdvanceTokenView: levels,
  AdvanceBuyView: packs,
  AdvanceRewardView: scores,
  AdvanceShowPopUi: summary,
};

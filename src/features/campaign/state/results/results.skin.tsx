/*
 * Lays out the end of the couple copy, its reward rows, the lost fight and the row of a faction.
 * The ids are the names under which the classes declare their parts, so both must change together.
 * The list of rewards finds its renderer by the registered name.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, ResultPanel } from '#widgets/look/index';

/** Where everything in the couple copy's result comes to stand. */
const X = 102;

/**
 * The list starts at 72, which ResultsCpFrame repeats as TOP when it works out the height of
 * rewardGroup.
 */
const couple = (
  <ResultPanel>
    <Group id="rewardGroup" width={436} clip>
      <Label
        id="titleLab2"
        textKey="couple_copy_together"
        style="heading"
        textColor={color.text}
        x={X}
        y={0}
      />
      <Label id="levelLab" style="gold" x={X} y={36} />
      <List id="rewardList" x={X} y={72} itemRenderer="ResultsDetailItem" layout={rows({ gap: 8 })} />
    </Group>
  </ResultPanel>
);

/**
 * The height of 78 and the list's gap of 8 make the 86 that ResultsCpFrame counts for a row. Only
 * bodyGroup flies in, so the row itself keeps the place that the list gave it.
 */
const detail = (
  <Skin width={360} height={78}>
    <Group id="bodyGroup" height={78} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="GoodsItemView" id="item" width={74} height={74} />
      <Label id="nameTxt" style="text" />
    </Group>
  </Skin>
);

/**
 * The rows scroll once they are higher than 320, which keeps the advice and the four buttons below
 * them in view.
 */
const lost = (
  <ResultPanel>
    <Scroller id="rowScroller" maxHeight={320} horizontal="off">
      <List id="rowList" width={436} layout={rows({ gap: 8, align: 'center' })} />
    </Scroller>
    <Label id="descLab" style="text" percentWidth={100} textAlign="center" wordWrap />
    <Group layout={columns({ gap: 16 })}>
      <Button id="gearBtn" kind="entry" width={84} />
      <Button id="skillBtn" kind="entry" width={84} />
      <Button id="forgeBtn" kind="entry" width={84} />
      <Button id="immBtn" kind="entry" width={84} />
    </Group>
  </ResultPanel>
);

const faction = (
  <Skin width={420} height={44}>
    <Card fill>
      <Label id="factionLab" style="text" verticalCenter={0} />
      <Label id="scoreLab" style="gold" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The keys are the names of the classes that wear the skins.
 */
export const skins: Record<string, SkinData> = {
  FightingLoseFrame: lost,
  ResultHarryItem: faction,
  ResultsCpFrame: couple,
  ResultsDetailItem: detail,
};

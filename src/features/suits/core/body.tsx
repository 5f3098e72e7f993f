import type { PlainText } from '#core/text/TextTable';
import { columns, Group, Label, Part, rows, Skin } from '#engine/skin/parts';
import { Card, MainAction } from '#widgets/look/index';
import { RING_HEIGHT } from '../../forge/ForgeView.ts';

const WAYS = 42;
/** For buttons beside the ways. */
export const WAYS_TOP = RING_HEIGHT + 4;

/** What the tabs of all suits have: ten parts around the player, the ways to raise them, and the chosen way. */
export const suitBody = [
  <Part is="SlotGrid" id="slotGrid" left={0} right={0} top={0} />,
  <Group id="wayGroup" horizontalCenter={0} top={RING_HEIGHT + 2} layout={columns({ gap: 8 })} />,
  <Group id="panelGroup" left={0} right={0} top={RING_HEIGHT + WAYS + 8} bottom={0} />,
];

/** A way that raises one part, while a master counts how far all ten have come. */
export const raiseWithMaster = (labelKey: PlainText) => (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={0} height={58} />
    <Card left={0} right={0} top={64} height={60} padding={[12, 4]}>
      <Group left={0} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="masterLab" style="gold" />
        <Label id="bonusLab" style="text" size={15} maxLines={1} maxWidth={416} shrinks />
      </Group>
      <Label id="reachedLab" style="quiet" right={0} top={6} />
    </Card>
    <MainAction is="RaiseButton" id="raiseBtn" labelKey={labelKey}>
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

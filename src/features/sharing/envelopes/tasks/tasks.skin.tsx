/*
 * Lays out the envelope window and the view of its tasks. The frame has an empty `viewGroup`,
 * while the task view stacks the records of finds, a line for the time, the list and the button
 * that opens an envelope.
 */
import { Group, Image, Label, List, Part, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Empty, Frame, MainAction } from '#widgets/look/index';

const ACTION = 74;
/**
 * Height of the card with the records. The time label starts 8 below it and the list 34 below, so
 * both move with it.
 */
const TICKER = 62;

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'lanterns-pavilion-luck', height: 178, relic: 'envelope', nameKey: 'envelope_title' }}
    titleKey="envelope_title"
    height={756}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * `doneLab` shares a group with the list and so takes the same space, between the time label and
 * the button.
 */
const tasks = (
  <Skin>
    <Card left={0} right={0} top={0} height={TICKER} padding={[10, 6]}>
      <Part is="WonRecords" id="records" width={420} height={TICKER - 12} />
    </Card>
    <Part is="TimeLabel" id="refreshLab" style="quiet" horizontalCenter={0} top={TICKER + 8} />
    <Group left={0} right={0} top={TICKER + 34} bottom={ACTION}>
      <Scroller fill horizontal="off">
        <List id="taskList" layout={rows({ align: 'center' })} />
      </Scroller>
      <Empty id="doneLab" textKey="envelope_done" width={340} textAlign="center" />
    </Group>
    <MainAction id="openBtn" labelKey="envelope_open">
      <Image source="relic/envelope.png" width={52} height={52} />
      <Label id="numLab" style="number" size={30} />
    </MainAction>
  </Skin>
);

export const skins: Record<string, SkinData> = { RedEnvelopeFrame: frame, RedEnvelopeTaskView: tasks };

/*
 * Lays out the page of daily tasks: the bar of boxes in a card, the claim rows below.
 */
import { Part, Skin, type SkinData } from '#engine/skin/parts';
import { Card, RowList } from '#widgets/look/index';

/**
 * Also places the list, which starts at 104 + 10 = 114.
 */
const BOXES = 104;

const page = (
  <Skin>
    <Card left={0} right={0} top={0} height={BOXES} padding={[14, 12]}>
      <Part is="StepBar" id="boxBar" left={0} top={0} width={416} />
    </Card>
    <RowList id="taskList" itemRenderer="ClaimRow" gap={8} top={BOXES + 10} />
  </Skin>
);

export const skins: Record<string, SkinData> = { DayTaskView: page };

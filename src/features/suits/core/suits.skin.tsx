/*
 * Lays out the tabbed frame of the suits and the panel that raises a part.
 */
import { Part, Skin, type SkinData } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

const frame = (
  <Frame
    family="forge"
    scene={{ view: 'pagoda-crystal-pine-suits', hours: ['noon', 'aurora', 'frost', 'dusk'], height: 148 }}
    titleKey="suits_title"
    height={806}
    tabs
  />
);

/**
 * The ids must match the fields that `RaisePanel` declares. The button for all parts ends at 150
 * and the main one starts at 162, which leaves a gap of 12.
 */
const panel = (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={0} height={76} />
    <Part is="CostLine" id="costLine" top={84} horizontalCenter={0} />
    <Part is="RaiseAllButton" id="allBtn" labelKey="suits_all" left={0} width={150} bottom={9} />
    <Part is="RaiseButton" id="raiseBtn" kind="main" labelKey="public008" left={162} right={0} bottom={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { SuperSuitFrame: frame, RaisePanel: panel };

/*
 * Lays out the popup of one active skill: three cards for its level, its effect and its
 * attributes, then the fairyism amount and the two raises. SealedBookItemView finds the parts by
 * their ids and fills them, so an id changed here must change there, too.
 */
import { columns, Group, Label, Part, type PartProps, ProgressBar, rows } from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';

/**
 * All three cards share this width, so their edges line up.
 */
const WIDTH = 368;

/** A raise with its price over it. */
function Raise({ index, ...button }: PartProps<'RaiseButton'> & { index: 1 | 2 }) {
  // The index builds the ids: 1 gives costLine1 and upBtn1, 2 gives costLine2 and upBtn2. The view
  // declares its fields under just these names.
  return (
    <Group layout={rows({ gap: 6, align: 'center' })}>
      <Part is="CostLine" id={`costLine${index}`} />
      <Part is="RaiseButton" id={`upBtn${index}`} {...button} />
    </Group>
  );
}

/**
 * Both raiseGroup and limitLab stand in the layout, but the view shows one of them at a time.
 */
export default (
  <Popup titleKey="skill091">
    <Card width={WIDTH} height={92}>
      <Part is="GrowthCell" id="cell" verticalCenter={0} />
      <Group left={78} right={0} verticalCenter={0} layout={rows({ gap: 6 })}>
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Label id="nameLab" style="heading" />
          <Label id="lvLab" style="text" />
        </Group>
        <ProgressBar id="proBar" width={220} />
      </Group>
    </Card>
    <Card width={WIDTH} height={96}>
      <Part is="ImageIcon" id="bigIcon" width={84} height={84} right={0} top={-4} alpha={0.4} />
      <Group layout={rows({ gap: 4 })}>
        <Label id="effectLab" style="text" />
        <Label id="coolLab" style="quiet" />
        <Label id="rangeLab" style="quiet" />
      </Group>
    </Card>
    <Card width={WIDTH} height={94}>
      <Label id="attrTitleLab" textKey="skill077" style="gold" />
      <Label id="attrLab" style="text" top={28} />
      <Part is="PowerView" id="fightView" right={0} top={0} />
    </Card>
    <Group layout={columns({ gap: 4, align: 'middle' })}>
      <Part is="ImageIcon" id="fairyismIcon" width={22} height={22} />
      <Label id="fairyismLab" style="quiet" />
    </Group>
    <Group id="raiseGroup" layout={columns({ gap: 12 })}>
      <Raise index={1} labelKey="skill044" />
      <Raise index={2} labelKey="skill045" kind="primary" />
    </Group>
    <Label id="limitLab" textKey="skill088" style="gold" />
  </Popup>
);

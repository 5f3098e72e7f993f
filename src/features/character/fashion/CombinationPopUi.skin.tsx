/*
 * Lays out the suit popup: three members with the condition beside them, the gallery of suits, the
 * comparison of grades, the collection and the row with cost and button. The upper parts are
 * placed from the top and the last two from the bottom, so a taller frame opens a gap between
 * them, which the collection fills.
 */
import { columns, Group, Label, Part } from '#engine/skin/parts';
import { Card, Frame, Gallery } from '#widgets/look/index';

const MEMBERS = 78;
/**
 * The comparison starts at 78 + 296 + 12 = 386, just below the gallery's group, which reaches from
 * 86 to 382.
 */
const NOW_NEXT = 62;
const COLLECTION = 104;
/** Two rows of suits. */
const SUITS = 296;

/**
 * The ids are the names under which CombinationPopUi declares its parts. The height of 724 is
 * repeated there as HEIGHT and has to change with it.
 */
export default (
  <Frame
    family="companions"
    scene={{ view: 'dusk-gate-peony-suits', height: 176 }}
    titleKey="combination01"
    height={724}
  >
    <Card left={0} right={0} top={0} height={MEMBERS} padding={[8, 6]}>
      <Group left={0} verticalCenter={0} layout={columns({ gap: 10 })}>
        <Part is="GrowthCell" id="member1" />
        <Part is="GrowthCell" id="member2" />
        <Part is="GrowthCell" id="member3" />
      </Group>
      <Label id="condLab" style="text" left={222} right={0} verticalCenter={0} textAlign="center" />
    </Card>
    <Group left={0} right={0} top={MEMBERS + 8} height={SUITS}>
      <Gallery id="suitList" bottom={0} />
    </Group>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={MEMBERS + SUITS + 12} height={NOW_NEXT} />
    <Group id="collectGroup" left={0} right={0} bottom={68} height={COLLECTION}>
      <Label textKey="combination_collect" style="quiet" left={2} top={4} />
      <Part is="TimeLabel" id="lastTimeLab" style="quiet" right={2} top={4} />
      <Part is="StepBar" id="stepBar" left={0} top={24} width={444} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 14, align: 'middle', justify: 'center' })}
    >
      <Part is="CostLine" id="costLine" />
      <Part is="RaiseButton" id="advanceBtn" kind="main" width={308} />
    </Group>
  </Frame>
);

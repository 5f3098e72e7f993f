/*
 * Lays out the window of the bones, its three pages and the two popups. The views reach their
 * parts by `id`, so an id here has to equal the field that the view declares. The heights at the
 * top are shared, which keeps rows, gallery and buttons from overlapping when one of them changes.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { RAISE_WIDTH, RaiseLook, SceneButtons } from '#widgets/growth/looks/index';
import { PartSetLook } from '#widgets/growth/sets/index';
import { CardGround, Frame, Gallery, Laurels, MainAction } from '#widgets/look/index';

/** The pages need more room than others. */
const LAND = 212;
/**
 * Room for the row of tabs at the top of a page; what lies below starts from it.
 */
const LINE = 46;
/**
 * Height of the line with the attributes, directly above the main action.
 */
const GIVES = 30;
/**
 * Room kept at the bottom for the main button and its cost.
 */
const ACTION = 66;

const frame = (
  <Frame
    family="forge"
    scene={{ view: 'rock-bones', height: LAND }}
    titleKey="bones_title"
    height={776}
    tabs
  />
);

/**
 * In the order of the places 1 to 4: `index + 1` below makes the ids `tabBtn_1` to `tabBtn_4`,
 * which the view ties to its own list of places.
 */
const places = ['soulbone7', 'soulbone8', 'soulbone9', 'soulbone10'] as const;

/**
 * The gallery fills what the other rows leave: it starts at 46 + 6 = 52 and ends 30 + 66 = 96
 * above the bottom, where attributes and action follow.
 */
const stages = (
  <Skin>
    <SceneButtons land={LAND} lined>
      <Button id="advanceBtn" kind="entry" />
    </SceneButtons>
    <Group left={0} right={0} top={0} layout={columns({ gap: 8 })}>
      {places.map((labelKey, index) => (
        <ToggleButton id={`tabBtn_${index + 1}`} kind="choice" labelKey={labelKey} width={105} />
      ))}
    </Group>
    <Gallery id="itemGroup" itemRenderer="SoulBoneItem" top={LINE + 6} bottom={GIVES + ACTION} />
    <Group left={0} right={0} bottom={ACTION} height={GIVES}>
      <Label id="attrLab" style="text" size={17} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <MainAction is="LookButton" id="activeBtn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * Replaces the usual gains of a set page with three labels in one row. The order on screen is 1,
 * 0, 2, so the bonus to the bones comes first; the row closes up around the middle when a text is
 * empty.
 */
const groups = PartSetLook({
  gains: 44,
  instead: (
    <Group fill layout={columns({ gap: 18, align: 'middle', justify: 'center' })}>
      <Label id="attrLab1" style="text" size={17} />
      <Label id="attrLab0" style="text" size={17} />
      <Label id="attrLab2" style="text" size={17} />
    </Group>
  ),
  children: <Laurels id="maxGradeLab" horizontalCenter={0} bottom={24} />,
});

/**
 * The table's height must equal `TABLE.height` in `SoulBoneStoreView`, which works out the places
 * of the cards from its own number.
 */
const [TABLE, ODDS] = [234, 92];

/**
 * Stacks tabs, table, chances and buttons. The chances start at 46 + 234 + 12 = 292 and take 92,
 * so they end at 384; the buttons are fixed to the bottom instead.
 */
const forge = (
  <Skin>
    <Group horizontalCenter={0} top={0} layout={columns({ gap: 8 })}>
      <ToggleButton id="checkBtn1" kind="choice" labelKey="soulbone4" minWidth={180} />
      <ToggleButton id="checkBtn2" kind="choice" labelKey="soulbone5" minWidth={180} />
    </Group>
    <Group left={0} right={0} top={LINE + 2} height={TABLE}>
      <CardGround />
      <Group id="cardGroup" fill />
    </Group>
    <Group left={0} right={0} top={LINE + TABLE + 12} height={ODDS}>
      <Label style="quiet" textKey="soulbone2" left={4} width={94} verticalCenter={-10} />
      <List id="oddsList" itemRenderer="RingCell" right={4} layout={columns({ gap: 16 })} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={92}
      layout={columns({ gap: 40, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" />
      <Part is="DrawButton" id="tenBtn" />
    </Group>
  </Skin>
);

/**
 * The keys are the class names of the views. The feeding popup adds `levelBar` and `feedBtn` to
 * the common look, since its class declares them beyond what the base popup has.
 */
export const skins: Record<string, SkinData> = {
  SoulBoneFrame: frame,
  SoulBoneAdvanceView: stages,
  SoulBoneGroupView: groups,
  SoulBoneStoreView: forge,
  SoulBoneStepView: RaiseLook({ titleKey: 'child03', family: 'forge', view: 'rock-bone-stage' }),
  SoulBoneGradeView: RaiseLook({
    titleKey: 'bones_feed',
    family: 'forge',
    view: 'rock-bone-grade',
    children: [
      <Part is="LevelBar" id="levelBar" width={RAISE_WIDTH} />,
      <Part is="RaiseButton" id="feedBtn" kind="plain" width={160} labelKey="bones_feed" holds />,
    ],
  }),
};

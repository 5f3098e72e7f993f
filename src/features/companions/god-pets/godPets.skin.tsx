/*
 * Lays out the god pet pages and the pop-up for merging as trees of parts. The ids in them are the
 * names by which other code finds the parts, so an id can't change here alone. Two of the trees,
 * `slot` and `worker`, draw single items: the ring of gear takes one through its renderer's name,
 * the list of workers takes the other directly. At the end all but `worker` are entered in `skins`
 * under the names that ask for them.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import {
  Card,
  Frame,
  Gallery,
  Laurels,
  MainAction,
  OnShow,
  PageAreaLook,
  RedDot,
  Ring,
} from '#widgets/look/index';

/**
 * Height of the strip with the actions at the bottom of `gods`, `work` and `merge`. What stands
 * above it in `merge` ends 10 higher, at 72.
 */
const ACTION = 62;

/**
 * Where the gallery of `gods` ends. It keeps 404 - 278 = 126 free below, so on a page 404 high it
 * is just 278 high. The stars at 292 and the label at 300 count from the top and don't move if the
 * page grows, while the gallery would stretch over them.
 */
const ROWS = 278;

/**
 * The raise button and the laurels share the bottom strip, so they cover each other if both are
 * visible.
 */
const gods = (
  <Skin>
    <SceneButtons lined paged>
      <Button id="skillBtn" kind="entry" labelKey="imm133" />
    </SceneButtons>
    <Gallery id="itemList" top={0} bottom={404 - ROWS} />
    <Part is="StarRow" id="starBar" places={5} size={34} left={0} top={ROWS + 14} />
    <Label id="channelLab" style="quiet" size={17} right={4} top={ROWS + 22} />
    <Group id="upgradeGroup" left={0} right={0} bottom={0} height={ACTION}>
      <MainAction is="RaiseButton" id="upgradeBtn">
        <Part is="CostLine" id="itemView" />
      </MainAction>
    </Group>
    <Laurels id="maxGradeLab" horizontalCenter={0} bottom={18} />
  </Skin>
);

/**
 * The ring names its renderer by a string, in the same odd spelling as the key in `skins`; change
 * both or neither. The group inside the ring is no slot: it stands in the middle, around the
 * master's button.
 */
const gear = (
  <Skin>
    <SceneButtons lined paged>
      <Button id="attrBtn" kind="entry" labelKey="imm37" />
    </SceneButtons>
    <Ring id="equipGroup" itemRenderer="EquipItemRederer" top={4} height={320}>
      <Group horizontalCenter={0} top={104}>
        <Button id="masterBtn" kind="entry" horizontalCenter={0} top={0} />
        <Label id="bonusLab" style="gold" size={17} horizontalCenter={0} top={74} maxWidth={210} shrinks />
      </Group>
    </Ring>
    <MainAction id="oneKeyBtn" labelKey="public051" />
  </Skin>
);

/** What stands below a slot is wider than it. */
const slot = (
  <Skin width={68} height={68}>
    <Group left={3} top={3}>
      <Part is="GrowthCell" id="cell" />
    </Group>
    <Label
      id="condLabel"
      style="quiet"
      size={14}
      left={-10}
      right={-10}
      top={69}
      textAlign="center"
      maxLines={2}
    />
  </Skin>
);

/**
 * Ten of them with gaps of 2 take 10 * 40 + 9 * 2 = 418 in width. The figure stands in the middle,
 * at x 20, with its feet at 48.
 */
const MINI = { width: 40, height: 54 } as const;

/** Somebody at work, as small as ten fit side by side. */
const worker = (
  <Skin {...MINI}>
    <OnShow id="groundRect" radius={7} />
    <Part is="SubjectView" id="subjectView" x={MINI.width / 2} y={MINI.height - 6} tall={40} broad={37} />
    <Group id="gradeGroup">
      <Label id="gradeLab" />
    </Group>
    <Image id="lockImg" />
    <Image id="wornImg" />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * What follows the lineup on the work page is placed by this height. The lineup begins at 4, so
 * the text at +18 leaves 14 below it; the text ends at +64, and the card at +76 leaves 12 more.
 */
const LINEUP = SMALL_CARD.height;

const work = (
  <Skin>
    <SceneButtons lined paged>
      <Button id="skillBtn" kind="entry" labelKey="imm133" />
      <Button id="cpBtn" kind="entry" labelKey="imm37" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={4} />
    <Label
      id="skillLab"
      style="text"
      size={17}
      left={8}
      right={8}
      top={LINEUP + 18}
      height={46}
      textAlign="center"
      maxLines={2}
    />
    <Card left={0} right={0} top={LINEUP + 76} height={128} padding={[10, 8]}>
      <Label id="workLab" style="gold" size={17} left={0} top={8} maxWidth={290} maxLines={2} />
      <Button id="workBtn" kind="plain" labelKey="imm187" width={120} right={0} top={0} />
      <List
        id="workerList"
        itemRenderer="GalleryCell"
        itemRendererSkinName={worker}
        layout={columns({ gap: 2 })}
        left={0}
        bottom={2}
      />
    </Card>
    <Group left={0} right={0} bottom={0} height={ACTION}>
      <Button id="mergeBtn" kind="plain" labelKey="immpet1" left={0} width={150} top={8} />
      <Button id="onWorkBtn" kind="main" labelKey="imm2" left={162} right={0} top={0} />
    </Group>
  </Skin>
);

/**
 * The grid gets the height that the other rows leave, and scrolls only up and down. Five columns
 * in 456, less the padding and four gaps of 8, leave about 82 for each card. The laurels are moved
 * by 81, half of 162, which puts them over the middle of the merge button, as that one begins at
 * 162 and reaches the right edge.
 */
const merge = (
  <Frame
    family="companions"
    scene={{ view: 'mist-pagoda-willow-merge', height: LAND_HEIGHT }}
    titleKey="immpet1"
    height={776}
  >
    <SceneButtons>
      <Button id="skillBtn" kind="entry" labelKey="imm133" />
    </SceneButtons>
    <Group left={0} right={0} top={0} bottom={ACTION + 10} layout={rows({ gap: 8, align: 'center' })}>
      <Label id="desc" style="quiet" width={436} height={18} textAlign="center" maxLines={1} shrinks />
      <List id="workGroup" itemRenderer="ImmWorkItem" layout={columns()} />
      <Label style="gold" size={17} textKey="godpets_pick" maxWidth={436} maxLines={1} shrinks />
      <Group width={456} percentHeight={100}>
        <Scroller fill horizontal="off">
          <List
            id="itemGroup"
            itemRenderer="GalleryCell"
            itemRendererSkinName={smallCard}
            layout={tiles({ columns: 5, gap: 8, padding: 6 })}
          />
        </Scroller>
      </Group>
    </Group>
    <Group left={0} right={0} bottom={0} height={ACTION}>
      <Button id="oneKeyBtn" kind="plain" labelKey="imm187" left={0} width={150} top={8} />
      <Button id="mergeBtn" kind="main" labelKey="immpet1" left={162} right={0} top={0} />
      <Laurels id="mergedLab" size={18} maxWidth={150} maxLines={1} shrinks horizontalCenter={81} top={18} />
    </Group>
  </Frame>
);

/**
 * `ImmPetMergeView` is the page with the pets at work; the merging itself is in
 * `ImmPetMergePopui`.
 */
export const skins: Record<string, SkinData> = {
  GodPets: PageAreaLook('companions_stars', 'companions_suit', 'godpets_work'),
  ImmPetGodView: gods,
  ImmPetEquipView: gear,
  EquipItemRederer: slot,
  ImmPetMergeView: work,
  ImmPetMergePopui: merge,
};

import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartChildren,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Gallery, MainAction, Ring } from '../../look/index.ts';

const [WORDS, SIGNS] = [46, 72];
const GAINS = 62;
const ACTION = 66;
const GAP = 8;

interface PartSetOptions {
  /** Groups are chosen by their names; without it by signs. */
  words?: boolean;
  /** Their groups don't rise. */
  still?: boolean;
  /** How high the room is for what a group gives. */
  gains?: number;
  /** In place of `nowNext`, for groups that say otherwise what they give. */
  instead?: PartChildren;
  /** Cards in a row. */
  across?: number;
  /** The parts stand in a ring instead, around these. */
  around?: PartChildren;
  /** They stand in a `partList` of the page's own instead. */
  body?: PartChildren;
  /** Room behind the groups, at the end of their line, for one of the `children`. */
  spare?: number;
  /** More parts, such as small buttons over the scene. */
  children?: PartChildren;
}

/** The look of a `PartSetPage`: groups, parts, and what raises the group. */
export function PartSetLook({
  words,
  still,
  gains = GAINS,
  instead,
  across = 3,
  around,
  body,
  spare = 0,
  children,
}: PartSetOptions): SkinData {
  const line = words ? WORDS : SIGNS;
  const layout = columns({
    gap: 8,
    padding: words ? { top: 7, left: 6, right: 8 } : { top: 2, left: 6, right: 8 },
  });
  return (
    <Skin>
      {children}
      <Scroller id="groupScroller" left={-6} right={spare - 6} top={0} height={line} vertical="off">
        <List
          id="groupList"
          itemRenderer={words ? 'ChoiceCell' : 'RingCell'}
          requireSelection
          layout={layout}
        />
      </Scroller>
      <Button id="leftBtn" kind="round" label="‹" left={-12} top={line / 2 - 20} />
      <Button id="rightBtn" kind="round" label="›" right={spare - 12} top={line / 2 - 20} />
      {body ??
        (around ? (
          <Ring id="partList" requireSelection={false} top={line + GAP}>
            {around}
          </Ring>
        ) : (
          <Gallery
            id="partList"
            columns={across}
            requireSelection={false}
            top={line + GAP}
            bottom={still ? 0 : gains + ACTION + GAP}
          />
        ))}
      {!still && (
        <Group left={0} right={0} bottom={ACTION} height={gains}>
          {instead ?? <Part is="NowNext" id="nowNext" fill />}
        </Group>
      )}
      {!still && (
        <MainAction is="RaiseButton" id="upgradeBtn">
          <Part is="CostLine" id="costLine" />
          <Label id="conditionLab" style="text" size={15} width={124} maxLines={3} />
        </MainAction>
      )}
    </Skin>
  );
}

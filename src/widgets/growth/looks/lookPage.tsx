import type { FamilyName } from '#boot/look/index';
import {
  Button,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartData,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Gallery, MainAction, Showcase, UNDER_PAGES } from '../../look/index.ts';

/** Of the land in which the chosen one stands. */
export const LAND_HEIGHT = 236;
/** From the scene of a frame down to its pages, and from the frame's edge to the small buttons. */
const UNDER_SCENE = 16;
const BUTTONS = 34;
/** More of them side by side would cover the face of the chosen one. */
const MOST_BUTTONS = 4;
/** Between them, so that their names don't read as one line. */
const GAP = 8;
/** Most families have their tabs in a line under the scene. */
const TAB_LINE = 56;
const TEXTS = 46;
const ACTION = 70;

/**
 * Small buttons over the scene of a frame, for a page of it. `lined` says that a line of tabs lies between both, `paged`
 * that the page is one of a `PageArea`.
 */
export function SceneButtons({
  land = LAND_HEIGHT,
  lined,
  paged,
  children,
}: {
  /** How high the scene is. */
  land?: number;
  lined?: boolean;
  paged?: boolean;
  children: PartChildren;
}): PartData {
  const top = BUTTONS - land - UNDER_SCENE - (lined ? TAB_LINE : 0) - (paged ? UNDER_PAGES : 0);
  return (
    <Group left={6} top={top} layout={tiles({ columns: MOST_BUTTONS, gap: GAP })}>
      {children}
    </Group>
  );
}

interface LookPageOptions {
  /** A land of its own, for frames without a scene. Others have one that is `LAND_HEIGHT` high. */
  land?: { family: FamilyName; view: string };
  /** The tabs of its frame stand in a line under the scene. */
  lined?: boolean;
  /** Its war order, and the chapter from which on that shows. */
  warOrder: number;
  chapter?: number;
  /** More ways on, among the small buttons over the land. */
  children?: PartChildren;
}

/** The look of a `LookPage`. */
export function LookPageLook({ land, lined, children, ...warOrder }: LookPageOptions): SkinData {
  const top = land ? LAND_HEIGHT + 8 : 0;
  const buttons = [
    <Button id="pillBtn" kind="entry" />,
    <Button id="pctPillBtn" kind="entry" />,
    children,
    <Button id="showBtn" kind="entry" labelKey="looks_show" />,
    <Part is="WarOrderButton" id="advanceBtn" {...warOrder} />,
  ];
  return (
    <Skin>
      {land ? (
        <Showcase height={LAND_HEIGHT} {...land}>
          <Group left={6} top={8} layout={tiles({ columns: MOST_BUTTONS, gap: GAP })}>
            {buttons}
          </Group>
        </Showcase>
      ) : (
        <SceneButtons lined={lined}>{buttons}</SceneButtons>
      )}
      <Group
        left={2}
        right={2}
        top={top}
        height={TEXTS}
        clip
        layout={rows({ gap: 2, align: 'center', justify: 'middle' })}
      >
        <Label id="attrLab" style="text" size={17} maxLines={2} />
        <Label id="effectLab" style="gold" size={15} maxLines={1} />
        <Label id="outputTxt" style="quiet" maxLines={1} />
      </Group>
      <Gallery id="itemList" top={top + TEXTS + 6} bottom={ACTION} />
      <MainAction is="LookButton" id="activationBtn">
        <Part is="CostLine" id="costLine" />
        <Button id="wearBtn" width={126} />
      </MainAction>
    </Skin>
  );
}

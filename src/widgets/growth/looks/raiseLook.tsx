import { Label, Part, type PartChildren, type SkinData } from '#engine/skin/parts';
import type { TextNames } from '#engine/ui/Label';
import { type FamilyName, Popup, Showcase } from '../../look/index.ts';

export const RAISE_WIDTH = 392;

interface RaiseLookOptions {
  titleKey: keyof TextNames;
  /** What stands in the land behind the thing that is raised. */
  family: FamilyName;
  view: string;
  height?: number;
  /** Held down, the button goes on. */
  holds?: boolean;
  /** Over the land. */
  above?: PartChildren;
  /** Under what it gives. */
  children?: PartChildren;
}

/** The look of a `RaisePopup`. */
export function RaiseLook({
  titleKey,
  family,
  view,
  height = 190,
  holds,
  above,
  children,
}: RaiseLookOptions): SkinData {
  return (
    <Popup titleKey={titleKey}>
      <Showcase family={family} view={view} width={RAISE_WIDTH} height={height}>
        {above}
      </Showcase>
      <Part is="NowNext" id="nowNext" width={RAISE_WIDTH} height={84} />
      <Label id="descLab" style="quiet" width={RAISE_WIDTH} textAlign="center" />
      {children}
      <Part is="CostLine" id="costLine" />
      <Part is="RaiseButton" id="upgradeBtn" kind="main" width={260} labelKey="store087" holds={holds} />
    </Popup>
  );
}

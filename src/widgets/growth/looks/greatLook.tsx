import { Button, List, Part, type PartChildren, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { MainAction } from '../../look/index.ts';
import { SceneButtons } from './lookPage.tsx';

/** Of the land in which the chosen one stands. */
export const GREAT_LAND = 384;
const LINEUP = 88;

/** The look of a `GreatPage`; `children` are small buttons over the scene. `paged` says that it is one of a `PageArea`. */
export function GreatPageLook({
  warOrder,
  paged,
  children,
}: {
  warOrder: number;
  paged?: boolean;
  children?: PartChildren;
}): SkinData {
  return (
    <Skin>
      <SceneButtons land={GREAT_LAND} paged={paged}>
        {children}
        <Part is="WarOrderButton" id="advanceBtn" warOrder={warOrder} />
      </SceneButtons>
      <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
      <List
        id="attrList"
        itemRenderer="GreatAttrItem"
        layout={tiles({ columns: 2, gap: 7 })}
        left={0}
        right={0}
        top={LINEUP + 14}
      />
      <MainAction is="LookButton" id="stepBtn">
        <Part is="CostLine" id="costLine" />
        <Button id="wearBtn" width={126} />
      </MainAction>
    </Skin>
  );
}

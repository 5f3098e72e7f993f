import { columns, Group, type PartChildren, Skin, type SkinData } from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

/** The strip grows with its buttons, and stands on the bar below. */
export function Strip({ children }: { children?: PartChildren }): SkinData {
  return (
    <Skin height={80}>
      <Group id="barbg" height={80}>
        <PanelGround />
      </Group>
      <Group id="selectBtnGroup" left={15} top={8} layout={columns({ gap: 6 })}>
        {children}
      </Group>
    </Skin>
  );
}

export const skins: Record<string, SkinData> = { BaseBottomPopUi: <Strip /> };

/*
 * Lays out the wheel and the list of what was won; the twelve sectors and the great places 0 and 6
 * follow the order of the server's prizes.
 */
import { TurntableLook, TurntableRecordsLook } from '#activities/turntables/index';
import type { SkinData } from '#engine/skin/parts';

export const skins: Record<string, SkinData> = {
  SuperTurnFrame: (
    <TurntableLook
      family="clan"
      view="dawn"
      titleKey="skywheel_title"
      sectors={12}
      colours={[0x4a6fb8, 0xf3ecdc]}
      great="0,6"
    />
  ),
  SuperturnRecordView: <TurntableRecordsLook titleKey="superturn01" emptyKey="superturn09" />,
};

import { App } from '#core/App';
import { MessageProxy } from '#core/net/MessageProxy';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import { askInTurn } from '#widgets/dialogs/askInTurn';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { BRIDGE_CALL, copyMap } from './scene.ts';
import { copyTries } from './tries.ts';

export const goToBridge = () =>
  enterMap(copyMap, { back: [UIConst.CPFRAME, coupleTabs.copy.index], cells: StaticData.CHECK_BAG_SIZE });

/** Whoever stands there already, as after a new start of the server, would leave his fight for it. */
const mayFollow = () => copyTries.left() > 0 && App.scene.mapId !== copyMap && App.scene.isCanSwitc(false);

/** The partner has gone ahead: whoever can follow is asked. */
export class BridgeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(BRIDGE_CALL, ({ name }: { name: string }) => {
      if (mayFollow())
        askInTurn({ text: Language.getString('bridge_call', name), confirmCall: goToBridge }, mayFollow);
    });
  }
}

/*
 * Decides whether an attack goes out at once or after a question. attackMine builds one send
 * function and either calls it directly or hands it to the alert as its confirmation, so both ways
 * send the same request.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { type DragonKVo, MineOp } from '../protocol.ts';

/** Whether the player would win without a fight. */
export const isCrushed = ({ cap, ptype }: DragonKVo): boolean =>
  !ptype && App.player.totalCap >= cap * App.dragon.getCapCoe();

interface Target extends Pick<DragonKVo, 'floor' | 'index'> {
  /** Who holds it, if anybody. */
  holder?: DragonKVo;
}

/** Goes for a mine. Whoever guards it, or is much stronger, gives pause first. */
export function attackMine(owner: BaseUI, { floor, index, holder }: Target, atktype?: number): void {
  // The holder's id and the kind of attack are left out of the request altogether when they are
  // empty or 0.
  const send = () =>
    void sendOnce(
      owner,
      () =>
        DragonMsgProxy.sendKuangOperator(MineOp.ATTACK, floor, index, null, {
          ...(holder?.userid && { def: holder.userid }),
          ...(atktype && { atktype }),
        }),
      GEvent.DRAGON_CRAFT_INFO,
    );
  const ask = (text: string) => Alert.show2({ text, confirmCall: send });
  // Protection is tested before strength, so a protected mine asks even when its holder is weak.
  // With a coefficient of 2, say, a holder of 1000 raises the second question for a player below
  // 500.
  if (!holder?.userid) send();
  else if (holder.ptype) ask(Language.getString(`dragonalert_p${holder.ptype}` as 'dragonalert_p1'));
  else if (App.player.totalCap < holder.cap / App.dragon.getCapCoe())
    ask(Language.getString('dragoncraft40'));
  else send();
}

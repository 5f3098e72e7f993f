import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { getLanguage } from '../loadingText.ts';
import { LoadingErrorType } from '../login/LoadingErrorType.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import { createRole, enterWithNewRole, passesFilter } from './createRole.ts';
import { SelectRoleFrame } from './SelectRoleFrame.ts';

/** Names that are tried before the player is asked after all. */
const TRIES = 10;

/** Takes the place of the role screen where the login server wants the player in at once: it makes a role by itself. */
export class CancelSelectRoleFrame {
  show(): void {
    void this.create();
  }

  private async create(): Promise<void> {
    const sex = Math.random() < 0.5 ? 1 : 2;
    for (let tries = 0; tries < TRIES; tries++) {
      const name = LoadingManager.instance.getNickNameBySex(sex);
      const passes = await passesFilter(name);
      if (passes === undefined) break;
      if (!passes) continue;
      const code = await createRole(name, sex);
      if (code === LoadingErrorType.TYPE_1) return enterWithNewRole();
      if (code === undefined) {
        LoadingAlert.show(getLanguage('load6'), '', LoadingAlert.YES, this.show, this);
        return;
      }
    }
    new SelectRoleFrame().show();
    LoadingFrame.instance.pause();
  }
}

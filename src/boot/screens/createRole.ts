import { clock } from '#engine';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { askAsPlayer } from '../login/askAsPlayer.ts';
import { LoadingErrorType } from '../login/LoadingErrorType.ts';
import { LoadingManager, type RoleReply } from '../login/LoadingManager.ts';
import { platform } from '../platform.ts';

/** Has the login server make a role. Answers with its code, or with nothing when the server didn't answer. */
export async function createRole(name: string, sex: number): Promise<number | undefined> {
  const manager = LoadingManager.instance;
  const reply = await askAsPlayer<RoleReply>(() => manager.getCreateUrl(name, sex));
  if (reply?.c !== LoadingErrorType.TYPE_1) return reply && (reply.c ?? 0);
  manager.takeRole(reply);
  manager.isNew = true;
  manager.reportUser(name);
  return reply.c;
}

/** The way of a new role into the game. */
export function enterWithNewRole(): void {
  LoadingFrame.instance.setup();
  LoadingManager.instance.enterGame();
  platform.adjustUpload('', 'CornerCreationCompleted');
}

const PATIENCE = 10_000;

/** Whether the platform lets a role have this name; nothing when it doesn't answer. */
export function passesFilter(content: string): Promise<boolean | undefined> {
  return new Promise((answer) => {
    clock.setTimeout(() => answer(undefined), PATIENCE);
    platform.checkDirty(
      { scene: 1, content },
      () => answer(true),
      () => answer(false),
    );
  });
}

import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { Stage } from '#engine';
import { startGame } from '#widgets/bench/startGame';

const json = async (path: string) => (await fetch(path)).json();

/** The game with a player who starts further on, in a page that the sample world serves. */
export async function enterGame(startAs: string): Promise<Stage> {
  const { openid, s: servers } = await json(`client/recent?startAs=${startAs}`);
  const { k } = await json(`client/uid?id=${servers[0].id}&openid=${openid}`);
  const templates: Record<string, object> = {};
  const parts: string[] = await json('temp/temp_md5_1_en_us.json');
  for (const part of await Promise.all(parts.map((name) => json(`temp/${name}`)))) {
    for (const [table, rows] of Object.entries<object>(part))
      templates[table] = { ...templates[table], ...rows };
  }
  const stage = await startGame(templates);
  const greeted = new Promise<void>((done) => DispatcherManager.addListener(GEvent.SEND_OVER, () => done()));
  App.socket.loginKey = k;
  App.socket.openGame('', 0, `ws://${location.host}/game`);
  await greeted;
  // The clock of a bench runs ahead of every answer.
  App.socket.leave();
  App.socket.sendArgs = () => {};
  return stage;
}

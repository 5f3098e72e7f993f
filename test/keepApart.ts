import { App } from '#core/App';
import { Turns } from '#server/Turns';

/**
 * In tests client and server share one `App`. In a real game the server is alone: whoever asks a service of the client
 * there finds none, and refuses what the player has paid for. So each such question is noted, and fails its test.
 */
const asked = new Map<string, Error>();
let turns = 0;

const run = Turns.prototype.run;
Turns.prototype.run = function (this: Turns, what, part) {
  turns++;
  try {
    return run.call(this, what, part) as ReturnType<typeof part>;
  } finally {
    turns--;
  }
};

/** Watches the services of a game that has just been joined. */
export function keepApart(): void {
  for (const [name, { get }] of Object.entries(Object.getOwnPropertyDescriptors(App))) {
    const watched = () => {
      if (turns && !asked.has(name))
        asked.set(name, new Error(`The server asks App.${name}, which only clients have`));
      return get?.call(App);
    };
    Object.defineProperty(App, name, { get: watched, enumerable: true, configurable: true });
  }
}

/** Fails when the server has asked the client since the last time. */
export function expectApart(): void {
  const [error] = asked.values();
  asked.clear();
  if (error) throw error;
}

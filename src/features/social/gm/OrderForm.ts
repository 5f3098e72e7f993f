import { App } from '#core/App';
import type { GmScript } from '#core/chat/ChatManager';
import { OWN_ID } from './protocol.ts';

/** What a command asks the game master for, and what was typed. */
export interface OrderInput {
  name: string;
  key: string;
}

/** A place for a value: its name in braces, in single quotes, which stay around the value. */
const PLACE = /'\$\{(.*?)\}'/gs;
const QUOTE = "'";

/** A command of the server with places for values, to be filled as often as it is to be run. */
export class OrderForm {
  readonly inputs: readonly OrderInput[];
  private readonly script: string;

  constructor({ script = '' }: GmScript) {
    this.script = script.replace(OWN_ID, () => String(App.playerVo.uid));
    this.inputs = [...this.script.matchAll(PLACE)].map(([, name]) => ({ name, key: '' }));
  }

  /** The command with the values as they were typed; nothing when one would end before its time and run as a command. */
  fill(): string | undefined {
    if (this.inputs.some(({ key }) => key.includes(QUOTE))) return undefined;
    const values = this.inputs.values();
    return this.script.replace(PLACE, () => QUOTE + (values.next().value?.key ?? '') + QUOTE);
  }
}

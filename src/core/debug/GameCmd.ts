import { clock } from '#engine';
import { UIManager } from '../screens/UIManager.ts';
import { instanceOf } from '../services.ts';
import { UIConst } from '../tables/UIConst.ts';
import { zup } from '../zup.ts';

type Command = (...words: string[]) => void;

/** Runs lines such as "cmd zupios": the command of that name, with the words behind it. */
export class GameCmd {
  readonly cmdDict = new Map<string, Command>([['zupios', () => this.showIos()]]);

  static get instance(): GameCmd {
    return instanceOf(GameCmd);
  }

  addCmd(name: string, command: Command): void {
    this.cmdDict.set(name, command);
  }

  /** Whether the line is meant for the console. If so it has run. */
  cmd(line: string): boolean {
    if (line.split(' ')[0] !== 'cmd') return false;
    this.eval(line.replace('cmd ', ''));
    return true;
  }

  /** Only registered commands run: a line is never taken as code. */
  eval(line: string): void {
    const [name, ...words] = line.split(' ');
    const command = this.cmdDict.get(name);
    if (command) command.apply(this, words);
    else zup.warn(`No command has the name "${name}"`);
  }

  showIos(): void {
    clock.setTimeout(() => UIManager.instance.openMain(UIConst.VIP), 1);
  }
}

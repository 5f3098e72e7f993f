import type { Templates } from '../records.ts';

/** The templates, joined from their parts as these arrive. */
class GameTemplates {
  all: Templates | undefined;

  /** A record that came before gives way to one with the same id; its table keeps the others. */
  add(part: Templates): void {
    if (!this.all) {
      this.all = part;
      return;
    }
    for (const name of Object.keys(part)) {
      const table = this.all[name];
      if (table) Object.assign(table, part[name]);
      else this.all[name] = part[name];
    }
  }

  clear(): void {
    this.all = undefined;
  }
}

export const gameTemplates = new GameTemplates();

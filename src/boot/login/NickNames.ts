import { resources } from '#engine';

/** Names to draw from, each list as one text with commas. */
interface NameLibrary {
  fistName: string;
  manName: string;
  womenName: string;
}

const LIBRARY = 'nick_name_lib_json';
const MAN = 1;

/** Makes up names for new roles. */
export class NickNames {
  fistName: string[] | undefined;
  manName: string[] | undefined;
  womenName: string[] | undefined;

  /** Empty as long as there is nothing to draw from. */
  draw(sex: number): string {
    if (!this.fistName) this.load();
    if (!this.fistName?.length) return '';
    return oneOf(this.fistName) + oneOf((sex === MAN ? this.manName : this.womenName) ?? []);
  }

  private load(): void {
    const library = resources.get<NameLibrary>(LIBRARY);
    if (!library) return;
    this.fistName = library.fistName.split(',');
    this.manName = library.manName.split(',');
    this.womenName = library.womenName.split(',');
  }
}

function oneOf(names: string[]): string {
  return names[Math.floor(Math.random() * names.length)] ?? '';
}

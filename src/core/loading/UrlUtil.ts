/*
 * Leaves it to the engine to tell a file's type.
 */
import { type ResourceType, typeOfUrl } from '#engine';

export class UrlUtil {
  static getTypeByUrl(url: string): ResourceType {
    return typeOfUrl(url);
  }
}

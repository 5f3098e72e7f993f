/** Sounds named by code. The resource "config_data_json" replaces members at start. */
export class SoundIds {
  static CULTURE = 'culture';
  static DROP = 'drop';
  static STORE = 'store';
}

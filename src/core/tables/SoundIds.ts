/** Sounds named by code. The resource "config_data_json" replaces members at start. */
export class SoundIds {
  static CULTURE = 'culture';
  static DROP = 'drop';
  static STORE = 'store';
  static PRESS = 'press';
  static OPEN = 'open';
  static CLAIM = 'claim';
  static RAISE = 'raise';
  static NEWS = 'news';
  static VICTORY = 'victory';
  static DEFEAT = 'defeat';
}

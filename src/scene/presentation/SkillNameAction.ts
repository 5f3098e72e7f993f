/** Shows the names of skills, and the picture of who casts them. */
export class SkillNameAction {
  static do(_key: string, _x: number, _y: number, _title = false): void {}

  static bust(): void {}

  static combo(_count: number): void {}

  static comboEnd(): void {}
}

/** What players have written into the common diary. `App.diary` */
export class DiaryManager {
  /** With markup, in the server's order. */
  diaryInfoList: readonly string[] = [];
}

/** A figure on a map: who it is, and where it stands. */
export class AvatarVO {
  id: number | string = 0;
  name = '';
  x = 0;
  y = 0;
}

/**
 * The picture and the tint that turns it into one colour.
 */
export interface LogoPictureProps {
  readonly source: string;
  readonly color: string;
}

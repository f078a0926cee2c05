/** Of a section that stands on several pages. */
export interface SectionProps {
  /** Its name on this one, for the statistics. Without it, that on the home page. */
  readonly source?: string;
}

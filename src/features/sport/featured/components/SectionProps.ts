/** Props of a section that appears on several pages. */
export interface SectionProps {
  /** The section's name on this page, for analytics. By default that on the home page. */
  readonly source?: string;
}

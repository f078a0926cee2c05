import { EmptyStateView } from "./EmptyStateView";

interface Props {
  readonly title: string;
  readonly text: string;
}

/** Something is closed for a while. */
export const MaintenanceStateView = ({ title, text }: Props) => (
  <EmptyStateView drawing="cone" title={title} text={text} />
);

import type { ReactNode } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { SectionNote } from "../rows/SectionNote";

interface Props {
  /** The load status of the next page of items. */
  readonly status: LoadStatus;
  /** A placeholder for one row. */
  readonly skeleton: ReactNode;
  /** One sentence, shown if loading more has failed. */
  readonly errorText: string;
  readonly onRetry: () => void;
}

/**
 * The end of a list with infinite scrolling: a skeleton, an error, or nothing if there are no more
 * items.
 */
export function ListEnd({ status, skeleton, errorText, onRetry }: Props) {
  if (status === "loading") return skeleton;
  return status === "error" && <SectionNote text={errorText} onRetry={onRetry} />;
}

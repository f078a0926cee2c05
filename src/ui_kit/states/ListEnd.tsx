import type { ReactNode } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { SectionNote } from "../rows/SectionNote";

interface Props {
  /** Of what comes next. */
  readonly status: LoadStatus;
  /** One row in the list's own shape. */
  readonly skeleton: ReactNode;
  /** One sentence on what didn't load. */
  readonly errorText: string;
  readonly onRetry: () => void;
}

/** The end of a list that grows while the player scrolls. Where there is no more, it is nothing. */
export function ListEnd({ status, skeleton, errorText, onRetry }: Props) {
  if (status === "loading") return skeleton;
  return status === "error" && <SectionNote text={errorText} onRetry={onRetry} />;
}

import type { ReactNode } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { SectionNote } from "../rows/SectionNote";
import { findLoadState } from "./findLoadState";

interface Props {
  readonly status: LoadStatus;
  /** Whether there is no data to show, for whatever reason. */
  readonly isEmpty: boolean;
  /** A placeholder with the shape of the content. */
  readonly skeleton: ReactNode;
  /** One sentence. Without it an empty section takes no space. */
  readonly emptyText?: string;
  /** One sentence on what didn't load. Without it a failed section takes no space. */
  readonly errorText?: string;
  /** Whether the section is a field of a form. */
  readonly isField?: boolean;
  readonly onRetry: () => void;
  readonly children: ReactNode;
}

/** Like `PageContent`, but for a section of a page: errors and the empty state take up one row. */
export function SectionContent(props: Props) {
  const { status, isEmpty, skeleton, emptyText, errorText, isField, onRetry, children } = props;
  const state = findLoadState(status, isEmpty);
  if (state === "content") return children;
  if (state === "loading") return skeleton;
  if (state === "empty") return emptyText && <SectionNote text={emptyText} isField={isField} />;
  return errorText && <SectionNote text={errorText} onRetry={onRetry} isField={isField} />;
}

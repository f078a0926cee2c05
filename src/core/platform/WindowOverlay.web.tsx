import type { ReactNode } from "react";

interface Props {
  readonly children: ReactNode;
}

/** Covers all pages. */
export const WindowOverlay = ({ children }: Props) => children;

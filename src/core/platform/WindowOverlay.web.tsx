import type { ReactNode } from "react";

interface Props {
  readonly children: ReactNode;
}

/** Lies over all pages. */
export const WindowOverlay = ({ children }: Props) => children;

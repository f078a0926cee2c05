import type { ReactNode } from "react";

interface Props {
  readonly children: ReactNode;
}

/** Shows its children above all pages. Only iPhones need a native overlay for that. */
export const WindowOverlay = ({ children }: Props) => children;

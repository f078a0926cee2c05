import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

const asItIs = (text: string) => text;
const marked = (text: string) => text && `\u200F${text}`;

/** Gives a text the page's direction, even if it begins with a Latin word. */
export const usePageDirection = (): ((text: string) => string) =>
  useIsRightToLeft() ? marked : asItIs;

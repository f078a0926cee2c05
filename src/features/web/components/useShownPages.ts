import { useState } from "react";
import { readHashPage } from "../frame_links/siteFrameLinks";

/** The pages that a frame has shown so far, for `handleCustomWebViewNavigation`. */
export function useShownPages() {
  const [pages] = useState(() => new Set<string>());
  const add = (address: string) => {
    if (URL.canParse(address)) pages.add(readHashPage(address));
  };
  return {
    pages,
    onLoad: add,
    /** Until the first page has loaded, addresses may be its redirects. */
    onMove(address: string) {
      if (pages.size > 0) add(address);
    },
  };
}

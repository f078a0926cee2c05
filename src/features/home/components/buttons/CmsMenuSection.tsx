import { homeValues } from "@/core/brand/homeValues";
import { useController } from "@/core/state/useController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { CmsMenuButtons } from "./CmsMenuButtons";

/** The buttons of the home page. */
export function CmsMenuSection() {
  useSectionWait(useController(CmsMenuController, (menus) => menus.isWaiting("top")));
  return homeValues.hasHomeButtons ? <CmsMenuButtons placement="top" /> : null;
}

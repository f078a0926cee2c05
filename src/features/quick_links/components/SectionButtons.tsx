import { type ComponentProps, memo } from "react";
import { useBanners } from "@/features/content/components/useBanners";
import { useQuietEntry } from "@/features/notices/components/useQuietEntry";
import { CmsMenuButtons, strips } from "./CmsMenuButtons";
import { useButtonsWait } from "./useButtonsWait";

type Props = Pick<ComponentProps<typeof CmsMenuButtons>, "placement" | "empty" | "children">;

/** The menu's buttons as a section of a page. Banners that arrive after them never push them away. */
export const SectionButtons = (props: Props) =>
  useButtonsWait(props.placement) ? null : <SteadyButtons {...props} />;

/** `useQuietEntry` re-renders whenever the page is covered: hundreds of components shouldn't. */
const Buttons = memo(CmsMenuButtons);

/** For a page that waits for the first banners by itself. */
export function SteadyButtons(props: Props) {
  const hasBanners = useBanners(strips[props.placement].banners).length > 0;
  const showsBanners = useQuietEntry(hasBanners, 0);
  return <Buttons {...props} showsBanners={showsBanners} />;
}

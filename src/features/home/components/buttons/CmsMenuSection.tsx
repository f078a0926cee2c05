import { homeValues } from "@/core/brand/homeValues";
import { SectionButtons } from "@/features/quick_links/components/SectionButtons";

/** The buttons of the home page. */
export const CmsMenuSection = () =>
  homeValues.hasHomeButtons ? <SectionButtons placement="top" /> : null;

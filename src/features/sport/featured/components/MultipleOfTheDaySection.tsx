/*
 * Shows the first visible predefined multiple under a title that leads to all of them. The site's
 * setting is checked in an outer component, so the inner one, with its controller and its
 * watching, is mounted only where the feature is on.
 */
import { useEffect } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { PredefinedDudItemWidget } from "@/features/betslip/components/multiples/PredefinedDudItemWidget";
import { PredefinedMultiplesController } from "@/features/betslip/multiples/PredefinedMultiplesController";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";

/** The first multiple of the day. */
export const MultipleOfTheDaySection = () =>
  siteConfig().bettingOptions.bettingModes.predefinedMultiplesEnabled.enabled ? (
    <MultipleOfTheDay />
  ) : null;

function MultipleOfTheDay() {
  const multiples = useController(PredefinedMultiplesController);
  const status = useController(PredefinedMultiplesController, ({ status }) => status);
  const card = useController(
    PredefinedMultiplesController,
    ({ predefinedMultiplesVisible }) => predefinedMultiplesVisible[0],
  );
  // Watching lasts as long as the section is mounted: what watch() returns is handed to React as
  // the effect's cleanup.
  useEffect(() => multiples.watch(), [multiples]);
  // Must stay above the early return, since hooks have to run on each render, and the wait matters
  // just when there is no card yet.
  useSectionWait(findLoadState(status, !card) === "loading");
  if (!card) return null;
  return (
    <>
      <SectionTitle
        title={translate("TOP.MULTIPLE_OF_THE_DAY_TITLE")}
        onViewAll={() => openPage("PredefinedMultiplesPage")}
      />
      <PredefinedDudItemWidget card={card} />
    </>
  );
}

/*
 * Lists the multiples that the controller offers, each as its own card widget. Watching starts
 * after the first render, and the status and the number of cards then tell `PageContent` what to
 * show. If the page is opened without arguments or without a title, a translated default is used.
 */
import { useContext, useEffect } from "react";
import { ScrollView } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PageHeader } from "@/page_frame/PageHeader";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { usePageAboveKeyboard } from "@/ui_kit/frames/KeyboardDock";
import { MultiplesOfTheDaySkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { PredefinedDudItemWidget } from "../components/multiples/PredefinedDudItemWidget";
import { PredefinedMultiplesController } from "../multiples/PredefinedMultiplesController";

/** The multiples of the day, each with its stake and its button. */
export function PredefinedMultiplesPage({
  arguments: { title = translate("TOP.MULTIPLE_OF_THE_DAY_TITLE") } = {},
}: PageProps<"PredefinedMultiplesPage">) {
  // This one is for calling `watch` and `load`; the two calls below select the values to render.
  const multiples = useController(PredefinedMultiplesController);
  const status = useController(PredefinedMultiplesController, ({ status }) => status);
  const cards = useController(
    PredefinedMultiplesController,
    ({ predefinedMultiplesVisible }) => predefinedMultiplesVisible,
  );
  const insets = useContext(SafeAreaInsetsContext);
  // Above the keyboard, the page no longer reaches the bottom edge of the screen, so the inset
  // would only leave a gap.
  const paddingBottom = usePageAboveKeyboard() ? 0 : insets?.bottom;
  const scrollProps = useKeyboardAwareScroll();
  // What `watch` returns becomes the cleanup of the effect, which React runs when the page goes
  // away. With braces around the call, the result would be lost and the cleanup with it.
  useEffect(() => multiples.watch(), [multiples]);
  // A retry only calls `load`, because the effect above is still watching.
  return (
    <>
      <PageHeader title={title} />
      <PageContent
        status={status}
        isEmpty={cards.length === 0}
        skeleton={<MultiplesOfTheDaySkeleton />}
        empty={{
          drawing: "receipt",
          title: translate("TOP.MULTIPLE_OF_THE_DAY.NO_DATA"),
          testID: "PredefinedMultiplesPage_NoData",
        }}
        onRetry={() => multiples.load()}
      >
        <ScrollView
          {...scrollProps}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ paddingBottom }}
        >
          {cards.map((card) => (
            <PredefinedDudItemWidget key={card.id} card={card} />
          ))}
        </ScrollView>
      </PageContent>
    </>
  );
}

/*
 * Stands in the games page for the buttons while there are none: placeholders, an explanation that
 * the page is empty, or a way to retry, depending on the status of the menu for "games".
 * PageContent makes that choice; a retry reloads the same menu.
 */
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { buttonStyles } from "@/ui_kit/buttons/chapterButtonStyles";
import { PageContent } from "@/ui_kit/states/PageContent";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/**
 * Keys for six placeholders, which never change their order.
 */
const places = ["a", "b", "c", "d", "e", "f"];

/** Replaces the buttons of the games page while there are none. */
export function GamesPageState() {
  const menus = useController(CmsMenuController);
  // Follows the status of this one menu, while the controller from the line above serves for the
  // reload.
  const status = useController(CmsMenuController, () => menus.statusOf("games"));
  return (
    <PageContent
      status={status}
      isEmpty
      skeleton={<ButtonsSkeleton />}
      empty={{
        drawing: "box",
        title: translate("GAMES.EMPTY.TITLE"),
        text: translate("GAMES.EMPTY.TEXT"),
      }}
      onRetry={() => menus.reload("games")}
    >
      {null}
    </PageContent>
  );
}

/**
 * Exported, so that the same placeholders can be used without the page's other states.
 */
export function ButtonsSkeleton() {
  return (
    <ShimmerGroup>
      <View style={buttonStyles.pairs}>
        {places.map((place) => (
          <View key={place} style={buttonStyles.cell}>
            <SkeletonBlock height={56} radius={5} />
          </View>
        ))}
      </View>
    </ShimmerGroup>
  );
}

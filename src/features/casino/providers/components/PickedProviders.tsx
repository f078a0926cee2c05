/*
 * Draws a row of removable chips, one for each selected provider, beside a button that clears the
 * selection after a confirmation. The selection belongs to the parent: a tap hands a new list of
 * names to `onChanged`, and the chips change once that list comes back as `names`. The titles come
 * from the lobby's CasinoProvidersController, which is asked to load if nothing has started it
 * yet.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { CasinoProvidersController } from "../CasinoProvidersController";

interface Props {
  readonly lobby: CasinoLobby;
  /** The providers' keys in the catalogue. */
  readonly names: readonly string[];
  /**
   * Gets the whole remaining selection, not the removed name: closing "b" in ["a", "b", "c"]
   * passes ["a", "c"]. Clearing passes an empty list.
   */
  readonly onChanged: (names: readonly string[]) => void;
}

/** The providers whose games are shown, each with a button to remove it. */
export function PickedProviders({ lobby, names, onChanged }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const controller = useController(CasinoProvidersController, lobby);
  const providers = useController(CasinoProvidersController, (all) => all.providers.value, lobby);
  const status = useController(CasinoProvidersController, (all) => all.providers.status, lobby);
  // The page where players select providers has usually loaded them, but a link may open the games
  // directly.
  useEffect(() => {
    // Reads the status from the controller itself, so the effect doesn't depend on `status` and
    // won't run again when it changes. A load that has failed is therefore not repeated from here.
    if (controller.providers.status === "init") controller.providers.load();
  }, [controller]);

  // The chips wait until titles can be looked up, so that keys don't flash by first. After an
  // error they appear all the same, labelled with the keys, so that a player can still remove
  // them.
  const isKnown = providers.length > 0 || status === "loaded" || status === "error";
  const titleOf = (name: string) => providers.find((one) => one.name === name)?.title ?? name;
  return (
    <View style={styles.row}>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {isKnown &&
          names.map((name) => (
            <CustomTapArea
              key={name}
              label={translate("CASINO.GAMES.REMOVE_PROVIDER", { name: titleOf(name) })}
              hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
              onTap={() => onChanged(names.filter((one) => one !== name))}
            >
              <View style={[styles.chip, { backgroundColor }]}>
                <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2}>
                  {titleOf(name)}
                </AppText>
                <AppIcon name="close" size={16} color="iconSecondary" />
              </View>
            </CustomTapArea>
          ))}
      </ScrollView>
      <CustomTapArea
        label={translate("CASINO.GAMES.CLEAR_PROVIDERS")}
        onTap={() => askToClear(() => onChanged([]))}
        testID="CasinoGamesClearWidget_IconButton_AppIcons.trash"
        style={styles.clear}
      >
        <AppIcon name="trash" size={20} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * `clear` is run by the primary button alone. The cancel button has no handler, so it leaves the
 * selection as it is.
 */
const askToClear = (clear: () => void) =>
  showAlert(translate("CASINO.GAMES.POPUP_CLEAR.TITLE"), {
    subtitle: translate("CASINO.GAMES.POPUP_CLEAR.SUB_TITLE"),
    primaryAction: {
      label: translate("CASINO.GAMES.POPUP_CLEAR.OK_BUTTON"),
      style: "ok",
      onPressed: clear,
    },
    lastAction: { label: translate("CASINO.GAMES.POPUP_CLEAR.CANCEL_BUTTON"), style: "cancel" },
  });

/**
 * A chip is 32 high and its `hitSlop` adds 6 above and below, which makes 44. The 4 at each side
 * is half of the gap of 8, so the areas of two neighbours meet without overlapping.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", height: 44, paddingBottom: 4 },
  chips: { alignItems: "center", gap: 8, paddingHorizontal: 8 },
  chip: {
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 12,
    paddingEnd: 8,
    borderRadius: 5,
  },
  clear: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});

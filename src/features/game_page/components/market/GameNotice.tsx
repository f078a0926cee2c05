/*
 * Tells the player why the prices can't be used, and offers a retry if loading them failed. The
 * page's status, its markets and the game's fields are watched separately. An error takes
 * precedence over suspended markets, and without either nothing is shown.
 */
import { StyleSheet, View } from "react-native";
import { manualRetries } from "@/core/backend/manualRetries";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { isRaceOff } from "@/features/racing/racingTypes";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { FabAwareFooter } from "@/ui_kit/frames/FabFrame";
import { PricesMessage } from "./PricesMessage";

/**
 * Shown below the markets if they're all suspended, or if their prices are outdated. The markets stay
 * visible.
 */
export function GameNotice({ page }: { readonly page: GameSubscriptionController }) {
  const { divider: borderColor } = useAppTheme();
  const hasError = useNotifier(page, ({ status }) => status === "error");
  // Suspension counts only if there are groups of markets, since without them there is nothing
  // above that the notice could explain.
  const areMarketsLocked = useNotifier(
    page.markets,
    ({ isSuspended, groups }) => isSuspended && groups.length > 0,
  );
  // False while there is no game, so the reason then falls back to suspended bets.
  const isOff = useNotifier(page, ({ game }) => !!game && isRaceOff(game.fields));
  if (!hasError && !areMarketsLocked) return null;
  // Used only if there is no error. For example, a race that is off gives RACE_OFF, but if its
  // page also has an error, the message is OUTDATED and the retry button appears.
  const reason = isOff ? "RACE_OFF" : "BETS_SUSPENDED";
  return (
    <FabAwareFooter>
      <View style={[styles.notice, { borderColor }]}>
        <PricesMessage reason={hasError ? "OUTDATED" : reason} />
        {hasError && (
          <View style={styles.retry}>
            <CustomButton
              style="grey"
              text={translate("GAME_VIEW.RETRY")}
              onTap={() => manualRetries.run(page.retry)}
            />
          </View>
        )}
      </View>
    </FabAwareFooter>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 12, paddingVertical: 12, borderTopWidth: 1 },
  retry: { paddingHorizontal: 8 },
});

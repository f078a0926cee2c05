/*
 * Lays out a selection's title and price on one line with the caller's texts below, all within a
 * single tap area that leads to the game's page. Ordinary and builder rows both use it, so the
 * caller supplies the title and price ready-made.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { openPage } from "@/core/navigation/openPage";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { OptionalTapArea } from "./OptionalTapArea";
import { isGameOver } from "./placedTexts";

interface Props {
  readonly selection: DudRecordSelection;
  readonly title: string;
  /** Shown before the title. */
  readonly mark?: ReactNode;
  readonly price: ReactNode;
  readonly children: ReactNode;
}

/** The outcome and its price. A tap opens the game, unless it's over. */
export function SelectionTexts({ selection, title, mark, price, children }: Props) {
  const { gameId } = selection;
  // One flag controls both the tap and the chevron, so the arrow appears exactly when a tap leads
  // somewhere. For a finished game `onTap` is `undefined`, and `OptionalTapArea` then renders a
  // plain view.
  const leadsOn = !isGameOver(selection);
  return (
    <OptionalTapArea onTap={leadsOn ? () => openPage("GamePage", { gameId }) : undefined}>
      <View style={styles.line}>
        <View style={styles.title}>
          {mark}
          <AppText weight={600} numberOfLines={2} style={styles.name}>
            {title}
          </AppText>
          {leadsOn && <AppIcon name="chevronForward" size={12} color="iconSecondary" />}
        </View>
        {price}
      </View>
      {children}
    </OptionalTapArea>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 16, paddingVertical: 2 },
  title: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
});

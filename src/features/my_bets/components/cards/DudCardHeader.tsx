/*
 * Lays out the top of a placed bet's card: title with marks and action buttons on one line, then
 * the id line, then the status. Which actions appear depends on the bet itself, on the site's
 * settings and on whether the betslip is already changing a bet. The header holds no state; it
 * watches the slip's `edited` notifier, so the edit button goes away and comes back with it.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { dudTypeLabel } from "@/core/bets/dudTypeLabel";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "@/features/betslip/BetslipController";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { ShareDudButton } from "../share/ShareDudButton";
import { DudBell } from "./DudBell";
import { DudCardActions } from "./DudCardActions";
import { DudIdLine } from "./DudIdLine";
import { DudMarks } from "./DudMarks";
import { DudStatusRow } from "./DudStatusRow";
import { dudTitle } from "./dudTitle";
import { canRepeatDud, isEditDudAvailable } from "./loadDudIntoBetslip";
import { OptionalTapArea } from "./OptionalTapArea";

interface Props {
  /**
   * Decides on the repeat and edit buttons through `canRepeatDud` and `isEditDudAvailable`, which
   * are asked again at each render.
   */
  readonly bet: DudRecord;
  /** Opens the bet's page. */
  readonly onTap?: () => void;
}

/** The kind of bet, its actions and its status. */
export function DudCardHeader({ bet, onTap }: Props) {
  const { edited } = useController(BetslipController);
  // `state` is `undefined` while no bet is being changed. The edit button is hidden on all cards
  // during a change, including the card of the bet that is being changed.
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  // Without `onTap` the chevron is left out, so the title doesn't look as if it led somewhere.
  // `DudIdLine` stands directly above the status, because the tap area of its copy button reaches
  // down into that row.
  return (
    <View>
      <View style={styles.line}>
        <View style={styles.title}>
          <OptionalTapArea onTap={onTap} style={styles.name}>
            <AppText
              weight={600}
              style={styles.text}
              testID={`DudCardHeader_dud.type_${dudTypeLabel(bet)}`}
            >
              {dudTitle(bet)}
            </AppText>
            {onTap && <AppIcon name="chevronForward" size={12} />}
          </OptionalTapArea>
          <DudMarks bet={bet} />
        </View>
        <View style={styles.actions}>
          {canRepeatDud(bet) && <DudCardActions bet={bet} mode="repeat" />}
          <ShareDudButton bet={bet} />
          {/* On cards, one setting of the site enables both the share button and the bell. */}
          {siteConfig().features.dudShareEnabled && <DudBell bet={bet} place="dudCard" />}
          {isEditDudAvailable(bet) && !isEditing && <DudCardActions bet={bet} mode="edit" />}
        </View>
      </View>
      <DudIdLine bet={bet} />
      <View style={styles.status}>
        <DudStatusRow bet={bet} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 16, minHeight: 24 },
  // On narrow phones, the icons wrap below the name.
  title: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 8,
    rowGap: 4,
  },
  name: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
  // With this gap, each icon of 20 has a tap area of 44.
  actions: { flexDirection: "row", alignItems: "center", gap: 24 },
  status: { paddingVertical: 4 },
});

/*
 * Shows one item for each stake place, either as a box to read or as a field to type in, depending
 * on the controller's isEditing. Typed text goes to PredefinedStakesController and comes back as
 * the value of the field, so this row keeps no state of its own. The button at the end starts
 * editing or cancels it. Saving isn't done here: the page around the row calls
 * savePredefinedAmounts.
 */
import { StyleSheet, View } from "react-native";
import { decimalCommaToPointFormatter } from "@/core/formats/amountInputFormatters";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { countsInCents } from "@/core/formats/currencyDecimals";
import { formatExactly } from "@/core/formats/formatExactly";
import { nonBreakingSpace } from "@/core/formats/groupThousands";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { longestAmount, stakeInputFormatter } from "@/ui_kit/fields/stakeInputFormatter";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import {
  isPossibleStake,
  noStakes,
  type StakePlace,
  stakePlaces,
} from "../stakes/PredefinedStakeAmounts";
import { PredefinedStakesController } from "../stakes/PredefinedStakesController";

/**
 * Created once, outside the component, so the fields get the same array at each render.
 */
const formatters = [decimalCommaToPointFormatter, stakeInputFormatter];

/** The player's usual stakes side by side, and the button that turns them into fields and back. */
export function PredefinedStakesRow() {
  // One flag serves the whole row: the three places switch between box and field together.
  const isEditing = useController(PredefinedStakesController, (stakes) => stakes.isEditing);
  return (
    <View style={styles.row}>
      {stakePlaces.map((place, index) => (
        <View key={place} style={styles.item}>
          {isEditing ? (
            <StakeField place={place} name={String(index + 1)} />
          ) : (
            <StakeBox place={place} />
          )}
        </View>
      ))}
      <EditButton isEditing={isEditing} />
    </View>
  );
}

/**
 * A controlled field: each change replaces the controller's amounts, and the new text arrives here
 * through `value`. The text is a draft until it's saved, and toggling the editing drops it.
 */
function StakeField({ place, name }: { readonly place: StakePlace; readonly name: string }) {
  const stakes = useController(PredefinedStakesController);
  const value = useController(PredefinedStakesController, ({ amounts }) => amounts[place]);
  // Compares the object, not its texts. While the amounts are noStakes itself, the empty fields
  // aren't marked as wrong. Typing "5" into the first field makes setPredefinedStake create a new
  // object, so this turns false, and the other two, still "", are then marked until they hold a
  // possible stake.
  const hasNone = useController(PredefinedStakesController, ({ amounts }) => amounts === noStakes);
  return (
    <CustomTextField
      name={translate("PREDEFINED.STAKE", { number: name })}
      value={value}
      onChanged={(text) => stakes.setPredefinedStake(place, text)}
      isValid={hasNone || isPossibleStake(value)}
      inputMode="decimal"
      maxLength={longestAmount()}
      isCentred
      formatters={formatters}
    />
  );
}

/**
 * The amount as it's read outside editing. A dash keeps the box from being blank when there's no
 * text to show.
 */
function StakeBox({ place }: { readonly place: StakePlace }) {
  const { surface: backgroundColor } = useAppTheme();
  const value = useController(PredefinedStakesController, ({ amounts }) => amounts[place]);
  const text = appendCurrencySymbol(formatExactly(value, 0)) || "–";
  // Amounts in a currency with many decimals are long: the currency sign may wrap below them.
  const isLong = !countsInCents();
  // In the long case the size, the two lines and the ordinary space belong together: a
  // non-breaking space would keep the sign on the amount's line. The testID keeps the text as it
  // was before that replacement.
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <AppText
        size={isLong ? "micro" : "title"}
        numberOfLines={isLong ? 2 : 1}
        testID={`PredefinedBtnWidget_Text_${text}`}
        style={isLong && styles.long}
      >
        {isLong ? text.replace(nonBreakingSpace, " ") : text}
      </AppText>
    </View>
  );
}

/**
 * Both directions call the same method, which reads the stored amounts again before it flips
 * isEditing. Tapping the cross therefore throws away what was typed.
 */
function EditButton({ isEditing }: { readonly isEditing: boolean }) {
  const { greyButtonFill: backgroundColor } = useAppTheme();
  const stakes = useController(PredefinedStakesController);
  return (
    <CustomTapArea
      label={translate(isEditing ? "PREDEFINED.ACTION.CANCEL" : "PREDEFINED.ACTION.EDIT")}
      testID={`PredefinedEditBtnWidget_AppIcons.${isEditing ? "cancel_v2" : "edit"}`}
      hitSlop={2}
      onTap={() => stakes.togglePredefinedStakesEditing()}
      style={[styles.edit, { backgroundColor }]}
    >
      <AppIcon name={isEditing ? "close" : "pencil"} size={20} color="greyButtonText" />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  item: { flex: 1 },
  box: {
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    borderRadius: 5,
  },
  long: { textAlign: "center" },
  edit: { width: 40, height: 40, alignItems: "center", justifyContent: "center", borderRadius: 5 },
});

/*
 * Takes a booking number from the player and asks the betslip to load it. The typed text is the
 * only local state, and what is on the page follows from it: a hint while it's empty, a confirm
 * button once there are digits. Progress comes from the betslip's booking object, which also
 * receives the request.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "@/features/betslip/BetslipController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { FabAwareFooter } from "@/ui_kit/frames/FabFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

const textOf = (name: string) => translate(`MY_BETS_PAGE.BOOKING_TAB.${name}`);

/** The player enters a booking number here. Its bets are then loaded into the slip. */
export function BookingTab() {
  const { booking } = useController(BetslipController);
  const isLoading = useNotifier(booking, ({ isLoading }) => isLoading);
  // Holds digits only, since `onChanged` strips the rest: "12-34a" becomes "1234". It stays a
  // string so that an empty field differs from 0 and leading zeros stay visible while typing.
  const [number, setNumber] = useState("");
  // Longer numbers would lose their last digits.
  const isPossible = number !== "" && Number.isSafeInteger(Number(number));
  // Checks `isPossible` itself because the keyboard's go key also leads here, past the disabled
  // button. 9007199254740991 is requested, for example, while 9007199254740992 is beyond the safe
  // integers and isn't.
  const open = () => isPossible && booking.requestBooking(Number(number));
  return (
    <>
      <View style={styles.field}>
        <CustomTextField
          value={number}
          onChanged={(text) => setNumber(text.replace(/\D/g, ""))}
          onSubmitted={open}
          hint={textOf("INPUT_HINT")}
          maxLength={100}
          inputMode="numeric"
          returnKeyType="go"
          prefix={
            <View style={styles.icon}>
              <AppIcon name="ticket" size={20} color="iconSecondary" />
            </View>
          }
          suffix={
            number !== "" && (
              <CustomTapArea
                label={translate("FIELDS.CLEAR")}
                hitSlop={2}
                onTap={() => setNumber("")}
                style={styles.clear}
              >
                <AppIcon name="clear" size={20} color="inputText" />
              </CustomTapArea>
            )
          }
        />
      </View>
      <View style={styles.rest}>
        {number === "" && (
          <EmptyStateView
            drawing="receipt"
            title={textOf("EMPTY_TITLE")}
            text={textOf("EMPTY_SUBTITLE")}
          />
        )}
      </View>
      {number !== "" && (
        <FabAwareFooter>
          <PageFooter>
            <CustomButton
              style="secondary"
              text={textOf("CONFIRM_BUTTON")}
              isEnabled={isPossible}
              isLoading={isLoading}
              onTap={open}
            />
          </PageFooter>
        </FabAwareFooter>
      )}
    </>
  );
}

/**
 * `rest` takes up the free height even when it's empty, which keeps the footer at the bottom of
 * the page.
 */
const styles = StyleSheet.create({
  field: { padding: 8 },
  icon: { paddingStart: 8 },
  clear: { padding: 10 },
  rest: { flex: 1 },
});

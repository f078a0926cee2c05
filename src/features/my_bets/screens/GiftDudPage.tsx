/*
 * Lets a player give an open bet to someone else by e-mail address. The page chooses between the
 * form and a closing notice from the bet's current state, so the form gives way to the notice once
 * the bet is marked as a gift or is no longer open. The form keeps only the typed text; whether a
 * gift is on its way is known to the shared gifts object.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FormPage } from "@/page_frame/FormPage";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { AppText } from "@/ui_kit/text/AppText";
import { useDud } from "../components/useDud";
import { canReceiveGift } from "../gifts/canReceiveGift";
import { MyBetsController } from "../MyBetsController";

/** The form for giving an open bet to another player. */
export function GiftDudPage({ arguments: { dudId } }: PageProps<"GiftDudPage">) {
  const bet = useDud(Number(dudId));
  // A bet that isn't found also leads to `Given`, which then shows the general notice. For a bet
  // already given away, it shows the receiver's address instead.
  return bet?.isOpen && !bet.isGift ? <GiftForm dudId={bet.id} /> : <Given bet={bet} />;
}

function GiftForm({ dudId }: { readonly dudId: number }) {
  const { gifts } = useController(MyBetsController);
  // Tracked by bet, so the button shows progress only for the gift of this one.
  const isSending = useNotifier(gifts, (it) => it.isSendingGift(dudId));
  const ownEmail = useController(UserSessionController, ({ profile }) => profile.personal.email);
  const [typed, setTyped] = useState("");
  // Phones add a space after an address that they complete.
  const email = typed.trim();
  // The player's own address is needed for the check because a gift to oneself is refused.
  const isPossible = canReceiveGift(email, ownEmail);
  // The keyboard's send key calls this too, and a disabled button doesn't hold it back, so the
  // check is repeated here.
  const send = () => isPossible && gifts.sendGiftDud(dudId, email);
  // The field isn't marked as wrong while it's empty, although nothing can be sent then: the
  // player sees no error before typing.
  return (
    <FormPage
      title={translate("GIFT_DUD.TITLES.PAGE")}
      actions={
        <PageFooter>
          <CustomButton
            style="primary"
            text={translate("GIFT_DUD.BUTTONS.SEND")}
            isEnabled={isPossible}
            isLoading={isSending}
            onTap={send}
          />
        </PageFooter>
      }
    >
      <AppText size="headline" weight={500} style={styles.prompt}>
        {translate("GIFT_DUD.TEXTS.PROMPT")}
      </AppText>
      <CustomTextField
        label={translate("GIFT_DUD.FIELDS.EMAIL")}
        hint={translate("HINTS.EMAIL")}
        value={typed}
        onChanged={setTyped}
        onSubmitted={send}
        isValid={email === "" || isPossible}
        errorText={translate("GIFT_DUD.ERRORS.INVALID_EMAIL")}
        maxLength={100}
        inputMode="email"
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="send"
      />
    </FormPage>
  );
}

/** The bet has been given away, or was settled meanwhile. */
const Given = ({ bet }: { readonly bet?: DudRecord }) => (
  <>
    <PageHeader title={translate("GIFT_DUD.TITLES.PAGE")} />
    <EmptyStateView
      drawing={bet?.isGift ? "gift" : "receipt"}
      title={translate(bet?.isGift ? "GIFT_DUD.TITLES.GIFTED_TO" : "GIFT_DUD.GONE.TITLE")}
      text={bet?.isGift ? bet.giftReceiverEmail : translate("GIFT_DUD.GONE.TEXT")}
    />
  </>
);

const styles = StyleSheet.create({
  prompt: { marginHorizontal: 8, marginBottom: 20 },
});

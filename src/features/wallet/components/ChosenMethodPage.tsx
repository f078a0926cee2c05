/*
 * Shows the form of the chosen payment method with its logo, texts and submit button. `type`
 * selects the controller, and its `chosen` part supplies the method, the form and the loading
 * state, each followed separately. Submitting goes to the controller, while the page remembers
 * which form was sent so that it can cover just that one. If the method disappears, a page with an
 * empty state takes over.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { FormPage } from "@/page_frame/FormPage";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { PageContent } from "@/ui_kit/states/PageContent";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";
import type { PlayerPayments } from "../payments/PlayerPayments";
import { trackMethodBack, trackMethodOpen } from "../payments/walletEvents";
import { PaymentForm } from "./PaymentForm";
import { PaymentFormFooter } from "./PaymentFormFooter";
import { PaymentFormSkeleton } from "./PaymentFormSkeleton";
import { PaymentInfoText } from "./PaymentInfoText";
import { PaymentLogo } from "./PaymentLogo";

interface Props {
  readonly type: TypeOf<PlayerPayments>;
  /** Shown between the method and its form, such as the balance and the fee. */
  readonly children: ReactNode;
}

/**
 * The form of the chosen payment method, for deposits and withdrawals. Closing the page resets the
 * choice.
 */
export function ChosenMethodPage({ type, children }: Props) {
  const payment = useController(type);
  const isBusy = useController(type, (it) => it.isBusy);
  const isReady = useController(type, (it) => it.isReady);
  const { chosen, direction } = payment;
  const system = useNotifier(chosen, (it) => it.system);
  const form = useNotifier(chosen, (it) => it.form);
  const status = useNotifier(chosen, (it) => it.status);
  const errorText = useNotifier(chosen, (it) => it.errorText);
  // Starts as null and not undefined, because `form` is undefined while there is none. Otherwise a
  // busy controller without a form would look as if that had been ordered here.
  const [ordered, setOrdered] = useState<typeof form | null>(null);
  // Reports the opened method once per `chosen` and direction, not on each render. The function
  // returned by `show` serves as the cleanup, so it runs when the page closes.
  useEffect(() => {
    if (chosen.system) trackMethodOpen(direction, chosen.system);
    return chosen.show();
  }, [chosen, direction]);
  // Stands below all hooks, since their number mustn't change when the method goes away.
  if (!system) return <NoMethod />;
  // A form without fields counts as none: it gets the empty state and no footer, so it can't be
  // submitted.
  const isEmpty = !form || form.fields.length === 0;
  // Until the answer, the page shows what was ordered. Another method can be filled in meanwhile.
  const isResting = isBusy && form === ordered;
  // Remembers the form by identity before sending it. If form A is ordered, the page is covered
  // while A is shown and the controller is busy; after a switch to B, `form === ordered` is false
  // and B can be filled in.
  const submit = () => {
    Keyboard.dismiss();
    setOrdered(form);
    payment.submit();
  };
  // The key on `PaymentForm` remounts it when the method changes, so nothing kept inside it
  // carries over from one method to the next.
  return (
    <FormPage
      title={system.displayName || system.name}
      onBack={() => trackMethodBack(direction, system)}
      actions={
        form &&
        !isEmpty && (
          <PaymentFormFooter {...{ form, system, direction, isReady, isBusy }} onSubmit={submit} />
        )
      }
    >
      <CoverableView isCovered={isResting} style={[styles.page, isResting && styles.resting]}>
        <PaymentMethodHead system={system} direction={direction} />
        {children}
        <PageContent
          status={status}
          isEmpty={isEmpty}
          skeleton={<PaymentFormSkeleton />}
          empty={noForm()}
          errorTitle={translate("WALLET.PAYMENT_FORM.ERROR")}
          errorText={errorText}
          onRetry={() => chosen.load()}
        >
          {form && <PaymentForm key={system.paymentId} {...{ form, system, direction }} />}
        </PageContent>
      </CoverableView>
    </FormPage>
  );
}

/**
 * A function, so the texts are translated at each render and not once when the module loads.
 */
const noForm = () =>
  ({
    drawing: "wallet",
    title: translate("WALLET.PAYMENT_FORM.NONE_TITLE"),
    text: translate("WALLET.PAYMENT_FORM.NONE_TEXT"),
  }) as const;

/** Shown if no method is chosen any more, as after a switch of accounts. */
const NoMethod = () => (
  <FormPage title={translate("WALLET.TITLE")}>
    <EmptyStateView {...noForm()} />
  </FormPage>
);

interface HeadProps {
  readonly system: PaymentSystemModel;
  readonly direction: PaymentDirection;
}

/** The method's logo, and the text about it from the CMS. */
function PaymentMethodHead({ system, direction }: HeadProps) {
  const isDeposit = direction === "deposit";
  return (
    <View style={styles.head}>
      <PaymentLogo
        image={system.image}
        testID={`DepositMakeMethod_CachedNetworkImage_${system.name}`}
      />
      <View style={styles.info}>
        <PaymentInfoText
          textKey={isDeposit ? system.depositInfoTextKey : system.withdrawInfoTextKey}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  resting: { pointerEvents: "none" },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  info: { flex: 1, paddingEnd: 8 },
});

import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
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
  useEffect(() => {
    if (chosen.system) trackMethodOpen(direction, chosen.system);
    return chosen.show();
  }, [chosen, direction]);
  if (!system) return <NoMethod />;
  const isEmpty = !form || form.fields.length === 0;
  return (
    <FormPage
      title={system.displayName || system.name}
      onBack={() => trackMethodBack(direction, system)}
      actions={
        form &&
        !isEmpty && (
          <PaymentFormFooter
            {...{ form, system, direction, isReady, isBusy }}
            onSubmit={() => payment.submit()}
          />
        )
      }
    >
      <View style={styles.page}>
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
          {/* Until the answer, the form shows what was ordered. */}
          <CoverableView isCovered={isBusy} style={isBusy && styles.resting}>
            {form && <PaymentForm key={system.paymentId} {...{ form, system, direction }} />}
          </CoverableView>
        </PageContent>
      </View>
    </FormPage>
  );
}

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

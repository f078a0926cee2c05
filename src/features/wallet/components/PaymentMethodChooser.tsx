/*
 * Lets a player pick the balance, a group of methods and then a method. The offered systems and
 * the group tapped last go through groupMethods, whose result feeds the bar and, as the current
 * group, the sections below it. The tapped group is the one piece of state kept here; the rest
 * comes from the payments controller of the given type. Without systems, and with nothing left to
 * wait for, an empty or error page takes the place of the sections.
 */
import { type ComponentProps, type ReactNode, useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { PageContent } from "@/ui_kit/states/PageContent";
import { groupMethods } from "../payments/groupMethods";
import type { PaymentGroup } from "../payments/paymentGroups";
import { BalanceKindChooser } from "./BalanceKindChooser";
import { PaymentGroupBar } from "./PaymentGroupBar";
import { PaymentSections, type PaymentSectionsProps } from "./PaymentSections";
import { useOfferedMethods } from "./useOfferedMethods";

type Props = Pick<PaymentSectionsProps, "type" | "notice" | "top">;

/** The payment methods, with their groups and notices. */
export function PaymentMethodChooser(props: Props) {
  const { type } = props;
  const payment = useController(type);
  const balance = useController(type, (it) => it.balance);
  const { direction, status, isWaiting, systems } = useOfferedMethods(type);
  // Undefined until the player taps a group, so groupMethods decides where to begin. It isn't
  // reset when its methods vanish, since groupMethods then shows all methods again.
  const [chosenGroup, setGroup] = useState<PaymentGroup>();
  const { groups, group } = groupMethods(systems, chosenGroup);
  // The function that watch returns is the effect's cleanup: watching ends on unmount, or when the
  // type leads to another controller.
  useEffect(() => payment.watch(), [payment]);
  // While isWaiting is set, the page shows the wait in its sections, so the spinner is kept for
  // loads that run without it.
  const refreshControl = (
    <PullToRefresh isRefreshing={status === "loading" && !isWaiting} onRefresh={payment.load} />
  );
  return (
    <>
      <BalanceKindChooser
        direction={direction}
        current={balance}
        onChoose={(kind) => payment.setProduct(kind)}
      />
      {/* Most sites have several groups, so their room is kept until the methods have loaded. */}
      {(systems.length === 0 || groups.length > 1) && (
        <PaymentGroupBar groups={groups} current={group} onSelect={setGroup} />
      )}
      {systems.length > 0 || isWaiting ? (
        <PaymentSections {...props} {...{ direction, group, refreshControl }} />
      ) : (
        <NoPaymentMethods {...{ status, refreshControl }} onRetry={payment.load}>
          {props.notice}
        </NoPaymentMethods>
      )}
    </>
  );
}

interface NoMethodsProps extends Pick<ComponentProps<typeof ScrollView>, "refreshControl"> {
  readonly status: LoadStatus;
  readonly onRetry: () => void;
  /** Notices that players need even without methods. */
  readonly children: ReactNode;
}

/** The empty and the error state of the payment methods. */
const NoPaymentMethods = ({ refreshControl, children, ...state }: NoMethodsProps) => (
  <ScrollView contentContainerStyle={styles.page} refreshControl={refreshControl}>
    {children}
    <PageContent
      {...state}
      isEmpty
      skeleton={null}
      empty={{
        drawing: "wallet",
        title: translate("WALLET.ERROR.NO_SEARCH_RESULTS.TITLE"),
        text: translate("WALLET.ERROR.NO_SEARCH_RESULTS.TEXT"),
      }}
      errorTitle={translate("WALLET.ERROR.METHODS")}
    >
      {null}
    </PageContent>
  </ScrollView>
);

/**
 * Lets the content fill the height of the scroll view even when it's short.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1 } });

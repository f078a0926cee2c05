import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { buildSettings } from "@/core/config/buildSettings";
import { translate } from "@/core/localization/translate";
import { useFloatingRoom } from "@/ui_kit/frames/FloatingRoom";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { PageContent } from "@/ui_kit/states/PageContent";
import { LendingMarketsPanel } from "../lending/components/LendingMarketsPanel";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";
import { type PaymentGroup, paymentGroups } from "../payments/paymentGroups";
import { PaymentGroupBar } from "./PaymentGroupBar";
import { PaymentMethodRow } from "./PaymentMethodRow";
import { PaymentMethodsSkeleton } from "./PaymentMethodsSkeleton";

interface Props {
  readonly systems: readonly PaymentSystemModel[];
  readonly status: LoadStatus;
  readonly direction: PaymentDirection;
  readonly top?: ReactNode;
  readonly onChoose: (system: PaymentSystemModel) => void;
  readonly onReload: () => void;
}

const [allGroup] = paymentGroups as [PaymentGroup];
const cryptoGroupId = 4;

/** The ways to pay in or out, by their kind. */
export function PaymentMethodList(props: Props) {
  const { systems, status, direction, top, onChoose, onReload } = props;
  const [groupId, setGroupId] = useState(allGroup.id);
  const paddingBottom = useFloatingRoom();
  const groups = groupsOf(systems);
  const group = groups.find(({ id }) => id === groupId) ?? allGroup;
  const shown = systems.filter(({ paymentGroup }) => group === allGroup || paymentGroup === group);
  return (
    <>
      {groups.length > 1 && (
        <PaymentGroupBar groups={groups} current={group} onSelect={({ id }) => setGroupId(id)} />
      )}
      <ScrollView
        key={group.id}
        contentContainerStyle={[styles.list, { paddingBottom }]}
        refreshControl={
          <PullToRefresh
            isRefreshing={status === "loading" && systems.length > 0}
            onRefresh={onReload}
          />
        }
      >
        {top}
        <PageContent
          status={status}
          isEmpty={systems.length === 0}
          skeleton={<PaymentMethodsSkeleton />}
          empty={{
            drawing: "wallet",
            title: translate("WALLET.ERROR.NO_SEARCH_RESULTS.TITLE"),
            text: translate("WALLET.ERROR.NO_SEARCH_RESULTS.TEXT"),
          }}
          errorTitle={translate("WALLET.ERROR.METHODS")}
          onRetry={onReload}
        >
          {shown.map((system, index) => (
            <PaymentMethodRow
              // biome-ignore lint/suspicious/noArrayIndexKey: the backend may offer a method twice.
              key={`${system.paymentId} ${index}`}
              system={system}
              direction={direction}
              onChoose={onChoose}
            />
          ))}
        </PageContent>
        <LendingMarketsPanel direction={direction} />
      </ScrollView>
    </>
  );
}

/** Those that some method belongs to, after the one for all. */
function groupsOf(systems: readonly PaymentSystemModel[]): readonly PaymentGroup[] {
  const used = new Set([allGroup, ...systems.map(({ paymentGroup }) => paymentGroup)]);
  return paymentGroups.filter(
    (group) =>
      used.has(group) && (group.id !== cryptoGroupId || buildSettings.realMoneyGamingEnabled),
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } });

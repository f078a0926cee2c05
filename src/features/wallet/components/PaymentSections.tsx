/*
 * Puts the notice, the banners, the top information, the methods and the lending panel into one
 * scrolling column. The contents are a map from section to element, and SectionColumn gets it
 * together with the places of the page "payments" and the skeleton. The method list reads the
 * offered systems itself through useOfferedMethods, narrows them to the given group and reports
 * its own wait, so the map needn't change when methods arrive.
 */
import { type ComponentProps, type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import type { TypeOf } from "@/core/state/ControllerSource";
import { usePageController } from "@/core/state/usePageController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SectionColumn } from "@/features/content/components/SectionColumn";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { LendingMarketsPanel } from "../lending/components/LendingMarketsPanel";
import { groupMethods } from "../payments/groupMethods";
import type { PaymentDirection } from "../payments/PaymentSystemModel";
import type { PlayerPayments } from "../payments/PlayerPayments";
import type { PaymentGroup } from "../payments/paymentGroups";
import type { PaymentSection } from "../payments/paymentSections";
import { PaymentBannersCarousel } from "./PaymentBannersCarousel";
import { PaymentMethodRow } from "./PaymentMethodRow";
import { useOfferedMethods } from "./useOfferedMethods";

export interface PaymentSectionsProps
  extends Pick<ComponentProps<typeof SectionColumn>, "refreshControl"> {
  readonly type: TypeOf<PlayerPayments>;
  readonly direction: PaymentDirection;
  /**
   * Comes from groupMethods in the parent. The list passes it through the same function again, so
   * the bar and the list agree on what the group holds.
   */
  readonly group: PaymentGroup;
  /**
   * Tells players what they have to do before they can pay. Like `top`, must be the same element on each
   * render.
   */
  readonly notice: ReactNode;
  /** Information above the methods. */
  readonly top: ReactNode;
}

/**
 * The payment methods, and the sections above and below them. Each appears as soon as it can without
 * shifting the others.
 */
export function PaymentSections(props: PaymentSectionsProps) {
  const { type, direction, group, notice, top, refreshControl } = props;
  const places = usePageController(SectionPlaces, (it) => it.start(), "payments");
  // With the same inputs the map and its elements stay the same objects, and React can skip the
  // sections. A notice or top that is built anew on each render would defeat this. The
  // refreshControl stays outside the map for the same reason: the chooser creates a new one each
  // time it renders.
  const contents = useMemo(
    () =>
      new Map<PaymentSection, ReactNode>([
        ["notice", notice],
        ["banners", <PaymentBannersCarousel key="banners" type={type} />],
        ["top", top],
        ["methods", <PaymentMethodList key="methods" type={type} group={group} />],
        ["lending", <LendingMarketsPanel key="lending" direction={direction} />],
      ]),
    [type, direction, group, notice, top],
  );
  return (
    <SectionColumn
      {...{ places, contents, refreshControl }}
      skeleton={<PaymentMethodsSkeleton />}
    />
  );
}

/** The payment methods of one group. */
function PaymentMethodList({ type, group }: Pick<PaymentSectionsProps, "type" | "group">) {
  const { direction, isWaiting, systems, choose } = useOfferedMethods(type);
  // Tells the surrounding column that this section isn't ready, so that it can hold back what
  // would shift later.
  useSectionWait(isWaiting);
  // The index is part of the key because paymentId may repeat: two entries with the id 7 get the
  // keys "7 0" and "7 1".
  return groupMethods(systems, group).shown.map((system, index) => (
    <PaymentMethodRow
      // biome-ignore lint/suspicious/noArrayIndexKey: the backend may offer a method twice.
      key={`${system.paymentId} ${index}`}
      system={system}
      direction={direction}
      onChoose={choose}
    />
  ));
}

/**
 * Eight rows of the same height as a method row with a single line of name, so the column keeps
 * its shape when the list appears.
 */
function PaymentMethodsSkeleton() {
  const { divider: borderColor } = useAppTheme();
  return (
    <SkeletonPage style={styles.skeleton}>
      {repeat(8, () => (
        <View style={[styles.row, { borderColor }]}>
          <SkeletonBlock width={64} height={40} radius={5} />
          <View style={styles.texts}>
            <SkeletonBlock width={160} height={14} radius={3} />
            <SkeletonBlock width={90} height={13} radius={3} />
          </View>
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * No gap between the rows: each has its own bottom border as a divider.
 */
const styles = StyleSheet.create({
  skeleton: { gap: 0 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: 64,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
  },
  texts: { gap: 6 },
});

import { type ComponentProps, type ReactNode, useMemo } from "react";
import type { TypeOf } from "@/core/state/ControllerSource";
import { usePageController } from "@/core/state/usePageController";
import { SectionColumn } from "@/features/content/components/SectionColumn";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { LendingMarketsPanel } from "../lending/components/LendingMarketsPanel";
import type { PaymentDirection } from "../payments/PaymentSystemModel";
import type { PlayerPayments } from "../payments/PlayerPayments";
import type { PaymentGroup } from "../payments/paymentGroups";
import type { PaymentSection } from "../payments/paymentSections";
import { PaymentBannersCarousel } from "./PaymentBannersCarousel";
import { PaymentMethodList } from "./PaymentMethodList";
import { PaymentMethodsSkeleton } from "./PaymentMethodsSkeleton";

export interface PaymentSectionsProps
  extends Pick<ComponentProps<typeof SectionColumn>, "refreshControl"> {
  readonly type: TypeOf<PlayerPayments>;
  readonly direction: PaymentDirection;
  readonly group: PaymentGroup;
  /** What players have to do before. The same element at each draw, as `top`. */
  readonly notice: ReactNode;
  /** What else there is to know before they choose. */
  readonly top: ReactNode;
}

/** Payment methods and what stands above them. They come as soon as they can, and nothing moves them. */
export function PaymentSections(props: PaymentSectionsProps) {
  const { type, direction, group, notice, top, refreshControl } = props;
  const places = usePageController(SectionPlaces, (it) => it.start(), "payments");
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

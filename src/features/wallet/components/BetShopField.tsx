/*
 * Loads its options from `BetShops` and lets the player choose one by address in a sheet. The
 * parent keeps the choice; the field just reports it. `SectionContent` covers loading, failure and
 * an empty list.
 */
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import type { BetShops, DudShopOffice } from "../payments/BetShops";
import { FieldSkeleton } from "./PaymentFormSkeleton";

interface Props {
  readonly shops: BetShops;
  /** The chosen shop. Until the player chooses one, the first is shown. */
  readonly value: DudShopOffice | undefined;
  readonly label: string;
  readonly hint: string;
  readonly onChanged: (shop: DudShopOffice) => void;
}

/** Chooses the shop where the money is paid over the counter. */
export function BetShopField({ shops, value, label, hint, onChanged }: Props) {
  const status = useNotifier(shops, (it) => it.status);
  const offices = useNotifier(shops, (it) => it.value);
  // The first shop is shown without a call of `onChanged`, so the parent still has undefined and
  // must itself treat that as the first one.
  const current = value ?? offices[0];
  // The sheet works with positions, so the shop is turned into an index and the answer back into a
  // shop.
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title: hint,
      options: offices.map(({ address }) => address),
      selected: offices.findIndex(({ id }) => id === current?.id),
    });
    // Undefined means that no shop was picked. Position 0 is a valid answer, so a plain truth
    // check would lose the first shop.
    return position === undefined ? undefined : offices[position];
  };
  return (
    <SectionContent
      isField
      status={status}
      isEmpty={offices.length === 0}
      skeleton={<FieldSkeleton />}
      errorText={translate("WALLET.ERROR.SHOPS")}
      onRetry={shops.load}
    >
      <CustomDropDown
        label={label}
        hint={hint}
        value={current}
        textOf={({ address }) => address}
        choose={choose}
        onChanged={onChanged}
      />
    </SectionContent>
  );
}

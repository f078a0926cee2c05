import { openSheet } from "@/core/navigation/openPage";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import type { DudShopOffice } from "../payments/BetShops";

interface Props {
  readonly shops: readonly DudShopOffice[];
  readonly value: DudShopOffice | undefined;
  readonly label: string;
  readonly hint: string;
  readonly onChanged: (shop: DudShopOffice) => void;
}

/** Over which counter the money goes. */
export function BetShopField({ shops, value = shops[0], label, hint, onChanged }: Props) {
  if (!value) return null;
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title: hint,
      options: shops.map(({ address }) => address),
      selected: shops.indexOf(value),
    });
    return position === undefined ? undefined : shops[position];
  };
  return (
    <CustomDropDown
      label={label}
      hint={hint}
      value={value}
      textOf={({ address }) => address}
      choose={choose}
      onChanged={onChanged}
    />
  );
}

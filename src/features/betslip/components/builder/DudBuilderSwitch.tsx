import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";
import type { DudBuilderController } from "../../builder/DudBuilderController";

/** Bet builder switch: leaves only outcomes on the page that can be combined with the picks. */
export function DudBuilderSwitch({ builder }: { readonly builder: DudBuilderController }) {
  const isAvailable = useNotifier(builder, (builder) => builder.isAvailable);
  const isOn = useNotifier(builder, ({ isModeOn }) => isModeOn);
  if (!isAvailable) return null;
  return (
    <SwitchRow
      icon="betBuilder"
      title={translate("COUPON.DUD_TYPE_NAME.INTERNAL_DUD_BUILDER")}
      text={isOn ? translate("BB.MODE_BANNER") : undefined}
      isOn={isOn}
      onChanged={() => builder.toggleMode()}
      isLast
    />
  );
}

import type { Decimal } from "decimal.js";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import type { DepositLimitEntry } from "../DepositLimitEntry";
import { formatLimit } from "./formatLimit";
import { WaitingLine } from "./WaitingLine";

interface Props {
  readonly entry: DepositLimitEntry;
  /** The limit that stays in force until `entry` takes effect. */
  readonly inForce?: Decimal;
}

/** Says when the limit that the field already shows will take effect. */
export function PendingLimitLabel({ entry, inForce }: Props) {
  const textOf = (key: string, args: Readonly<Record<string, string>>) =>
    translate(`USER.USER_PAGE.DEPOSIT_LIMITS.${key}`, args);
  const texts = [
    textOf("PENDING_UNTIL", { date: formatEpochSeconds(entry.effectDate) }),
    inForce && textOf("IN_FORCE_UNTIL_THEN", { amount: formatLimit(inForce) }),
  ];
  return (
    <WaitingLine testID="pending_deposit_limit_label" text={texts.filter(Boolean).join(" ")} />
  );
}

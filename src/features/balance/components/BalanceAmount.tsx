/*
 * Renders one amount of money in one of three forms. Incognito mode wins over the others and shows
 * a fixed mask, so not even the length of the amount can be seen. Next comes the short form, if
 * the site turns it on and the amount is long; otherwise `AmountText` shows it in full.
 */
import type { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { FontWeight, TextSize } from "@/core/theme/typography";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { formatCompactAmount, isLongAmount, localizeAmountSuffix } from "../formatCompactAmount";

interface Props {
  readonly amount: Decimal;
  readonly size?: TextSize;
  readonly weight?: FontWeight;
  readonly color?: ColorRole;
  readonly testID?: string;
}

/** The player's balance: masked in incognito mode, and shortened if the site wants that. */
export function BalanceAmount({ amount, size = "title", weight = 600, color, testID }: Props) {
  const isIncognito = useController(IncognitoController, (incognito) => incognito.isIncognito);
  // Called before the early returns, though only the short form needs it: hooks must run in the
  // same order on each render, also when incognito mode is toggled.
  const leftToRight = useLeftToRight();
  const look = { size, weight, color, numberOfLines: 1, maxFontSizeMultiplier: 1.2 };
  if (isIncognito) {
    return (
      <AppText {...look} testID="AppBarBalanceButton_buildBalance_Text_Incognito">
        ***
      </AppText>
    );
  }
  // 12345.67 has eight characters and stays in full; 1234567.89 has ten and becomes 1.23M, with
  // its letter then translated.
  if (siteConfig().features.shortBalance && isLongAmount(amount)) {
    const short = localizeAmountSuffix(formatCompactAmount(amount));
    return (
      <AppText {...look}>
        {leftToRight(appendCurrencySymbol(short, { numericOnly: false }))}
      </AppText>
    );
  }
  return (
    <AmountText
      value={amount}
      currency={currentCurrency()}
      size={size}
      weight={weight}
      color={color}
      testID={testID ?? `AppBarBalanceButton_buildBalance_${currencySymbol()}`}
    />
  );
}

import { CustomTapArea } from "../buttons/CustomTapArea";
import { CustomBadge } from "../messages/CustomBadge";
import { AppIcon } from "../pictures/AppIcon";
import { Spinner } from "../states/Spinner";
import { ListRow, type ListRowTexts } from "./ListRow";
import { RowValue } from "./RowValue";

interface Props extends ListRowTexts {
  readonly onTap: () => void;
  /** The current setting, so that players needn't open the page to see it. */
  readonly value?: string;
  /** The number of new items on the page that the row opens; hidden if 0. */
  readonly count?: number;
  readonly isEnabled?: boolean;
  /** Whether the action of the last tap is still under way. */
  readonly isBusy?: boolean;
  /** For rows that delete something instead of opening a page. */
  readonly isDestructive?: boolean;
  readonly testID?: string;
}

/** A row that opens another page. */
export function LinkRow(props: Props) {
  const { onTap, value, count = 0, testID, ...rest } = props;
  const { isEnabled = true, isBusy = false, isDestructive = false, ...texts } = rest;
  const red = isDestructive ? "errorText" : undefined;
  return (
    <CustomTapArea
      testID={testID}
      isEnabled={isEnabled && !isBusy}
      aria-busy={isBusy || undefined}
      // Until the next page covers the row, a second tap would open it twice.
      allowsRapidTaps={false}
      onTap={onTap}
    >
      <ListRow {...texts} color={isEnabled ? red : "textSecondary"} iconColor={red}>
        {value !== undefined && <RowValue text={value} />}
        {count > 0 && <CustomBadge count={count} isSmall />}
        {isBusy && <Spinner size={16} />}
        {!isBusy && !isDestructive && (
          <AppIcon name="chevronForward" size={12} color="iconSecondary" />
        )}
      </ListRow>
    </CustomTapArea>
  );
}

/*
 * Draws one market's header row and routes its taps to `GameMarkets`, which holds the state. The
 * row keeps no state of its own: what it shows comes from the `market` prop and from two values it
 * reads through `useNotifier`, the search text and whether the market can go into a bet builder. A
 * tap calls `toggleMarket` or `toggleMarketPin`, and the row changes once it is given a new
 * `market` or a selected value changes. Info buttons stay local and open an alert.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { GameMarkets } from "@/features/sport/event/GameMarkets";
import type { MarketHeader } from "@/features/sport/event/toMarketRows";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";
import { HighlightedText } from "@/ui_kit/text/HighlightedText";

interface Props {
  readonly markets: GameMarkets;
  readonly market: MarketHeader;
}

/**
 * The header of a market, with icons for what it offers. A tap collapses it, the pin moves it to the
 * top.
 */
export const MarketHeaderRow = memo(function MarketHeaderRow({ markets, market }: Props) {
  const { surface: backgroundColor, divider: borderColor } = useAppTheme();
  // An empty market is drawn folded whatever `isExpanded` says. It also loses its chevron and its
  // collapse tap, while the pin keeps working.
  const { name, isPinned, isExpanded, isSuspended, isNew, isEmpty } = market;
  // Read here instead of passed as a prop, so that the highlight follows the search even when
  // `memo` sees the same `markets` and `market`.
  const query = useNotifier(markets, ({ marketSearchText }) => marketSearchText);
  // The order of the children matters. The first tap area fills the whole row, and the pin and the
  // info buttons come after it, so they lie on top and take their own taps. The name and the marks
  // let touches through to the first area with `pointerEvents: "none"`. They are hidden from
  // screen readers as well, since that area's label already speaks the name and the suspension.
  // The chevron's key gives it fresh state when a recycled row gets another market.
  return (
    <View
      style={[
        styles.row,
        (isEmpty || !isExpanded) && styles.folded,
        { backgroundColor, borderColor },
      ]}
    >
      <CustomTapArea
        label={isSuspended ? `${name}, ${translate("SPORT.MARKET.SUSPENDED")}` : name}
        aria-expanded={isExpanded}
        highlight="surfaceVariant"
        isEnabled={!isEmpty}
        hitSlop={beyondRow}
        onTap={() => markets.toggleMarket(market)}
        style={StyleSheet.absoluteFill}
      />
      <CustomTapArea
        label={translate(isPinned ? "SPORT.MARKET.UNPIN" : "SPORT.MARKET.PIN", { name })}
        aria-pressed={isPinned}
        hitSlop={beyondRow}
        onTap={() => markets.toggleMarketPin(market)}
        style={styles.pin}
      >
        <AppIcon
          name="pin"
          size={20}
          color={isPinned ? "accentIcon" : "iconSecondary"}
          isActive={isPinned}
        />
      </CustomTapArea>
      <View aria-hidden style={styles.name}>
        <HighlightedText
          text={name}
          query={query}
          weight={500}
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          style={styles.text}
        />
        {isNew && <NewLabel />}
      </View>
      <Explanations market={market} />
      <View aria-hidden style={styles.marks}>
        <Marks markets={markets} market={market} />
        {!isEmpty && <RotatingChevron key={market.id} isOpen={isExpanded} />}
      </View>
    </View>
  );
});

/**
 * Font scaling is off, so the label keeps its size beside a name that may grow by up to 1.2 times.
 */
function NewLabel() {
  const { badgeGreenFill: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.label, { backgroundColor }]}>
      <AppText size="micro" weight={600} color="onBadge" allowFontScaling={false}>
        {translate("SPORT.MARKET.NEW_LABEL")}
      </AppText>
    </View>
  );
}

/**
 * Compared with `marketType` as a whole string, so the spelling and the brackets must match
 * exactly.
 */
const insuredWinner = "MatchWinner(RetirementInsured)";

/** Info buttons for rules that can cost or save the player money. */
function Explanations({ market }: Pick<Props, "market">) {
  // A condition that fails leaves `false` in the array, which the filter removes. A market with
  // only an early payout ends up with `["EARLY_PAYOUT_INFO"]`, and one with neither gives an empty
  // array, which renders nothing.
  const keys = [
    market.marketType === insuredWinner && "MATCH_WINNER_RETIREMENT_INSURED_INFO",
    market.hasEarlyPayout && "EARLY_PAYOUT_INFO",
  ].filter((key) => key !== false);
  // Each key also completes a translation key, such as `SPORT.MARKET.EARLY_PAYOUT_INFO`, so a new
  // entry above needs a text of that name.
  return keys.map((key) => (
    <CustomTapArea
      key={key}
      testID={`PinnedSliverList_Icon_${key}`}
      label={translate("SPORT.MARKET.INFO", { name: market.name })}
      hitSlop={12}
      onTap={() => showAlert(market.name, { subtitle: translate(`SPORT.MARKET.${key}`) })}
    >
      <AppIcon name="info" size={20} color="iconSecondary" />
    </CustomTapArea>
  ));
}

function Marks({ markets, market }: Props) {
  const { isSuspended, expressId, hasCashout } = market;
  // This hook has to stay above the early return for suspended markets, because React needs the
  // same hooks in each render.
  const isBuildable = useNotifier(markets, ({ rules }) => rules.isBuildable(market));
  // The word replaces all the icons below, so a suspended market shows neither its express id nor
  // its cashout mark.
  if (isSuspended) {
    return (
      <AppText size="small" weight={500} color="textSecondary" maxFontSizeMultiplier={1.2}>
        {translate("SPORT.MARKET.SUSPENDED")}
      </AppText>
    );
  }
  // The express id is compared with `undefined` instead of being tested for truth, so an id of 0
  // would still be shown.
  return (
    <>
      {isBuildable && <AppIcon name="betBuilder" size={20} color="iconSecondary" />}
      {expressId !== undefined && (
        <View style={styles.express}>
          <AppIcon name="link" size={20} color="iconSecondary" />
          <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
            {expressId}
          </AppText>
        </View>
      )}
      {hasCashout && <AppIcon name="earlyPayout" size={20} color="iconSecondary" />}
    </>
  );
}

/** Enlarges the tap area of a 36 px row to 44. */
const beyondRow = { top: 4, bottom: 4 };

/**
 * In `pin`, the 20 px icon sits at the end of a 44 px box with 8 px of padding, so it spans 16 to
 * 36. The margin of -8 cancels the row's gap of 8, so the name starts at 44, which is 8 px after
 * the icon. Change the margin, the padding and the gap together.
 */
const styles = StyleSheet.create({
  row: { height: 36, flexDirection: "row", alignItems: "center", gap: 8, paddingEnd: 16 },
  // Without outcomes below, the header needs a divider to the next one.
  folded: { borderBottomWidth: 1 },
  // The negative margin covers the gap before the name, to enlarge the tap area.
  pin: {
    width: 44,
    height: 36,
    marginEnd: -8,
    paddingEnd: 8,
    alignItems: "flex-end",
    justifyContent: "center",
  },
  name: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8, pointerEvents: "none" },
  text: { flexShrink: 1 },
  label: { paddingHorizontal: 8, borderRadius: 3 },
  marks: { flexDirection: "row", alignItems: "center", gap: 8, pointerEvents: "none" },
  express: { flexDirection: "row", alignItems: "center", gap: 2 },
});

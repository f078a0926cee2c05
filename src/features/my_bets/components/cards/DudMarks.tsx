/*
 * Turns a bet's special properties into a row of small labelled icons. A fixed table pairs each
 * icon with a test on the bet record; the component keeps the entries whose test passes and draws
 * them in the table's order. A bet can have several marks or none.
 */
import { View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { dudTypes } from "@/core/bets/dudTypes";
import { translate } from "@/core/localization/translate";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";

interface Mark {
  readonly icon: IconName;
  /** Text key of the icon's label. */
  readonly name: string;
  readonly isSet: (bet: DudRecord) => boolean;
  readonly testID?: string;
}

/**
 * `CHAIN` becomes `MY_BETS.MARKS.CHAIN`. The result also serves as the React key, so each name may
 * occur only once in the table.
 */
const nameOf = (name: string) => `MY_BETS.MARKS.${name}`;

/**
 * `containsDudBuilderSelection` is used here before its declaration. That works because function
 * declarations are hoisted; as a `const` arrow function it would throw when the module loads.
 */
const marks: readonly Mark[] = [
  {
    icon: "star",
    name: nameOf("PREDEFINED_MULTIPLE"),
    isSet: ({ predefinedMultipleId }) => predefinedMultipleId !== "",
  },
  { icon: "link", name: nameOf("CHAIN"), isSet: ({ type }) => type === dudTypes.chain.code },
  {
    icon: "betBuilder",
    name: nameOf("DUD_BUILDER"),
    isSet: containsDudBuilderSelection,
    testID: "DudCardHeader_BB_marker",
  },
  { icon: "medal", name: nameOf("EACH_WAY"), isSet: ({ eachWay }) => eachWay },
  { icon: "flash", name: nameOf("SUPER_DUD"), isSet: ({ isSuperDud }) => isSuperDud },
  { icon: "boost", name: nameOf("BONUS"), isSet: ({ hasBonus }) => hasBonus },
  { icon: "coins", name: nameOf("BONUS_MONEY"), isSet: ({ isBonusMoney }) => isBonusMoney },
];

/** Whether some of its outcomes were combined by the bet builder. */
export function containsDudBuilderSelection({ isDudBuilder, selections }: DudRecord): boolean {
  // One combined selection is enough, even in a bet that isn't a builder bet itself. The
  // comparison with `undefined` means that a match id of 0 counts, too.
  return (
    isDudBuilder || selections.some(({ dudBuilderMatchId }) => dudBuilderMatchId !== undefined)
  );
}

/** Icons for special properties of a bet. */
export const DudMarks = ({ bet }: { readonly bet: DudRecord }) =>
  marks
    .filter(({ isSet }) => isSet(bet))
    .map(({ icon, name, testID }) => (
      <View key={name} accessible role="img" aria-label={translate(name)} testID={testID}>
        <AppIcon name={icon} size={16} color="iconSecondary" />
      </View>
    ));

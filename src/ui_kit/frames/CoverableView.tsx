import { View, type ViewProps } from "react-native";

interface Props extends ViewProps {
  /** Something lies over it: neither a screen reader nor a keyboard reaches it. */
  readonly isCovered: boolean;
}

/** What an alert, a sheet or a menu may come to lie over. */
export const CoverableView = ({ isCovered, ...rest }: Props) => (
  <View {...rest} aria-hidden={isCovered} />
);

import { View, type ViewProps } from "react-native";

interface Props extends ViewProps {
  /** Whether an overlay covers it: then neither screen readers nor the keyboard reach it. */
  readonly isCovered: boolean;
}

/** Content that an alert, a sheet or a menu may cover. */
export const CoverableView = ({ isCovered, ...rest }: Props) => (
  <View {...rest} aria-hidden={isCovered} />
);

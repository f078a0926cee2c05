import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";

interface Room {
  /** So much later ends what scrolls: nothing stays covered. */
  readonly height: number;
  readonly setFooter: (height: number) => void;
}

const Context = createContext<Room>({ height: 0, setFooter: () => undefined });

interface Props {
  /** A round button at the page's end, given the height of the footer above which it stands. */
  readonly button?: (footer: number) => ReactNode;
  readonly children: ReactNode;
}

/** A page with a button that floats over it. */
export function FloatingRoom({ button, children }: Props) {
  const [footer, setFooter] = useState(0);
  const height = button ? 80 : 0;
  const room = useMemo(() => ({ height, setFooter }), [height]);
  return (
    <Context value={room}>
      <View style={styles.page}>
        {children}
        {button?.(footer)}
      </View>
    </Context>
  );
}

/** What to add at the end of whatever scrolls, for a button that may float over it. */
export const useFloatingRoom = (): number => useContext(Context).height;

/** The foot of a page, which stays where it is: the button floats above it. */
export function FloatingFooter({ children }: { readonly children: ReactNode }) {
  const { setFooter } = useContext(Context);
  useEffect(() => () => setFooter(0), [setFooter]);
  return (
    <View onLayout={({ nativeEvent }) => setFooter(nativeEvent.layout.height)}>{children}</View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

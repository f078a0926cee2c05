/** Only has side effects (polyfills), and no types. */
declare module "@walletconnect/react-native-compat";

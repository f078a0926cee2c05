/** Has no types of its own: it only adds what phones miss. */
declare module "@walletconnect/react-native-compat";

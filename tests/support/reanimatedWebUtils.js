// What reanimated asks of react-native-web through a `require` that the test runner can't redirect.
export { default as createReactDOMStyle } from "react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle";
export {
  createTextShadowValue,
  createTransformValue,
} from "react-native-web/dist/exports/StyleSheet/preprocess";

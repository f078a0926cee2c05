// The exports of react-native-web that reanimated loads through a `require`, which the test runner can't
// redirect.
export { default as createReactDOMStyle } from "react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle";
export {
  createTextShadowValue,
  createTransformValue,
} from "react-native-web/dist/exports/StyleSheet/preprocess";

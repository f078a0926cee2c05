// The phone's image library can't load outside the app's own bundler: tests see plain images.
export { Image } from "react-native";

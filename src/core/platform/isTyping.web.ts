export { isKeyboardOpen as isTyping } from "./isKeyboardOpen";

// Empty: the original connects to the bundler, which isn't running.
export {};

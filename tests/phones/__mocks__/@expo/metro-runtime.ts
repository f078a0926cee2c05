// It talks to the bundler, which isn't here.
export {};

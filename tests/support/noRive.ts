// Without the runtime of animations, drawings stand still: tests of other things load and time nothing.
export default undefined;

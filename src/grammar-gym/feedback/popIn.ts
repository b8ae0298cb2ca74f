/** For what lands in its place. Keyframes start with the tap; a shared value would come a frame later. */
export const POP_IN = {
  animationName: {from: {transform: [{scale: 0.85}]}, '60%': {transform: [{scale: 1.05}]}},
  animationDuration: 180,
} as const;

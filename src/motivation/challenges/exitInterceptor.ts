/**
 * Offers a way out to a screen that may want to come first. True: it has taken over and runs the
 * exit itself when it is done. False: it declines, and the caller goes on.
 */
export type ExitInterceptor = (pendingExit: () => void) => boolean;

export function wrapExitWithChallengeInvite(
  interceptor: ExitInterceptor | undefined,
  exit: (() => void) | undefined,
): (() => void) | undefined {
  if (!interceptor || !exit) return exit;
  return () => {
    if (!interceptor(exit)) exit();
  };
}

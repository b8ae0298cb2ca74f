type Input = {
  /** Nothing while no tutor is in the room. */
  agentId: string | undefined;
  /** How many pieces of speech have been written down so far. */
  transcriptCount: number;
};

/**
 * Tells each tutor once that this app has practices, as soon as something was said after the tutor
 * came: earlier ones may not be listening yet. What fails is told again with the next words.
 */
export function createSupportHandshake(
  sendSupported: () => Promise<void>,
  report: (error: unknown) => void,
) {
  let toldId: string | undefined;
  let pending: {id: string; count: number} | undefined;
  let hasSeenAgent = false;
  let sends = 0;
  let lastCount = 0;

  return ({agentId, transcriptCount}: Input) => {
    const previousCount = lastCount;
    lastCount = transcriptCount;
    if (agentId) hasSeenAgent = true;
    else if (hasSeenAgent) return;

    const id = agentId ?? '';
    // Whoever was told before any tutor was known is this one.
    if (toldId === '') toldId = id;
    if (toldId === id) return;
    if (pending?.id !== id) pending = {id, count: pending ? previousCount : 0};
    if (transcriptCount === pending.count) return;

    const toldBefore = toldId;
    const send = ++sends;
    toldId = id;
    sendSupported().catch(error => {
      if (send === sends) {
        pending = {id, count: transcriptCount};
        toldId = toldBefore;
      }
      report(error);
    });
  };
}

// Browsers choose by themselves where the sound comes out.

export async function startAudioSession(_isOnHeadphones: boolean): Promise<void> {}
export async function followHeadphones(_isOnHeadphones: boolean): Promise<void> {}
export async function stopAudioSession(): Promise<void> {}

export async function startAudioSession(_isOnHeadphones: boolean): Promise<void> {}
export async function stopAudioSession(): Promise<void> {}

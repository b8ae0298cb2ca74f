// A browser mixes the sounds of its pages by itself.

export async function claimAudio(): Promise<void> {}
export function giveAudioBack(): void {}

// Comes with the app's first files, for Safari plays later what was ready at the page's first click.
import './sound.web';

// A browser mixes the sounds of its pages by itself.

export async function claimAudio(): Promise<void> {}
export function giveAudioBack(): void {}

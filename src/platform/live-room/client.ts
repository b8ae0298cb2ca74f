import {registerGlobals} from '@livekit/react-native';
import type {Room} from 'livekit-client';

// Gives the client what it would find in a browser.
registerGlobals({autoConfigureAudioSession: false});

/** Phones play by themselves what they hear. */
export function playVoices(_room: Room): void {}

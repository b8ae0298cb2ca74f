/** Its files, and those of the packages that it is made of. */
const WEBRTC_LIBRARY = /[\\/]node_modules[\\/]werift/;

/**
 * Whatever reaches a room's ports is taken apart by the WebRTC library outside of any call of ours,
 * and a packet that it stumbles over would end the whole process. Only that room suffers instead.
 */
export function outliveWebRtcErrors(): void {
  process.on('uncaughtException', error => {
    console.error(error);
    if (!WEBRTC_LIBRARY.test(error?.stack ?? '')) process.exit(1);
  });
}

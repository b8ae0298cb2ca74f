import {type Room, RoomEvent, Track} from 'livekit-client';

/** A voice is silent until its element stands on the page. */
export function playVoices(room: Room): void {
  room.on(RoomEvent.TrackSubscribed, track => {
    if (track.kind === Track.Kind.Audio) document.body.append(track.attach());
  });
  room.on(RoomEvent.TrackUnsubscribed, track => {
    for (const element of track.detach()) element.remove();
  });
  // Browsers hold sound back until the page is first touched.
  room.on(RoomEvent.AudioPlaybackStatusChanged, () => {
    if (room.canPlaybackAudio) return;
    document.addEventListener('click', () => void room.startAudio().catch(() => {}), {once: true});
  });
}

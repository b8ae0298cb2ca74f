import {type Room, RoomEvent, Track} from 'livekit-client';

/** A voice is silent until its element stands on the page. */
export function playVoices(room: Room): void {
  const elements = new Map<unknown, HTMLMediaElement>();
  room.on(RoomEvent.TrackSubscribed, track => {
    if (track.kind !== Track.Kind.Audio) return;
    const element = track.attach();
    elements.set(track, element);
    document.body.append(element);
  });
  room.on(RoomEvent.TrackUnsubscribed, track => {
    track.detach();
    elements.get(track)?.remove();
    elements.delete(track);
  });
  // Browsers hold sound back until the page is first touched.
  room.on(RoomEvent.AudioPlaybackStatusChanged, () => {
    if (room.canPlaybackAudio) return;
    document.addEventListener('click', () => void room.startAudio().catch(() => {}), {once: true});
  });
}

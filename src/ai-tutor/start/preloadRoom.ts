import {prepareLiveRoom} from '@/platform/live-room/LiveRoomProvider';

/** Fetches the room's code while the cloud opens the room. Where that fails, the screen tries again. */
export function preloadRoom(): void {
  prepareLiveRoom().catch(() => {});
  import('@/ai-tutor/room/AITutorRoomScreen').catch(() => {});
}

import {prepareLiveRoom} from '@/platform/live-room/LiveRoomProvider';

/** Fetches the room's code before the room opens. Where that fails, the screen tries again. */
export function preloadRoom(): void {
  prepareLiveRoom().catch(() => {});
  import('@/ai-tutor/room/AITutorRoomScreen').catch(() => {});
}

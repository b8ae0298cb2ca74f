/*
 * Keeps the learner on a waiting screen until there is both access to the room and an answer on
 * the headphones, then mounts the live room with the conversation inside. The same waiting screen
 * serves as the provider's fallback. Its back button and an error from the room both lead to the
 * leave function of useRoomAccess, so there is one way out.
 */
import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {AITutorInitialLoading} from '@/ai-tutor/room-controls/AITutorInitialLoading';
import {useAITutorActive} from '@/ai-tutor/useAITutorActive';
import {BugTracker} from '@/backend/errors/bugTracker';
import type {HomeRoutes} from '@/navigation/routeParams';
import {LiveRoomProvider, prepareLiveRoom} from '@/platform/live-room/LiveRoomProvider';
import {useAppDispatch} from '@/store/hooks';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {tellFailure} from '@/ui/texts/tellFailure';
import {AITutorRoomView} from './AITutorRoomView';
import {useAudioSession} from './audio-session/useAudioSession';
import {RoomHeader} from './join/RoomHeader';
import {useRoomAccess} from './join/useRoomAccess';

/** Where the learner talks with the tutor. Until the room can be joined, the learner can turn back. */
export function AITutorRoomScreen() {
  const navigation = useNavigation<NavigationProp<HomeRoutes>>();
  const route = useRoute<RouteProp<HomeRoutes, 'ai-tutor-room'>>();
  // A link to another lesson changes the route, not the room that the learner is in.
  const [params] = useState(route.params ?? {});
  // A route without params still gives a string for the lesson id, the empty one.
  const {lessonId = '', source} = params;
  const dispatch = useAppDispatch();
  const isOnHeadphones = useAudioSession();
  const {access, leave} = useRoomAccess(navigation, params);
  useAITutorActive();

  useEffect(() => {
    prepareLiveRoom().catch(() => {}); // joining tries again
  }, []);

  const waiting = (
    <VUSafeContainerView testID="AITutorRoomScreen.Waiting">
      <RoomHeader lessonId={lessonId} completedPercentage={0} onBackButtonPress={leave} />
      <AITutorInitialLoading />
    </VUSafeContainerView>
  );
  // The test is against null because false is a full answer too: the learner is on the loudspeaker
  // and may go in.
  if (!access || isOnHeadphones === null) return waiting;
  return (
    <LiveRoomProvider
      {...access}
      fallback={waiting}
      onError={error => {
        // The error is reported and the learner told before leaving. leave only marks the wish to
        // go; the hook goes back once this screen has the focus.
        BugTracker.notify(error);
        void dispatch(tellFailure('txt_ai_tutor_not_started'));
        leave();
      }}
    >
      <AITutorRoomView
        navigation={navigation}
        lessonId={lessonId}
        isDeepLinkEntry={source === 'deep_link'}
      />
    </LiveRoomProvider>
  );
}

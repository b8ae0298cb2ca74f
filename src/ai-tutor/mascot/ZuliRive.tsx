/*
 * Draws Zuli as large as her box allows and keeps the practice on screen if drawing her fails. The
 * state and the voice track pass through an error boundary to the inner component, where one hook
 * turns them into a beak shape and another turns the state into a pose. When rendering throws, the
 * boundary reports the error with the lesson's id and shows a still picture in the same box.
 */
import {Component, type ReactNode, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {ZuliState} from '@/ai-tutor/room/practice-session/practiceTypes';
import {ZuliTalking} from '@/images/characters/ZuliTalking';
import {ImageAssets} from '@/images/imageAssets';
import type {VoiceTrack} from '@/platform/live-room/types';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useZuliLipSync} from './useZuliLipSync';
import {useZuliPose} from './useZuliPose';

type ZuliRiveProps = {
  state: ZuliState;
  audioTrack: VoiceTrack | undefined;
  lessonId: string;
  /** Its width and height give the size. */
  style: StyleProp<ViewStyle>;
};

/** Zuli in a scene, drawn by the app itself: she listens, and speaks with the tutor's voice. */
export function ZuliRive({lessonId, style, ...rest}: ZuliRiveProps) {
  // The boundary has to stand above `Zuli`, because it catches what its children throw and not
  // what is thrown beside or above it.
  return (
    <View style={[{alignItems: 'center', justifyContent: 'center'}, style]}>
      <StillOnError lessonId={lessonId}>
        <Zuli {...rest} />
      </StillOnError>
    </View>
  );
}

function Zuli({state, audioTrack}: Pick<ZuliRiveProps, 'state' | 'audioTrack'>) {
  // Stays 0 until the first layout, so nothing is drawn before the room is known. A box of 300 by
  // 200 gives 200.
  const [size, setSize] = useState(0);
  const viseme = useZuliLipSync(audioTrack, state);
  const pose = useZuliPose(state);
  return (
    <View
      testID="ZuliRive"
      accessible
      accessibilityRole="image"
      accessibilityLabel="Zuli"
      onLayout={({nativeEvent: {layout}}) => setSize(Math.min(layout.width, layout.height))}
      style={{width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center'}}
    >
      {size > 0 ? <ZuliTalking size={size} pose={pose} viseme={viseme} /> : null}
    </View>
  );
}

/** A practice goes on with a still picture. */
class StillOnError extends Component<
  {lessonId: string; children: ReactNode},
  {hasFailed: boolean}
> {
  override state = {hasFailed: false};

  static getDerivedStateFromError() {
    // Nothing sets this back, so the still picture stays until the component is mounted anew.
    return {hasFailed: true};
  }

  override componentDidCatch(error: unknown) {
    const {lessonId} = this.props;
    reportAITutorError(error, 'practiceAsset', {asset: 'zuli_poses_for_ai_tutor', lessonId});
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <ImageBase
        testID="ZuliRive.Fallback"
        source={ImageAssets.IC_ZULI_72}
        alt="Zuli"
        style={{width: 120, height: 120}}
      />
    );
  }
}

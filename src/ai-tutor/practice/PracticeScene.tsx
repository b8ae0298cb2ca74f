import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {ZuliRive} from '@/ai-tutor/mascot/ZuliRive';
import type {ZuliState} from '@/ai-tutor/room/practice-session/practiceTypes';
import {ImageAssets} from '@/images/imageAssets';
import type {VoiceTrack} from '@/platform/live-room/types';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {keepFaceInSight} from './faceInSight';
import {useAITutorPracticeScreenStyles} from './useAITutorPracticeScreenStyles';

type PracticeSceneProps = {
  zuliState: ZuliState;
  audioTrack: VoiceTrack | undefined;
  lessonId: string;
  /** What is said, at the foot of the scene. */
  children: ReactNode;
};

const MOVING = {
  transformOrigin: 'top',
  transitionProperty: 'transform',
  transitionDuration: 250,
} as const;

/** Zuli in the café. */
export function PracticeScene({zuliState, audioTrack, lessonId, children}: PracticeSceneProps) {
  const styles = useAITutorPracticeScreenStyles();
  const [height, setHeight] = useState(0);
  const [wordsTop, setWordsTop] = useState(0);
  const {translateY, scale} =
    height > 0 && wordsTop > 0
      ? keepFaceInSight(styles.zuli.height, height, wordsTop)
      : {translateY: 0, scale: 1};
  return (
    <View style={styles.scene} onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}>
      <ImageBase
        source={ImageAssets.AI_TUTOR_SCENE_CAFE}
        alt=""
        resizeMode="cover"
        blurRadius={6}
        style={styles.sceneImage}
      />
      <View style={styles.zuliArea}>
        <Animated.View style={[MOVING, {transform: [{translateY}, {scale}]}]}>
          <ZuliRive
            state={zuliState}
            audioTrack={audioTrack}
            lessonId={lessonId}
            style={styles.zuli}
          />
        </Animated.View>
      </View>
      <View pointerEvents="box-none" style={styles.sceneContent}>
        <View onLayout={({nativeEvent}) => setWordsTop(nativeEvent.layout.y)}>{children}</View>
      </View>
    </View>
  );
}

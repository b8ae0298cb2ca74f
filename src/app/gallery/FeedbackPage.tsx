import {useRef, useState} from 'react';
import {View} from 'react-native';
import {VANTU_ZULI_LESSON_COMPLETE} from '@/images/animations';
import {Vantu} from '@/images/characters/Vantu';
import {Zuli} from '@/images/characters/Zuli';
import {useAppDispatch} from '@/store/hooks';
import {updateIsShowToast, updateToastMessage} from '@/store/slices/localSettings';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import type {AnimationHandle} from '@/ui/animation/types';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {ProgressBarCompact} from '@/ui/feedback/ProgressBarCompact';
import {Toast} from '@/ui/feedback/Toast';
import {VUText} from '@/ui/typography/VUText';
import {TermsPrivacyPolicy} from '@/ui/web-view/TermsPrivacyPolicy';
import {GalleryPage, Group, useSample} from './samples';

export function FeedbackPage() {
  const sample = useSample();
  const dispatch = useAppDispatch();
  const animation = useRef<AnimationHandle>(null);
  const [ends, setEnds] = useState(0);
  const [isLoading, setLoading] = useState(false);
  const [action, setAction] = useState<string>();
  const showToast = (message: string, actionText?: string) => {
    setAction(actionText);
    dispatch(updateToastMessage(message));
    dispatch(updateIsShowToast(true));
  };
  const load = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 1500);
  };
  return (
    <View style={{flex: 1}}>
      <GalleryPage>
        <Group title="ProgressBar">
          <ProgressBar completedPercentage={0} />
          <ProgressBar completedPercentage={40} description="4/10" isShowDescription />
          <ProgressBar completedPercentage={150} width={200} accessibilityLabel="all done" />
          <ProgressBarCompact progress={60} />
        </Group>
        <Group title="Toast, LoadingSpinner">
          <ButtonLarge testID="Toast.Word" onPress={() => showToast('')}>
            Saved word
          </ButtonLarge>
          <ButtonLarge testID="Toast.Message" onPress={() => showToast(sample('title'))}>
            Message
          </ButtonLarge>
          <ButtonLarge
            testID="Toast.Action"
            onPress={() => showToast(sample('title'), sample('short'))}
          >
            Message with an action
          </ButtonLarge>
          <ButtonLarge testID="Spinner" onPress={load}>
            Load
          </ButtonLarge>
        </Group>
        <Group title="LottiePlayer">
          <LottiePlayer
            ref={animation}
            source={VANTU_ZULI_LESSON_COMPLETE}
            autoPlay
            onAnimationFinish={() => setEnds(count => count + 1)}
            style={{width: 200, height: 200}}
          />
          <VUText testID="Animation.Ends">{ends}</VUText>
          <ButtonLarge testID="Animation.Play" onPress={() => animation.current?.play(189, 329)}>
            Play the last part
          </ButtonLarge>
        </Group>
        <Group title="Vantu, Zuli">
          {(['happy', 'joyful'] as const).map(mood => (
            <View key={mood} style={{flexDirection: 'row'}}>
              <Vantu mood={mood} />
              <Zuli mood={mood} />
            </View>
          ))}
        </Group>
        <TermsPrivacyPolicy hasAgreement />
      </GalleryPage>
      <LoadingSpinner isLoading={isLoading} testID="Gallery.Spinner" />
      <Toast isActionButtonVisible actionText={action} showIcon onActionPress={() => {}} />
    </View>
  );
}

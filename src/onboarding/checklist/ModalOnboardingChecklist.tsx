import {useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {isIOS} from '@/platform/platformConstant';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {ChecklistItem, OnboardingChecklistItemId} from './checklist';
import {ItemWidgetAction} from './ItemWidgetAction';
import {ItemWidgetProgress} from './ItemWidgetProgress';
import {ListActionAccordion} from './ListActionAccordion';
import {IMAGE_SECTION_HEIGHT, useImageCollapseAnimation} from './useImageCollapseAnimation';

const END_TOLERANCE = 5;

type ModalOnboardingChecklistProps = {
  items: ChecklistItem[];
  isOpen: boolean;
  onClose: () => void;
  onClaimReward: () => void;
  onItemPress: (id: OnboardingChecklistItemId) => void;
};

export function ModalOnboardingChecklist({
  items,
  isOpen,
  onClose,
  onClaimReward,
  onItemPress,
}: ModalOnboardingChecklistProps) {
  const text = useText();
  const {blueLight, common} = useTheme().colors;
  const [expanded, setExpanded] = useState<OnboardingChecklistItemId>();
  const lastOffset = useRef(0);
  const {imageHeight, imageTranslateY, panGesture, collapse, expand} = useImageCollapseAnimation();
  const area = useAnimatedStyle(() => ({height: imageHeight.get()}));
  const picture = useAnimatedStyle(() => ({transform: [{translateY: imageTranslateY.get()}]}));
  const done = items.filter(({completed}) => completed).length;

  function onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    const {y} = contentOffset;
    const end = contentSize.height - layoutMeasurement.height - END_TOLERANCE;
    // An iPhone's list also springs back to 0 by itself. There the learner pulls it further down.
    if (isIOS ? y < 0 : y <= 0) expand();
    else if (y >= end && y > lastOffset.current) collapse();
    lastOffset.current = y;
  }

  const ground = {backgroundColor: common[50]};
  const header =
    items.length > 0 && done === items.length ? (
      <View style={[ground, {padding: spacing.md}]}>
        <ItemWidgetAction
          icon={ImageAssets.IC_CRATE_CLOSED}
          title={text('txt_checklist_reward_title')}
          description={text('txt_checklist_reward_desc', done, items.length)}
          isWithButton
          buttonText={text('btn_collect_reward')}
          onPress={onClaimReward}
        />
      </View>
    ) : (
      <View style={ground}>
        <View style={[ground, {zIndex: 1, paddingVertical: spacing.sm}]}>
          <VUText variant="title.sm" color={common[700]} style={{textAlign: 'center'}}>
            {text('txt_get_started_vantu')}
          </VUText>
        </View>
        <GestureDetector gesture={panGesture}>
          <View testID="ModalOnboardingChecklist.Header" collapsable={false}>
            <Animated.View style={[{overflow: 'hidden'}, area]}>
              <Animated.View
                style={[
                  {height: IMAGE_SECTION_HEIGHT, alignItems: 'center', justifyContent: 'center'},
                  picture,
                ]}
              >
                <ImageBase
                  source={ImageAssets.IC_VANTU_WRITING}
                  alt="Vantu Writing"
                  resizeMode="contain"
                  style={{width: 140, height: 140}}
                />
              </Animated.View>
            </Animated.View>
            <ItemWidgetProgress itemsCompleted={done} totalItems={items.length} />
          </View>
        </GestureDetector>
      </View>
    );

  return (
    <VUBottomSheet
      testID="ModalOnboardingChecklist"
      isOpen={isOpen}
      onClose={() => {
        setExpanded(undefined);
        onClose();
      }}
      snapPoints={['90%']}
      scrollable
      showsVerticalScrollIndicator={false}
      handleContainerColor={common[50]}
      contentBackgroundColor={blueLight[50]}
      contentStyle={{padding: spacing.md, gap: spacing.sm}}
      headerComponent={header}
      onScroll={onScroll}
    >
      {items.map(({id, completed, isLocked, ...texts}) => (
        <ListActionAccordion
          key={id}
          {...texts}
          testID={`ModalOnboardingChecklist.${id}`}
          variant={completed ? 'complete' : isLocked ? 'locked' : 'incomplete'}
          isShowDescription
          isExpanded={expanded === id}
          onToggle={() => setExpanded(expanded === id ? undefined : id)}
          onPress={() => onItemPress(id)}
        />
      ))}
    </VUBottomSheet>
  );
}

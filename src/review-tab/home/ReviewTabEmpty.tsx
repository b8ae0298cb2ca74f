/*
 * Fills the review tab when there is nothing to list, with a notice and a button that navigates to
 * 'learn_screen'. The one flag changes only the look: without it the notice has a picture and a
 * main button, with it no picture and a tertiary button.
 */
import {type NavigationProp, useNavigation} from '@react-navigation/native';
import {ImageAssets} from '@/images/imageAssets';
import type {MainTabRoutes} from '@/navigation/routeParams';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {EmptyNotice} from '../frame/EmptyNotice';

/** Leads back to the lessons of the course. */
export function ReviewTabEmpty({isLearntMultiExams}: {isLearntMultiExams: boolean}) {
  // Typed with the routes of the main tabs, so that 'learn_screen' is checked as a tab name.
  const navigation = useNavigation<NavigationProp<MainTabRoutes>>();
  const text = useText();
  return (
    <EmptyNotice
      picture={isLearntMultiExams ? undefined : ImageAssets.NO_REVIEW}
      alt="no reviews available"
      title={text('review_empty_state_text_1')}
      description={text('review_empty_state_text_2')}
    >
      <ButtonSmall
        testID="ReviewTabEmpty.SeeLessons"
        variant={isLearntMultiExams ? 'tertiary' : 'main'}
        onPress={() => navigation.navigate('learn_screen')}
        style={{paddingHorizontal: spacing.lg}}
      >
        {text('btn_see_all_lessons')}
      </ButtonSmall>
    </EmptyNotice>
  );
}

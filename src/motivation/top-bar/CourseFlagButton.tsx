import {navigationRef} from '@/navigation/navigationRef';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {getPoliticallyCorrectFlag} from '@/ui/pictures/flags';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, spacing} from '@/ui/theme/tokens';

/** The flag of the learner's course; it leads to the choice of courses. */
export function CourseFlagButton({testID}: {testID?: string}) {
  const isAppInChina = useAppSelector(getIsAppInChina);
  const {langCode} = useAppSelector(selectTargetLanguageData);
  const flag = getPoliticallyCorrectFlag(isAppInChina, langCode);
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel="language flag"
      isFullWidth={false}
      onPress={() => navigationRef.navigate('course')}
      style={{padding: spacing.sm, paddingHorizontal: spacing.sm}}
    >
      <ImageBase
        // Another course is another picture: the old flag must not stay until the new one has loaded.
        key={flag}
        source={flag}
        alt="language flag"
        style={{width: icon.lg, height: icon.lg}}
      />
    </PressableBase>
  );
}

import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {selectMissingUnits} from '@/content/offline/courseUnits';
import {selectIsCourseDownloadOn} from '@/content/offline/downloadMissingUnits';
import {removeDownloadedCourse} from '@/content/offline/removeDownloadedCourse';
import {flagImages} from '@/images/flagImages';
import {ImageAssets} from '@/images/imageAssets';
import {capitalizeFirst} from '@/lib/text';
import {useOnMount} from '@/lib/useOnMount';
import {SettingsNavigationBar} from '@/motivation/top-bar/SettingsNavigationBar';
import type {SettingRoutes} from '@/navigation/routeParams';
import {useScreenOn} from '@/platform/app/keepScreenOn';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  selectIsDownloadAll,
  selectIsDownloadCompleted,
  selectOverallDownloadProgress,
  selectPendingDownloadSize,
} from '@/store/selectors/downloads';
import {selectTargetLanguageData, selectTargetLanguageName} from '@/store/selectors/languages';
import {downloadAllUnits} from '@/store/slices/offlineMode';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ProgressBarCompact} from '@/ui/feedback/ProgressBarCompact';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {LabelLarge} from '@/ui/typography/LabelLarge';
import {VUText} from '@/ui/typography/VUText';
import {CardDownloadInfo} from './CardDownloadInfo';

/** Where the learner takes the whole course along, and gives its space back. */
export function OfflineDownloadScreen({
  navigation,
}: Pick<NativeStackScreenProps<SettingRoutes, 'settings-offline-screen'>, 'navigation'>) {
  const text = useText();
  const dispatch = useAppDispatch();
  const isDownloadAll = useAppSelector(selectIsDownloadAll);
  const isCompleted = useAppSelector(selectIsDownloadCompleted);

  useOnMount(() => {
    const state = isCompleted ? 'after' : 'before';
    dispatch(logScreenViewEvent(`offline_learning_${state}_download`));
  });

  const isBefore = !isDownloadAll && !isCompleted;
  return (
    <VUSafeContainerView ignoreBottomPadding>
      <SettingsNavigationBar
        title={text('txt_offline_mode')}
        goPreviousScene={navigation.goBack}
        testID="OfflineDownloadScreen.NavigationBar"
      />
      <ScrollView
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={{padding: spacing.md, gap: spacing.md}}
      >
        {isBefore ? <BeforeDownload /> : <Download />}
      </ScrollView>
      <View style={{padding: spacing.md}}>
        {isBefore ? <DownloadButton /> : null}
        {isCompleted ? <RemoveButton /> : null}
      </View>
    </VUSafeContainerView>
  );
}

const POINTS = [
  'txt_offline_learning_desc_1',
  'txt_offline_learning_desc_2',
  'txt_offline_learning_desc_3',
] as const;

function BeforeDownload() {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <>
      <VUText variant="body.sm.default" color={common[700]}>
        {text('txt_download_warning_desc')}
      </VUText>
      <CardDownloadInfo />
      <View style={{gap: spacing.sm, paddingTop: spacing.sm}}>
        <LabelLarge label={text('txt_about_offline_learning')} />
        {POINTS.map(point => (
          <View key={point} style={{flexDirection: 'row', gap: spacing.sm}}>
            <ImageBase
              source={ImageAssets.ICON_BULLET}
              alt=""
              style={{width: icon.sm, height: icon.sm, marginTop: spacing.xs}}
            />
            <VUText variant="body.md.default" color={common[700]} style={{flex: 1}}>
              {text(point)}
            </VUText>
          </View>
        ))}
      </View>
    </>
  );
}

function DownloadButton() {
  const text = useText();
  const dispatch = useAppDispatch();
  const {langCode = ''} = useAppSelector(selectTargetLanguageData);
  const language = useAppSelector(selectTargetLanguageName);
  const megabytes = useAppSelector(selectPendingDownloadSize);

  function download() {
    dispatch(
      logEvent('start_download_content', {
        download_size_mb: `${megabytes}MB`,
        source: 'settings',
        target_language_iso: langCode,
      }),
    );
    dispatch(downloadAllUnits(true));
  }

  return (
    <ButtonLarge
      variant="promotion"
      onPress={download}
      testID="OfflineDownloadScreen.DownloadButton"
    >
      {text('txt_download_language', language)}
    </ButtonLarge>
  );
}

function Download() {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const {langCode = ''} = useAppSelector(selectTargetLanguageData);
  const language = useAppSelector(selectTargetLanguageName);
  const progress = useAppSelector(selectOverallDownloadProgress);
  const isDownloadAll = useAppSelector(selectIsDownloadAll);
  // A unit whose download failed is no longer pending, and yet it is not there.
  const isOnDevice = useAppSelector(
    state => selectIsDownloadCompleted(state) && selectMissingUnits(state).length === 0,
  );
  // It takes minutes, and ends when the phone goes dark.
  useScreenOn(
    useAppSelector(state => selectIsCourseDownloadOn(state) && !selectIsDownloadCompleted(state)),
  );
  const flag = (flagImages as Record<string, number | undefined>)[langCode];
  const status = isOnDevice ? 'txt_available_offline' : isDownloadAll && 'txt_downloading';
  return (
    <>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.md,
          padding: spacing.md,
          borderWidth: 1,
          borderColor: neutralsLight[100],
          borderRadius: radius.md,
        }}
      >
        {flag ? <ImageBase source={flag} alt="" style={{width: icon.xl, height: icon.xl}} /> : null}
        <View style={{flex: 1, gap: spacing.sm}}>
          <VUText variant="label.lg" color={common[700]}>
            {capitalizeFirst(language)}
          </VUText>
          {isOnDevice ? null : (
            <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
              <View style={{flex: 1}}>
                <ProgressBarCompact progress={progress} accessibilityLabel={language} />
              </View>
              <VUText variant="body.sm.default" color={common[550]}>
                {`${progress}%`}
              </VUText>
            </View>
          )}
        </View>
        {isOnDevice ? (
          <ImageBase
            source={ImageAssets.CORRECT_WHITE_BACKGROUND_GREEN_CIRCLE}
            alt={text('txt_available_offline')}
            style={{width: icon.md, height: icon.md}}
          />
        ) : null}
      </View>
      {status ? (
        <VUText variant="body.sm.default" color={common[550]} style={{textAlign: 'center'}}>
          {text(status)}
        </VUText>
      ) : null}
    </>
  );
}

function RemoveButton() {
  const text = useText();
  const dispatch = useAppDispatch();
  const {common} = useTheme().colors;
  const [isOpen, setIsOpen] = useState(false);
  const [isRemoving, setIsRemoving] = useState(false);

  async function remove() {
    setIsRemoving(true);
    await dispatch(removeDownloadedCourse());
    setIsRemoving(false);
    setIsOpen(false);
  }

  return (
    <>
      <ButtonLarge
        variant="social"
        onPress={() => setIsOpen(true)}
        testID="OfflineDownloadScreen.RemoveButton"
      >
        {text('btn_remove_download')}
      </ButtonLarge>
      <BottomSheetLarge
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        primaryButtonText={text('btn_remove_download')}
        isPrimaryButtonDisabled={isRemoving}
        onClickPrimary={remove}
        secondaryButtonText={text('btn_cancel')}
        onClickSecondary={() => setIsOpen(false)}
        testID="OfflineDownloadScreen.RemoveSheet"
      >
        <LabelLarge label={text('txt_remove_download')} />
        <VUText
          variant="body.md.default"
          color={common[700]}
          style={{width: '100%', paddingBottom: spacing.md}}
        >
          {text('txt_remove_download_desc')}
        </VUText>
      </BottomSheetLarge>
    </>
  );
}

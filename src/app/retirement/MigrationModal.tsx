import {type ReactNode, useEffect, useEffectEvent, useState} from 'react';
import {type ImageSourcePropType, ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {VANTU_CONTACT_US_FORM_URL, VANTU_NEW_APP_URL} from '@/platform/addresses';
import {appVersion} from '@/platform/device/deviceInfo';
import {openUrl} from '@/platform/system/links';
import {getAppLanguage} from '@/store/edition';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectLanguageCourses} from '@/store/slices/global';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {WebViewModal} from '@/ui/web-view/WebViewModal';

/** The new app's page in the store, with where the learner comes from. */
export const buildMigrationOneLink = (sourceLanguage: string): string =>
  `${VANTU_NEW_APP_URL}?source_language=${encodeURIComponent(sourceLanguage)}`;

/** Tells learners of an edition that ends how to go on. It can't be closed. */
export function MigrationModal({retirementDate}: {retirementDate: string | null}) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {bottom} = useSafeAreaInsets();
  const {common, neutralsLight, success} = useTheme().colors;
  const courses = useAppSelector(selectLanguageCourses);
  const [pageUrl, setPageUrl] = useState('');

  const edition = getAppLanguage();
  const language = courses[edition]?.lang ?? edition;
  const source_language = language.toLowerCase();
  const title = fillPlaceholder(
    text('txt_ls_app_sunset_title', language),
    '%s',
    retirementDate ?? '',
  );

  const logView = useEffectEvent(() =>
    dispatch(
      logEvent(AnalyticsEventName.VIEW_MIGRATION_MODAL, {app_version: appVersion, source_language}),
    ),
  );
  useEffect(() => {
    logView();
  }, []);

  const contactSupport = () => {
    dispatch(logEvent(AnalyticsEventName.TAP_MIGRATION_MODAL_SUPPORT, {source_language}));
    setPageUrl(VANTU_CONTACT_US_FORM_URL);
  };
  const download = () => {
    dispatch(logEvent(AnalyticsEventName.TAP_MIGRATION_MODAL_CTA, {source_language}));
    openUrl(buildMigrationOneLink(source_language)).catch(() => {});
  };

  return (
    <ModalBase isOpen animationPreset="slide" statusBarTranslucent>
      <VUSafeContainerView ignoreBottomPadding style={{paddingBottom: 0}} testID="MigrationModal">
        <ScrollView contentContainerStyle={{padding: spacing.md, gap: spacing.md}}>
          <ImageBase
            source={ImageAssets.LOGO_VANTU}
            alt="Vantu logo"
            resizeMode="contain"
            style={{width: 136, height: 59}}
          />
          <VUText variant="heading.h3" color={common[700]} accessibilityRole="header">
            {title}
          </VUText>
          <Paragraph>{text('txt_desc_ls_app_sunset_p1')}</Paragraph>
          <Paragraph>{text('txt_desc_ls_app_sunset_p2')}</Paragraph>
          <MigrationInfoCard
            backgroundColor={success[50]}
            icon={ImageAssets.IC_CHECKMARK_COMPLETE}
            iconAlt="checkmark"
            text={text('txt_ls_app_sunset_progress')}
          />
          <VUText variant="label.lg" color={common[700]} accessibilityRole="header">
            {text('txt_next_steps')}
          </VUText>
          <View
            style={{
              gap: spacing.md,
              padding: spacing.md,
              backgroundColor: neutralsLight[50],
              borderRadius: radius.md,
            }}
          >
            <MigrationStepRow stepNumber={1} text={text('txt_ls_app_sunset_steps_download')} />
            <MigrationStepRow stepNumber={2} text={text('txt_ls_app_sunset_steps_login')} />
            <MigrationStepRow stepNumber={3} text={text('txt_ls_app_sunset_steps_finish')} />
          </View>
        </ScrollView>
        <View
          style={{
            gap: spacing.md,
            padding: spacing.md,
            paddingBottom: bottom + spacing.md,
            borderTopWidth: 1,
            borderTopColor: neutralsLight[200],
          }}
        >
          <MigrationSupportLink text={text('txt_need_help_support')} onPress={contactSupport} />
          <ButtonLarge variant="primary" testID="MigrationModal.Download" onPress={download}>
            {text('btn_download_app')}
          </ButtonLarge>
        </View>
      </VUSafeContainerView>
      <WebViewModal displayingURL={pageUrl} onCloseButtonPress={() => setPageUrl('')} />
    </ModalBase>
  );
}

function Paragraph({children}: {children?: ReactNode}) {
  return (
    <VUText variant="body.md.default" color={useTheme().colors.common[700]}>
      {children}
    </VUText>
  );
}

export function MigrationInfoCard(card: {
  backgroundColor: string;
  icon: ImageSourcePropType;
  iconAlt: string;
  text?: string;
}) {
  return (
    <View
      style={[
        ROW,
        {padding: spacing.md, borderRadius: radius.md},
        {backgroundColor: card.backgroundColor},
      ]}
    >
      <ImageBase source={card.icon} alt={card.iconAlt} style={{width: icon.md, height: icon.md}} />
      <RowText>{card.text}</RowText>
    </View>
  );
}

export function MigrationStepRow({stepNumber, text}: {stepNumber: number; text?: string}) {
  const {common, secondary} = useTheme().colors;
  return (
    <View style={ROW}>
      <View
        style={{
          width: icon.md,
          height: icon.md,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: secondary[500],
          borderRadius: icon.md / 2,
        }}
      >
        <VUText variant="label.sm" color={common[50]}>
          {stepNumber}
        </VUText>
      </View>
      <RowText>{text}</RowText>
    </View>
  );
}

export function MigrationSupportLink({text, onPress}: {text?: string; onPress: () => void}) {
  return (
    <VUText
      variant="label.sm"
      color={useTheme().colors.secondary[500]}
      accessibilityRole="link"
      suppressHighlighting
      testID="MigrationModal.ContactSupport"
      style={{textAlign: 'center', paddingVertical: spacing.xs}}
      onPress={onPress}
    >
      {text}
    </VUText>
  );
}

const ROW = {width: '100%', flexDirection: 'row', gap: spacing.base} as const;

function RowText({children}: {children?: ReactNode}) {
  return (
    <View style={{flex: 1}}>
      <Paragraph>{children}</Paragraph>
    </View>
  );
}

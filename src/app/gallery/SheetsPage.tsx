import {useState} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {AlertModal} from '@/ui/sheets/AlertModal';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {WebViewModal} from '@/ui/web-view/WebViewModal';
import {GalleryPage, Group, useSample} from './samples';

const KINDS = ['large', 'basic', 'stay', 'choice', 'scroll', 'answer', 'alert', 'note'] as const;

export function SheetsPage() {
  const sample = useSample();
  const [open, setOpen] = useState<(typeof KINDS)[number]>();
  const [isSecondOpen, setSecondOpen] = useState(false);
  const close = () => setOpen(undefined);
  const message = {
    onClose: close,
    title: sample('title'),
    content: sample('body'),
    primaryBtnText: sample('short'),
    secondaryBtnText: sample('short'),
  };
  return (
    <View style={{flex: 1}}>
      <GalleryPage>
        <Group title="Sheets and windows">
          {KINDS.map(kind => (
            <ButtonLarge key={kind} testID={`Open.${kind}`} onPress={() => setOpen(kind)}>
              {kind}
            </ButtonLarge>
          ))}
        </Group>
      </GalleryPage>
      <BottomSheetOptions
        {...message}
        testID="Large"
        isOpen={open === 'large'}
        onPrimaryBtnPress={() => setSecondOpen(true)}
      />
      <BottomSheetOptions {...message} variant="basic" testID="Basic" isOpen={open === 'basic'} />
      <BottomSheetOptions
        {...message}
        preventDismiss
        testID="Stay"
        isOpen={open === 'stay'}
        onPrimaryBtnPress={close}
      />
      <BottomSheetLarge
        testID="Choice"
        isOpen={open === 'choice'}
        onClose={close}
        primaryButtonText={sample('short')}
        secondaryButtonText={sample('short')}
        isPrimaryButtonDisabled
        onClickSecondary={close}
      >
        <VUText variant="title.sm">{sample('title')}</VUText>
      </BottomSheetLarge>
      <VUBottomSheet
        testID="Scroll"
        isOpen={open === 'scroll'}
        onClose={close}
        scrollable
        snapPoints={['85%']}
        headerComponent={
          <VUText variant="title.md" style={{paddingHorizontal: spacing.md}}>
            {sample('title')}
          </VUText>
        }
        footerComponent={
          <View style={{padding: spacing.md}}>
            <ButtonLarge onPress={close}>{sample('short')}</ButtonLarge>
          </View>
        }
      >
        {Array.from({length: 30}, (_, index) => (
          <VUText key={String(index)} variant="body.lg.default" style={{padding: spacing.md}}>
            {`${index + 1} ${sample('title')}`}
          </VUText>
        ))}
      </VUBottomSheet>
      <VUBottomSheet
        testID="Answer"
        isOpen={open === 'answer'}
        disableOverlay
        hideDragIndicator
        preventDismiss
        borderTopWidth={2}
        borderTopColor="#51E186"
        contentStyle={{padding: spacing.md}}
      >
        <VUText variant="title.sm">{sample('title')}</VUText>
        <ButtonLarge variant="success" testID="Answer.Close" onPress={close}>
          {sample('short')}
        </ButtonLarge>
      </VUBottomSheet>
      <AlertModal
        testID="Alert"
        isVisible={open === 'alert'}
        title={sample('title')}
        message={sample('body')}
        image={ImageAssets.NEW_ICON_BANANA_BIG}
        buttonText={sample('short')}
        secondaryButtonText={sample('short')}
        checkmarkMessage={sample('title')}
        onButtonPress={close}
        onSecondaryButtonPress={close}
        onClosePress={close}
      />
      <WebViewModal
        testID="Note"
        isHtml
        displayingURL={
          open === 'note'
            ? `<h1>${sample('title')}</h1><p>${sample('body')}</p><p><a href="https://example.com">Link</a></p><table><tr><td>1</td><td>${sample('name')}</td></tr></table><script>document.body.textContent = 'A script ran'</script>`
            : ''
        }
        onCloseButtonPress={close}
      />
      <BottomSheetOptions
        isOpen={isSecondOpen}
        onClose={() => setSecondOpen(false)}
        testID="Second"
        title={sample('name')}
        secondaryBtnText={sample('short')}
      />
    </View>
  );
}

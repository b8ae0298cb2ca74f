import {View} from 'react-native';
import {BottomStrip} from '@/exercise/frame/BottomStrip';
import {PageDots} from '@/exercise/frame/PageDots';
import {namedImages} from '@/images/namedImages';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

type BottomNavPaginationConversationProps = {
  /** From 0. */
  page: number;
  pageCount: number;
  setPage: (page: number) => void;
  isPlaying: boolean;
  setIsPlaying: (isPlaying: boolean) => void;
  /** Leads back from the last page. */
  goToDetailScene: () => void;
};

/** Plays the dialogue and turns the pages. */
export function BottomNavPaginationConversation({
  page,
  pageCount,
  setPage,
  isPlaying,
  setIsPlaying,
  goToDetailScene,
}: BottomNavPaginationConversationProps) {
  const text = useText();
  const {background} = useTheme().colors;
  const isFirst = page === 0;
  const isLast = page >= pageCount - 1;
  return (
    <BottomStrip style={{paddingHorizontal: spacing.md, paddingTop: spacing.md}}>
      <DialogueTopButton isPlaying={isPlaying} onPlayPress={() => setIsPlaying(!isPlaying)} />
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          minHeight: 56,
        }}
      >
        <View style={{flex: 1, alignItems: 'flex-start'}}>
          <PressableBase
            testID="BottomNavPaginationConversation.Previous"
            accessibilityRole="button"
            accessibilityLabel="left arrow"
            isFullWidth={false}
            hitSlop={spacing.sm}
            onPress={() => setPage(Math.max(0, page - 1))}
          >
            <ImageBase
              source={namedImages.ICON_ARROW_LEFT}
              alt="left arrow"
              tintColor={background[isFirst ? 100 : 900]}
              style={{width: icon.md, height: icon.md}}
            />
          </PressableBase>
        </View>
        <View style={{flexDirection: 'row'}}>
          <PageDots count={pageCount} shown={page} />
        </View>
        <View style={{flex: 1, alignItems: 'flex-end'}}>
          {isLast ? (
            <ButtonSmall
              testID="BottomNavPaginationConversation.Done"
              variant="main"
              onPress={goToDetailScene}
            >
              {text('btt_done')}
            </ButtonSmall>
          ) : (
            <PressableBase
              testID="BottomNavPaginationConversation.next"
              accessibilityRole="button"
              accessibilityLabel="right arrow"
              isFullWidth={false}
              hitSlop={spacing.sm}
              onPress={() => setPage(page + 1)}
            >
              <ImageBase
                source={namedImages.ICON_ARROW_RIGHT}
                alt="right arrow"
                style={{width: icon.md, height: icon.md}}
              />
            </PressableBase>
          )}
        </View>
      </View>
    </BottomStrip>
  );
}

function DialogueTopButton({
  isPlaying,
  onPlayPress,
}: {
  isPlaying: boolean;
  onPlayPress: () => void;
}) {
  const {primary} = useTheme().colors;
  return (
    <PressableBase
      testID="DialogueTopButton.PlayButton"
      accessibilityRole="button"
      accessibilityLabel="dialogue button"
      isFullWidth={false}
      onPress={onPlayPress}
      style={{
        alignSelf: 'center',
        padding: spacing.base,
        paddingHorizontal: spacing.base,
        borderRadius: radius.round,
        backgroundColor: primary[500],
      }}
    >
      <ImageBase
        source={isPlaying ? namedImages.PAUSE_ICON_OUTLINE : namedImages.PLAY_ICON}
        alt="dialogue button"
        tintColor="white"
        style={{width: icon.lg, height: icon.lg}}
      />
    </PressableBase>
  );
}

import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectIsDownloadCompleted} from '@/store/selectors/downloads';
import {PressableBase} from '../buttons/PressableBase';
import {ImageBase} from '../pictures/ImageBase';
import {useText} from '../texts/useLabels';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {ListTrailingItem, type TrailingItemType} from './ListTrailingItem';

export const ONE_LINE = '1 line';
export const TWO_LINES = '2 lines';

type ListOptionCommonProps<Item = unknown> = {
  title?: string;
  /** Only rows of two lines show it. */
  description?: string;
  itemInfo?: Item;
  leftImage?: ImageSourcePropType;
  onSelect?: (itemInfo: Item) => void;
  isSelected?: boolean;
  isShowLeading?: boolean;
  isShowTrailing?: boolean;
  layout?: typeof ONE_LINE | typeof TWO_LINES;
  selectionStyle?: TrailingItemType;
  isDisabled?: boolean;
  /** The list that the row serves: "flashcards" has wider rows, "learningPlan" never dims them. */
  source?: string;
  paddingBottom?: number | null;
  selectedIcon?: ImageSourcePropType;
  testID?: string;
};

/** One choice of a list. */
export function ListOptionCommon<Item = unknown>({
  title,
  description = '',
  itemInfo,
  leftImage,
  onSelect,
  isSelected,
  isShowLeading = true,
  isShowTrailing = false,
  layout = ONE_LINE,
  selectionStyle = 'icon',
  isDisabled = false,
  source,
  paddingBottom,
  selectedIcon,
  testID,
}: ListOptionCommonProps<Item>) {
  const {background, common, primary} = useTheme().colors;
  const isFlashcards = source === 'flashcards';
  const name = title || 'option';
  return (
    <PressableBase
      testID={testID ?? 'ListOption'}
      accessibilityRole="button"
      isChosen={isSelected}
      disabled={isDisabled}
      onPress={() => onSelect?.(itemInfo as Item)}
      style={[
        {
          borderRadius: radius.md,
          paddingHorizontal: 0,
          paddingVertical: 0,
          paddingTop: spacing.xs,
          paddingBottom: paddingBottom ?? (isFlashcards ? spacing.xs : spacing.sm),
        },
        isDisabled && {opacity: source === 'learningPlan' ? 1 : 0.4},
      ]}
    >
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          padding: isFlashcards ? spacing.md : spacing.base,
          borderRadius: radius.md,
          borderWidth: isSelected ? 2 : 1,
          // The thicker border must not push the content about.
          margin: isSelected ? 0 : 1,
          borderColor: isSelected ? primary[500] : background[100],
          backgroundColor: common[50],
        }}
      >
        {isShowLeading ? (
          <ImageBase
            source={leftImage}
            alt={`${name} icon`}
            style={{width: icon.xl, height: icon.xl}}
          />
        ) : null}
        <View style={{flex: 1, marginHorizontal: spacing.md}}>
          <VUText
            variant={layout === TWO_LINES ? 'label.md' : 'body.md.default'}
            color={background[700]}
          >
            {title}
          </VUText>
          {layout === TWO_LINES && description ? (
            <VUText variant="body.sm.default" color={common[550]}>
              {description}
            </VUText>
          ) : null}
        </View>
        {isSelected && selectedIcon ? (
          <ImageBase
            source={selectedIcon}
            alt={`${name} selected`}
            testID={testID && `${testID}.SelectedIcon`}
            style={{width: icon.sm, height: icon.sm}}
          />
        ) : null}
        {isSelected && !selectedIcon ? <DownloadedMark title={title} /> : null}
        {isShowTrailing ? <ListTrailingItem type={selectionStyle} checked={isSelected} /> : null}
      </View>
    </PressableBase>
  );
}

function DownloadedMark({title}: {title?: string}) {
  const {background} = useTheme().colors;
  const text = useText();
  if (!useAppSelector(selectIsDownloadCompleted)) return null;
  return (
    <>
      <VUText variant="body.sm.default" color={background[550]} style={{marginRight: spacing.xs}}>
        {text('txt_downloaded')}
      </VUText>
      <ImageBase
        source={ImageAssets.ICON_CHECK_CIRCLE}
        alt={title}
        style={{width: icon.md, height: icon.md}}
      />
    </>
  );
}

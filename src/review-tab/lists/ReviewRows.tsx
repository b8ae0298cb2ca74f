import {FlashList, type FlashListProps} from '@shopify/flash-list';
import {View} from 'react-native';
import {spacing} from '@/ui/theme/tokens';

const Gap = () => <View style={{height: spacing.sm}} />;

/** The rows of a list of the review; only those on the screen are drawn. */
export function ReviewRows<Item>(props: FlashListProps<Item>) {
  return (
    <FlashList
      showsVerticalScrollIndicator={false}
      ItemSeparatorComponent={Gap}
      contentContainerStyle={{
        paddingHorizontal: spacing.md,
        paddingTop: spacing.sm,
        paddingBottom: spacing.lg,
      }}
      {...props}
    />
  );
}

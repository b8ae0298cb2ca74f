import {FlashList} from '@shopify/flash-list';
import {View} from 'react-native';
import {unitImages} from '@/images/unitImages';
import {ListOptionCommon, TWO_LINES} from '@/ui/lists/ListOptionCommon';
import {colorTokens} from '@/ui/theme/colors';
import {useSample} from './samples';

const ROWS = Array.from({length: 500}, (_, index) => index);
const PICTURES = Object.values(unitImages) as number[];

/** 500 rows with pictures, or 500 plain boxes to compare them with. */
export function LongListPage({isPlain}: {isPlain: boolean}) {
  const sample = useSample();
  return (
    <View testID="LongList" style={{flex: 1}}>
      <FlashList
        data={ROWS}
        keyExtractor={String}
        renderItem={({item}) =>
          isPlain ? (
            <View
              style={{height: 72, margin: 4, backgroundColor: colorTokens.neutralsLight[200]}}
            />
          ) : (
            <ListOptionCommon
              title={`${item + 1} ${sample('title')}`}
              description={sample('name')}
              layout={TWO_LINES}
              leftImage={PICTURES[item % PICTURES.length]}
              isShowTrailing
            />
          )
        }
      />
    </View>
  );
}

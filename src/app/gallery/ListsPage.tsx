import {useState} from 'react';
import {View} from 'react-native';
import {flagImages} from '@/images/flagImages';
import {ImageAssets} from '@/images/imageAssets';
import {ListRanking} from '@/motivation/leaderboard/ListRanking';
import {Badge, type BadgeVariant} from '@/ui/lists/Badge';
import {ListInset} from '@/ui/lists/ListInset';
import {ListOptionCommon, TWO_LINES} from '@/ui/lists/ListOptionCommon';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';
import {GalleryPage, Group, useSample} from './samples';

const VARIANTS: BadgeVariant[] = ['default', 'brand', 'error', 'info', 'success', 'warning'];

export function ListsPage() {
  const sample = useSample();
  const [chosen, setChosen] = useState('one');
  const [isOn, setOn] = useState(true);
  const card = {backgroundColor: colorTokens.neutralsLight[50], isShowWhiteLine: true};
  return (
    <GalleryPage>
      <Group title="ListOptionCommon">
        {['one', 'two'].map(item => (
          <ListOptionCommon
            key={item}
            title={sample('name')}
            leftImage={flagImages.th}
            itemInfo={item}
            onSelect={setChosen}
            isSelected={chosen === item}
          />
        ))}
        <ListOptionCommon
          title={sample('title')}
          description={sample('body')}
          layout={TWO_LINES}
          leftImage={flagImages.en}
          isShowTrailing
          selectionStyle="checkbox"
          isSelected={isOn}
          selectedIcon={ImageAssets.ICON_CHECK_CIRCLE}
          onSelect={() => setOn(!isOn)}
        />
        <ListOptionCommon title={sample('title')} leftImage={flagImages.en} isDisabled />
      </Group>
      <Group title="ListInset">
        <View>
          <ListInset {...card} label={sample('title')} borderTopRadius={16} />
          <ListInset {...card} label={sample('title')} rightText={sample('name')} />
          <ListInset
            {...card}
            label={sample('title')}
            isSwitch
            switchValue={isOn}
            onToggle={setOn}
          />
          <ListInset {...card} label={sample('title')} customTrailing selected={isOn} />
          <ListInset
            {...card}
            label={sample('name')}
            image={ImageAssets.NEW_ICON_BANANA}
            showTrailing={false}
            rightText="1.2.3"
            borderBottomRadius={16}
          />
        </View>
      </Group>
      <Group title="Badge">
        {(['solid', 'subtle', 'outline'] as const).map(styleType => (
          <View key={styleType} style={{flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm}}>
            {VARIANTS.map(variant => (
              <Badge
                key={variant}
                styleType={styleType}
                variant={variant}
                text={variant}
                size={styleType === 'solid' ? 'medium' : 'small'}
                haveIcon={variant === 'info'}
              />
            ))}
          </View>
        ))}
      </Group>
      <Group title="ListRanking">
        <ListRanking name={sample('title')} bananas={12345} photoURL="" position={1} />
        <ListRanking
          name="Malee"
          bananas={900}
          photoURL="AVATAR_ONE_NEW"
          position={2}
          isCurrentUser
        />
        <ListRanking name={sample('name')} bananas={12} photoURL="" position={12345} />
      </Group>
    </GalleryPage>
  );
}

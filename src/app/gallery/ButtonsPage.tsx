import {useState} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {ButtonIconSmallStroke} from '@/ui/buttons/ButtonIconSmallStroke';
import {ButtonIconText} from '@/ui/buttons/ButtonIconText';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {GhostButton} from '@/ui/buttons/GhostButton';
import {IconButton} from '@/ui/buttons/IconButton';
import {IconButtonCircleMedium} from '@/ui/buttons/IconButtonCircleMedium';
import {IconButtonCircleStroke} from '@/ui/buttons/IconButtonCircleStroke';
import {IconButtonSmallStroke} from '@/ui/buttons/IconButtonSmallStroke';
import {MainButton} from '@/ui/buttons/MainButton';
import {VUButton} from '@/ui/buttons/VUButton';
import {InputFieldSearch} from '@/ui/inputs/InputFieldSearch';
import {InputText} from '@/ui/inputs/InputText';
import {RadioButton} from '@/ui/inputs/RadioButton';
import {SwitchBase} from '@/ui/inputs/SwitchBase';
import {VUCheckmarkInput} from '@/ui/inputs/VUCheckmarkInput';
import {Glyph} from '@/ui/pictures/Glyph';
import {type ButtonVariant, buttonTokens} from '@/ui/theme/buttonTokens';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';
import {GalleryPage, Group, useSample} from './samples';

const ROW = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: spacing.md,
} as const;

export function ButtonsPage() {
  const sample = useSample();
  const [text, setText] = useState('');
  const [isOn, setOn] = useState(true);
  return (
    <GalleryPage>
      <Group title="ButtonLarge">
        {(Object.keys(buttonTokens) as ButtonVariant[]).map(variant => (
          <ButtonLarge key={variant} variant={variant}>
            {`${variant}: ${sample('short')}`}
          </ButtonLarge>
        ))}
        <ButtonLarge disabled>{sample('short')}</ButtonLarge>
      </Group>
      <Group title="ButtonBase, MainButton, GhostButton, VUButton">
        <ButtonBase startIcon={<Glyph name="plus" color="white" />}>{sample('short')}</ButtonBase>
        <ButtonSmall>{sample('short')}</ButtonSmall>
        <MainButton wide>{sample('short')}</MainButton>
        <GhostButton wide>{sample('short')}</GhostButton>
        <VUButton>{sample('short')}</VUButton>
        <VUButton isEnabled={false}>{sample('short')}</VUButton>
        <VUButton
          image={ImageAssets.ICON_SMALL_REPLAY}
          rightImage={ImageAssets.ICON_SMALL_TRANSLATE}
          style={{backgroundColor: colorTokens.common[50]}}
        >
          {sample('short')}
        </VUButton>
      </Group>
      <Group title="BottomNavMain">
        <BottomNavMain
          primary={{text: sample('short')}}
          secondary={{text: sample('short'), variant: 'tertiary'}}
        />
      </Group>
      <Group title="Icon buttons">
        <View style={ROW}>
          <IconButtonSmallStroke image={ImageAssets.REPORT_FLAG_OUTLINE} alt="report" />
          <IconButtonSmallStroke image={ImageAssets.REPORT_FLAG_OUTLINE} alt="report" isDisabled />
          <IconButton image={ImageAssets.NEW_ICON_CLOSE} alt="close" />
          <IconButtonCircleMedium icon={ImageAssets.NEW_ICON_CLOSE} />
          <IconButtonCircleStroke image={ImageAssets.BUTTON_SHARE} label="share" />
          <ButtonIconSmallStroke
            image={ImageAssets.SETTING_ICON_NEW}
            accessibilityLabel="settings"
          />
          <ButtonIconText text={sample('short')} showIcon />
        </View>
      </Group>
      <Group title="Inputs">
        <InputText
          label="Name"
          placeholder={sample('short')}
          inputValue={text}
          onChangeText={setText}
        />
        <InputText
          label="Password"
          placeholder="Password"
          inputType="password"
          inputValue={text}
          onChangeText={setText}
        />
        <InputFieldSearch
          placeHolderText={sample('short')}
          placeHolderTextFocused={sample('short')}
          searchTerm={text}
          setSearchTerm={setText}
          testID="Gallery.Search"
        />
        <View style={ROW}>
          <SwitchBase value={isOn} onValueChange={setOn} accessibilityLabel="switch" />
          <SwitchBase value={!isOn} onValueChange={on => setOn(!on)} accessibilityLabel="switch" />
          <RadioButton selected={isOn} />
          <RadioButton selected={!isOn} />
        </View>
        <VUCheckmarkInput text={sample('title')} initialStatus />
        <VUCheckmarkInput text={sample('title')} />
      </Group>
    </GalleryPage>
  );
}

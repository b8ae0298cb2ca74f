import {getVariantStyle, type TextVariant, typographyTokens} from '@/ui/theme/typography';
import {LabelLarge} from '@/ui/typography/LabelLarge';
import {TitleCentered} from '@/ui/typography/TitleCentered';
import {VUPlainText} from '@/ui/typography/VUPlainText';
import {VUText} from '@/ui/typography/VUText';
import {GalleryPage, Group, useSample} from './samples';

function listVariants(branch: object, path = ''): TextVariant[] {
  return Object.entries(branch).flatMap(([key, value]) => {
    const here = path + key;
    const isLeaf = Object.keys(getVariantStyle(typographyTokens, here)).length > 0;
    return isLeaf ? [here as TextVariant] : listVariants(value, `${here}.`);
  });
}

export function TextPage() {
  const sample = useSample();
  return (
    <GalleryPage>
      <TitleCentered title={sample('title')} description={sample('body')} />
      <LabelLarge label={sample('title')} />
      <VUPlainText>{sample('title')}</VUPlainText>
      {listVariants(typographyTokens).map(variant => (
        <Group key={variant} title={variant}>
          <VUText variant={variant}>{sample(variant.includes('xl') ? 'name' : 'title')}</VUText>
        </Group>
      ))}
    </GalleryPage>
  );
}

import {isPlainRecord} from '@/lib/isPlainRecord';

type MigrationConfig = {enabled: boolean; retirement_date: string | null};
type Context = {appId: string; appVersion: string; platform: string};

const toConfig = (value: unknown): MigrationConfig => {
  const {enabled, retirement_date} = isPlainRecord(value) ? value : {};
  return {
    enabled: enabled === true,
    retirement_date: typeof retirement_date === 'string' ? retirement_date : null,
  };
};

/** Compares dotted versions; a part that is missing or no number counts as 0. */
export function isVersionAtLeast(version: string, minimum: string): boolean {
  const numbers = (text: string) => text.split('.').map(part => Number(part) || 0);
  const [parts, lowest] = [numbers(version), numbers(minimum)];
  for (let i = 0; i < Math.max(parts.length, lowest.length); i++) {
    const difference = (parts[i] ?? 0) - (lowest[i] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return true;
}

function applies(rule: unknown, {appId, appVersion, platform}: Context): boolean {
  if (!isPlainRecord(rule)) return false;
  const {app_ids, platforms, min_version} = rule;
  return (
    Array.isArray(app_ids) &&
    app_ids.includes(appId) &&
    Array.isArray(platforms) &&
    platforms.includes(platform) &&
    (!min_version || isVersionAtLeast(appVersion, String(min_version)))
  );
}

/** Whether this edition is being retired. The first rule that applies decides, or else the default. */
export function resolveLsAppMigrationConfig(config: unknown, context: Context): MigrationConfig {
  if (!isPlainRecord(config)) return toConfig(null);
  const rules: unknown[] = Array.isArray(config.rules) ? config.rules : [];
  const rule = rules.find(candidate => applies(candidate, context));
  return toConfig((isPlainRecord(rule) && rule.value) || config.defaultValue);
}

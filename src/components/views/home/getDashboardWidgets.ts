import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { WidgetEntry } from '@/core/settings/settingTypes';
import type { DashboardWidgetKey } from '@/core/tables/dashboardWidgetKeys';
import { CurrentLanguage } from '@/language/CurrentLanguage';

/** The widgets that this user gets, each with its title in the current language. */
export function getDashboardWidgets() {
  return Object.entries(ApplicationConfiguration.dashboardConfig).flatMap(([key, entry]) => {
    if (!entry || typeof entry !== 'object' || !entry.enabled || !isInAudience(entry)) return [];
    const title = entry.locale?.title?.[CurrentLanguage.languageKey] ?? entry.title ?? '';
    return [{ key: key as DashboardWidgetKey, title }];
  });
}

/** An entry may list, field by field, the values of the users it is for; null stands for "has no value". */
function isInAudience({ udfAssociations }: WidgetEntry) {
  const fields = AppConfig.getAppUser()?.organizationalMetaDataFields ?? [];
  const valueOf = (id: string) => fields.find(({ fieldId }) => String(fieldId) === id)?.fieldValue || null;
  return Object.entries(udfAssociations ?? {}).every(
    ([id, values]) => !values || values.includes(valueOf(id)),
  );
}

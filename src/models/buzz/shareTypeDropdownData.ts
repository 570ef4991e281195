import { texts } from '@/language/texts';
import { ShareTypes } from '@/models/codes/buzzCodes';

type ShareTypeName = keyof typeof ShareTypes;

/** Every audience that the post editor knows, in its order; `shouldShow` marks those that are allowed. */
export function shareTypeDropdownData(allowed: Partial<Record<ShareTypeName, boolean>> = {}) {
  const { buzz, common, terms } = texts();
  const choice = (name: ShareTypeName, label: string) => ({
    id: ShareTypes[name],
    label,
    shouldShow: allowed[name] ?? false,
  });
  return [
    choice('ALL', buzz.shareToAll),
    choice('SPECIFIC_CONTEXT', common.conditionalSkill),
    choice('SPECIFIC_TEAM', terms.teams),
    choice('SPECIFIC_PROGRAM', common.conditionalProgram),
    choice('SPECIFIC_AUDIENCE', buzz.audienceUnderAProgram),
    choice('SPECIFIC', buzz.specificUsers),
    choice('SPECIFIC_MODULE', buzz.usersWithinModule),
  ];
}

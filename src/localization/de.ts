import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const de: Partial<
  Translation<
    | EnglishInDeEsFrHiPtTl
    | 'congrats'
    | 'characterCounter'
    | 'usernameNoSpaces'
    | 'reasonSpam'
    | 'reasonSexualContent'
    | 'reasonGraphicContent'
    | 'modLabel'
    | 'glitterbombLabel'
    | 'permissionTurnedOff'
    | 'givePermissionAccessHint'
  >
> = {
  membersCount: (count) => `${count} ${plural.de(count, 'Mitglied', 'Mitglieder')}`,
  shareAThought: 'Teilen Sie einen Gedanken',
  sendOfferButton: 'Angebot senden',
  directorElectionTitle: 'Wahl des Direktors',
  muteGroupAction: 'Gruppe 🔇 stumm schalten',
};

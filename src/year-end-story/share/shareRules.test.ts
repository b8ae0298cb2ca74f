import {getShareTarget} from './shareRules';

test.each([
  ['com.facebook.orca/com.facebook.Share', 'messenger'],
  ['com.facebook.katana', 'facebook'],
  ['com.instagram.android/Main', 'instagram'],
  ['net.WhatsApp.Share', 'whatsapp'],
  ['com.system.UIKit.activity.SaveToCameraRoll', 'save_image'],
  ['org.Example.Notes/Share/Now', 'org.Example.Notes'],
  ['Notes', 'Notes'],
])('%s is %s', (message, target) => expect(getShareTarget(message)).toBe(target));

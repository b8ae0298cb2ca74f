import {LAST_UPDATE, operator} from './operator';
import type {LegalSection} from './types';

const ON_DEVICE = '不收集个人信息，仅在您的设备上运行';
const links = {
  amplitude: 'https://amplitude.com/privacy',
  expo: 'https://expo.dev/privacy',
  firebase: 'https://firebase.google.com/support/privacy',
  google: 'https://policies.google.com/privacy',
  meta: 'https://www.facebook.com/privacy/policy',
};

/** Name, purpose, personal data, privacy policy. */
type Component = readonly [name: string, purpose: string, data: string, link: string];

/** The parts of this build that others have made. */
const components: readonly Component[] = [
  ['Firebase Authentication', '注册和登录', '电子邮箱、昵称、头像、登录时间', links.firebase],
  ['Cloud Firestore', '保存学习进度和设置', '账号标识、学习记录', links.firebase],
  ['Firebase Realtime Database', '排行榜和课程列表', '账号标识、昵称、头像、积分', links.firebase],
  ['Cloud Storage for Firebase', '下载课程，保存头像', '账号标识、头像', links.firebase],
  ['Cloud Functions for Firebase', '处理账号请求，例如删除账号', '账号标识', links.firebase],
  ['Firebase Remote Config', '远程调整应用设置', '应用实例标识、语言、地区', links.firebase],
  [
    'Google Analytics for Firebase',
    '统计应用的使用情况',
    '应用实例标识、设备型号、使用记录',
    links.firebase,
  ],
  ['Firebase Crashlytics', '分析崩溃原因', '设备型号、系统版本、崩溃记录', links.firebase],
  ['Bugsnag', '分析错误原因', '账号标识、设备型号、错误记录', 'https://smartbear.com/privacy/'],
  ['Amplitude Analytics', '统计应用的使用情况', '账号标识、设备型号、使用记录', links.amplitude],
  [
    'Amplitude Session Replay',
    '回放操作过程以改进界面',
    '账号标识、界面操作（不含输入内容）',
    links.amplitude,
  ],
  [
    'AppsFlyer',
    '了解您从何处得知 Vantu',
    '设备标识、广告标识、IP 地址',
    'https://www.appsflyer.com/legal/privacy-policy/',
  ],
  [
    'OneSignal',
    '发送推送消息和您订阅的邮件',
    '账号标识、推送标识、电子邮箱',
    'https://onesignal.com/privacy_policy',
  ],
  ['Google Sign-In', '使用 Google 账号登录', '昵称、电子邮箱、头像', links.google],
  ['Facebook SDK', '使用 Facebook 账号登录', '昵称、电子邮箱、头像', links.meta],
  [
    'expo-apple-authentication',
    '使用 Apple 账号登录',
    '昵称、电子邮箱',
    'https://www.apple.com/legal/privacy/',
  ],
  [
    'Microsoft Azure Speech SDK',
    '评估发音',
    '录音',
    'https://privacy.microsoft.com/privacystatement',
  ],
  ['LiveKit', '与人工智能导师实时对话', '语音、IP 地址', 'https://livekit.io/legal/privacy-policy'],
  ['Socket.IO', '在您的设备之间同步学习进度', '账号标识、学习记录', 'https://socket.io'],
  ['Expo', '应用的运行框架', ON_DEVICE, links.expo],
  ['React Native', '应用的界面框架', ON_DEVICE, 'https://reactnative.dev'],
  ['expo-application', '读取应用版本', ON_DEVICE, links.expo],
  ['expo-audio', '播放课程声音，录制口语练习', ON_DEVICE, links.expo],
  ['expo-device', '读取设备型号', ON_DEVICE, links.expo],
  ['expo-file-system', '在设备上保存课程', ON_DEVICE, links.expo],
  ['expo-image', '显示图片', ON_DEVICE, links.expo],
  ['expo-image-picker', '选择头像', ON_DEVICE, links.expo],
  ['expo-localization', '读取设备语言', ON_DEVICE, links.expo],
  ['expo-network', '检查网络连接', ON_DEVICE, links.expo],
  ['expo-notifications', '在您选择的时间提醒学习', ON_DEVICE, links.expo],
  ['expo-secure-store', '加密保存登录状态', ON_DEVICE, links.expo],
  ['expo-store-review', '请您为应用评分', ON_DEVICE, links.expo],
  ['expo-tracking-transparency', '征求您对跟踪的许可', ON_DEVICE, links.expo],
  [
    'react-native-android-widget',
    '在桌面显示连续学习天数',
    ON_DEVICE,
    'https://github.com/sAleksovski/react-native-android-widget',
  ],
  [
    'react-native-mmkv',
    '在设备上保存设置和进度',
    ON_DEVICE,
    'https://github.com/mrousavy/react-native-mmkv',
  ],
  [
    'react-native-permissions',
    '查询设备权限',
    ON_DEVICE,
    'https://github.com/zoontek/react-native-permissions',
  ],
  [
    'react-native-share',
    '分享学习成绩',
    ON_DEVICE,
    'https://github.com/react-native-share/react-native-share',
  ],
  [
    'react-native-view-shot',
    '生成用于分享的图片',
    ON_DEVICE,
    'https://github.com/gre/react-native-view-shot',
  ],
  [
    'react-native-webview',
    '在应用内显示网页',
    ON_DEVICE,
    'https://github.com/react-native-webview/react-native-webview',
  ],
];

/** Name, use, whether it can be refused, what refusing changes. */
type Permission = readonly [name: string, use: string, canRefuse: '是' | '否', effect: string];

const SYSTEM_GRANTED = '由系统自动授予';
const permissions: readonly Permission[] = [
  ['麦克风', '口语练习，与人工智能导师对话', '是', '无法使用口语练习和导师，其他功能不受影响'],
  ['相机', '拍摄头像', '是', '无法拍摄头像，仍可从相册选择'],
  ['照片和存储空间', '选择头像，保存分享图片', '是', '无法更换头像和保存图片'],
  ['通知', '提醒您学习', '是', '您将不会收到提醒'],
  ['闹钟和提醒', '在您选择的准确时间提醒', '是', '提醒可能晚几分钟到达'],
  ['广告标识', '了解您从何处得知 Vantu', '是', '不影响任何功能'],
  ['开机启动', '重启设备后恢复学习提醒', '否', SYSTEM_GRANTED],
  ['网络访问', '登录，下载课程，同步进度', '否', SYSTEM_GRANTED],
  ['查看网络状态', '判断是否可以联网', '否', SYSTEM_GRANTED],
  ['查看 Wi-Fi 状态', '判断是否可以联网', '否', SYSTEM_GRANTED],
  ['更改音频设置', '在扬声器和耳机之间切换', '否', SYSTEM_GRANTED],
  ['防止休眠', '在后台完成统计数据的发送', '否', SYSTEM_GRANTED],
];

type Chapter = {title: string; text?: string; parts?: readonly LegalSection[]};

const chapters: readonly Chapter[] = [
  {
    title: '我们如何收集和使用您的个人信息',
    parts: [
      {
        title: '账号信息',
        text: '注册时，我们收集您的电子邮箱和昵称；您也可以添加头像。如果您使用第三方账号登录，该平台会向我们提供您的昵称、电子邮箱和头像。我们不会得到您在该平台的密码。',
      },
      {
        title: '学习信息',
        text: '我们保存您所说和所学的语言、已完成的课程、积分、连续学习天数、成就和收藏的单词，以便您在任何设备上继续学习。',
      },
      {
        title: '语音信息',
        text: '进行口语练习时，您的录音会发送至语音服务以评估发音。与人工智能导师对话时，您的语音会发送至实时房间。是否允许使用麦克风由您决定。',
      },
    ],
  },
  {
    title: '我们如何存储和保护您的个人信息',
    parts: [
      {
        title: '存储期限',
        text: '只要您的账号存在，我们就保存您的信息。您删除账号后，我们随即删除这些信息，法律另有规定的除外。',
      },
      {
        title: '存储地点',
        text: '您的信息保存在我们的服务提供商的服务器上。课程和最近的学习进度也保存在您的设备上。',
      },
      {
        title: '安全措施',
        text: '应用发送的所有信息都经过加密，只有工作需要的人员才能查看。如果发生安全事件，我们会及时告知您。',
      },
    ],
  },
  {
    title: '第三方软件组件',
    text: '以下组件用于实现应用的功能：',
    parts: components.map(describeComponent),
  },
  {title: '设备权限', text: '应用可能使用以下权限：', parts: permissions.map(describePermission)},
  {
    title: '您的权利',
    parts: [
      {title: '查看和更正', text: '您可以在个人资料页面查看和更正您的信息。'},
      {
        title: '删除账号',
        text: '您可以在个人资料页面选择“删除账号”。您的账号和学习进度将被永久删除。',
      },
      {
        title: '撤回同意',
        text: '您可以随时在系统设置中关闭权限，并在邮件中退订消息。这不影响此前已进行的处理。',
      },
    ],
  },
  {
    title: '信息的共享、转让和公开',
    text: '我们只向上述组件的提供者提供完成其工作所必需的信息，不出售您的信息，也不会在未经您同意的情况下公开您的信息，法律另有规定的除外。',
  },
  {
    title: '本地存储',
    text: '在浏览器中，Vantu 使用浏览器自身的存储保存您的进度和设置，不用于在其他网站跟踪您。您可以随时在浏览器中清除。',
  },
  {
    title: '未成年人保护',
    text: '未满 14 周岁的儿童须经监护人同意方可使用 Vantu。如果您发现孩子未经同意注册了账号，请联系我们，我们会将其删除。',
  },
  {
    title: '本政策的更新',
    text: '本政策更新后，新的内容和日期会显示在此处。如有重要变更，我们会事先在应用内告知您。',
  },
  {
    title: '如何联系我们',
    text: `如有疑问、意见或投诉，请发送邮件至 ${operator.email}。我们会在 15 个工作日内答复。`,
  },
];

function describeComponent([name, purpose, data, link]: Component): LegalSection {
  return {
    text: `• 名称：${name}\n\t使用目的：${purpose}\n\t收集的个人信息：${data}\n\t隐私政策：${link}`,
  };
}

function describePermission([name, use, canRefuse, effect]: Permission): LegalSection {
  return {
    text: `• 权限：${name}\n\t用途：${use}\n\t是否可以拒绝：${canRefuse}\n\t拒绝的影响：${effect}`,
  };
}

const numbered = chapters.map((chapter, index) => ({
  ...chapter,
  title: `${index + 1}. ${chapter.title}`,
}));

export const PRIVACY_POLICY_LIST_CHINESE: readonly LegalSection[] = [
  {
    title: 'Vantu 隐私政策',
    text: `生效日期：${LAST_UPDATE.chinese}\n更新日期：${LAST_UPDATE.chinese}`,
  },
  {
    text: 'Vantu 是一款语言学习应用。本政策说明我们收集您的哪些个人信息、为何需要这些信息，以及您如何将其删除。',
  },
  {text: '请您在使用 Vantu 之前仔细阅读本政策。点击“同意”即表示您接受本政策。'},
  {
    text: `公司名称：\t${operator.name}\n注册地址：\t${operator.registeredAddress}\n办公地址：\t${operator.officeAddress}`,
  },
  {text: `网络安全联系电话：\t${operator.telephone}\n服务时间：\t周一至周五 9:00–18:00`},
  {text: '请注意：本政策不适用于应用中链接所指向的其他网站。'},
  {title: '目录', text: numbered.map(({title}) => `\t${title}`).join('\n')},
  ...numbered.flatMap(({title, text, parts = []}) => [{title, text}, ...parts]),
];

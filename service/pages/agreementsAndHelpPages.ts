/**
 * Holds the sample texts of nine pages in Chinese and English, and turns one text into a complete
 * HTML page. An entry ties the two paths of a page to its two texts. The chosen text goes with its
 * language to renderTextPage, which makes a paragraph element of each string and passes the result
 * to renderHtmlPage for the heading, the phone layout and the footer. Content that is already HTML
 * can go to renderHtmlPage directly. No state is kept between calls: the same arguments give the
 * same page.
 */
type Text = {title: string; paragraphs: string[]};
/**
 * The language keys are the same in `paths` and beside it, so one key selects both: with 'en',
 * `paths.en` is the address of the text in `en`. Both languages are required, so an entry without
 * a translation does not compile. Paths are written out because they follow no common pattern:
 * some end in `_zh.html`, some in `-zh` without an extension, and the Chinese page about regions
 * has no language suffix at all. Within this module the name hides the global DOM type `Document`.
 */
type Document = {paths: {zh: string; en: string}; zh: Text; en: Text};

/**
 * The 18 paths all differ, so a path identifies one page and one language. The type does not check
 * this, nor that both languages have equally many paragraphs, as they do now: five each for the
 * permissions, two each for the alerts. Change both texts together, paragraph by paragraph. Some
 * sentences describe how the program behaves and must change along with it. The page about
 * regions, for example, speaks of two data centres, which matches the two worlds in Installation.
 */
export const agreementsAndHelpPages: Document[] = [
  {
    paths: {zh: '/Vantrelo/service_zh.html', en: '/Vantrelo/service_en.html'},
    zh: {
      title: '服务协议',
      paragraphs: [
        '本协议说明您与 Vantrelo 监测服务之间的约定。注册或登录即表示您同意本协议。',
        '您可以查看自己的电站、设备和告警，也可以把电站授权给他人。您应保管好自己的密码，并对账号下的操作负责。',
        '请勿干扰服务、绕过权限或上传违法内容。服务可能因维护而短暂中断，我们会尽量提前通知。',
        '您可以随时在“账号与安全”中注销账号，协议随之终止。',
      ],
    },
    en: {
      title: 'Service Agreement',
      paragraphs: [
        'This agreement is between you and the Vantrelo monitoring service. By registering or signing in you accept it.',
        'You may view your power plants, devices and alerts, and authorise others to see them. Keep your password to yourself: what happens under your account counts as done by you.',
        'Do not disturb the service, get around its permissions or upload unlawful content. Maintenance may interrupt the service for a short time; we announce it where we can.',
        'You can cancel your account at any time under "Account and security". The agreement ends with it.',
      ],
    },
  },
  {
    paths: {zh: '/Vantrelo/privacy-policy_zh.html', en: '/Vantrelo/privacy-policy_en.html'},
    zh: {
      title: '隐私政策',
      paragraphs: [
        '我们只处理提供服务所需的信息：姓名、邮箱或手机号、电站位置，以及设备上报的数据。',
        '密码只以摘要形式保存。相机、相册和位置仅在您使用相应功能时访问，并会先征得您的同意。',
        '数据保存在您所选的数据中心，仅供您本人和您授权的人查看。',
        '您可以查看、更正、导出或删除自己的信息。注销账号后，相关信息将被清除。',
      ],
    },
    en: {
      title: 'Privacy Policy',
      paragraphs: [
        'We process only what the service needs: your name, your e-mail address or mobile number, the position of your power plants and the data that your devices report.',
        'Of a password we keep a digest only. Camera, photos and position are used when you use the function that needs them, and only after you have agreed.',
        'Your data stay in the data centre that you have chosen. You see them, and those whom you authorise.',
        'You can view, correct, export or delete your information. It is erased when you cancel your account.',
      ],
    },
  },
  {
    paths: {
      zh: '/doc/multi-data-center/select-region-desc.html',
      en: '/doc/multi-data-center/select-region-desc_en.html',
    },
    zh: {
      title: '如何选择区域',
      paragraphs: [
        'Vantrelo 有两个数据中心：中国大陆和国际。账号与电站只保存在其中一个。',
        '请选择电站所在的区域。电站在中国大陆的用户选择“中国大陆”，其他用户选择“国际”。',
        '如果提示账号不存在，请换一个区域再登录。',
      ],
    },
    en: {
      title: 'How to choose your area',
      paragraphs: [
        'Vantrelo has two data centres: the Chinese mainland and International. An account and its power plants are kept in one of them.',
        'Choose the area where your power plant stands: "Chinese mainland" for plants there, "International" for all others.',
        'If the service does not know your account, try the other area.',
      ],
    },
  },
  {
    paths: {
      zh: '/Vantrelo/system-permission-application-and-usage-description_zh.html',
      en: '/Vantrelo/system-permission-application-and-usage-description_en.html',
    },
    zh: {
      title: '应用权限申请与使用说明',
      paragraphs: [
        '相机：扫描设备上的条码、拍摄电站照片。',
        '相册：选择头像和电站封面，保存检测结果。',
        '位置：在地图上标出电站，显示当地天气。',
        '蓝牙和 Wi-Fi：在现场配置数据采集器。',
        '您可以在系统设置中随时关闭这些权限，其他功能不受影响。',
      ],
    },
    en: {
      title: 'Application and use of permissions',
      paragraphs: [
        'Camera: to scan the bar code of a device and to photograph a power plant.',
        'Photos: to choose your picture or the cover of a plant, and to save test results.',
        'Position: to mark a power plant on the map and to show the weather there.',
        'Bluetooth and Wi-Fi: to set up a data logger on site.',
        'You can withdraw each permission in the settings of your phone. Everything else goes on working.',
      ],
    },
  },
  {
    paths: {
      zh: '/Vantrelo/third-party-sharing-checklist_zh.html',
      en: '/Vantrelo/third-party-sharing-checklist_en.html',
    },
    zh: {
      title: '第三方信息共享清单',
      paragraphs: [
        '地图服务：电站坐标和搜索的地址，用于显示地图和查找地点。',
        '人机验证服务：滑动验证的结果，用于防止恶意注册。',
        '消息推送服务：设备标识，用于发送告警通知。',
      ],
    },
    en: {
      title: 'Information shared with third parties',
      paragraphs: [
        'Map services: the position of a power plant and the address that you search for, to show maps and find places.',
        'Human verification: the result of the slider, to keep machines from registering.',
        'Push messages: an identifier of your device, to send you alerts.',
      ],
    },
  },
  {
    paths: {
      zh: '/Vantrelo/account-cancellation-reminder_zh.html',
      en: '/Vantrelo/account-cancellation-reminder_en.html',
    },
    zh: {
      title: '账号注销须知',
      paragraphs: [
        '注销后，账号信息、授权关系和设置将被清除，无法恢复。',
        '注销前，请删除或转移账号名下的电站。如果您是企业的超级管理员，还需清空企业的电站、设备、部门和成员。',
        '注销需要验证登录密码和发送到您邮箱或手机的验证码。',
      ],
    },
    en: {
      title: 'Notice on Account Cancellation',
      paragraphs: [
        'Cancelling clears your account, your authorisations and your settings. They cannot be brought back.',
        'Delete or hand over your power plants first. If you are the super administrator of a business, it must have no plants, devices, departments and members left.',
        'We ask for your password and for a code that we send to your e-mail address or phone.',
      ],
    },
  },
  {
    paths: {zh: '/docs/share/manual-zh', en: '/docs/share/manual-en'},
    zh: {
      title: '用户手册',
      paragraphs: [
        '创建电站：在电站列表中点击加号，填写名称、位置和装机容量。',
        '添加设备：扫描数据采集器上的条码，与它相连的设备会自动出现。',
        '授权电站：在电站的“授权”页中选择用户或企业，并指定角色。',
      ],
    },
    en: {
      title: 'User manual',
      paragraphs: [
        'Create a power plant: press the plus sign in the plant list and enter name, position and installed capacity.',
        'Add devices: scan the bar code of a data logger. The devices connected to it appear by themselves.',
        'Authorise others: choose a user or a business on the "Authorize" page of the plant, and the role they get.',
      ],
    },
  },
  {
    paths: {zh: '/docs/share/alerts-zh', en: '/docs/share/alerts-en'},
    zh: {
      title: '报警特性',
      paragraphs: [
        '告警分为提示、警告和故障三级。故障需要尽快处理。',
        '告警恢复后会自动关闭，并保留在历史记录中。',
      ],
    },
    en: {
      title: 'Alerts Features',
      paragraphs: [
        'An alert is a reminder, a warning or a fault. A fault wants attention soon.',
        'An alert closes by itself when its cause is gone, and stays in the history.',
      ],
    },
  },
  {
    paths: {zh: '/docs/share/device-library-zh', en: '/docs/share/device-library-en'},
    zh: {
      title: '通过设备库查看电站',
      paragraphs: [
        '企业设备库列出企业录入的全部设备，包括尚未加入电站的设备。',
        '打开设备，点击“所属电站”即可进入电站。',
      ],
    },
    en: {
      title: 'Viewing plants through the device library',
      paragraphs: [
        'The device library of a business lists every device it has recorded, also those that belong to no plant yet.',
        'Open a device and press its plant to go there.',
      ],
    },
  },
];

/**
 * Joins the paragraphs with line breaks, so three strings become three `p` elements, and an empty
 * list leaves a page with only its heading and footer. The language is not compared with the text:
 * it sets the `lang` attribute and the footer, where 'zh' gives the Chinese sentence and any other
 * value the English one. A Chinese text passed with 'en' would therefore get an English footer.
 * renderHtmlPage is a constant defined further down, so this function can be called only once the
 * module has been evaluated, not while the array above is being built.
 */
export const renderTextPage = (language: string, {title, paragraphs}: Text) =>
  renderHtmlPage(language, title, paragraphs.map(paragraph => `<p>${paragraph}</p>`).join('\n'));

/** Returns an HTML page with a layout for phones. */
export const renderHtmlPage = (language: string, title: string, content: string) => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
body { max-width: 40em; margin: 0 auto; padding: 16px; font: 16px/1.6 system-ui, sans-serif; color: #252b3a; }
h1 { font-size: 20px; line-height: 1.3; }
summary { padding: 12px 0; }
footer { margin-top: 32px; font-size: 13px; color: #777b88; }
</style>
</head>
<body>
<h1>${title}</h1>
${content}
<footer>${language === 'zh' ? '演示服务的示例文本。' : 'A sample text of the demonstration service.'}</footer>
</body>
</html>
`;

/** Who answers for the app. Whoever publishes it puts their own details here. */
export const operator = {
  name: 'Vantu Learning',
  registeredAddress: '1 Example Street, 10000 Example City',
  officeAddress: '1 Example Street, 10000 Example City',
  telephone: '+00 000 000 000',
  email: 'privacy@vantu.example',
  /** The website's entry in China's registry, and where it can be looked up. */
  chinaFiling: {number: '示例ICP备00000000号', registry: 'https://beian.miit.gov.cn/'},
};

export const LAST_UPDATE = {english: '1 May 2026', chinese: '2026年5月1日'};

/** What the client says before the game's texts have arrived. */
export const LoginFont = {
  // Server and connection
  tip1: '服务器正在维护，请稍后再来',
  tip3: '连接服务器失败，请检查网络后重试',
  tip4: '与服务器的连接已断开，请重新登录',
  tip5: '账号正在登录，请稍后再试',
  RELOGIN: '您的账号已在别处登录',
  SERVER_KICK: '您已被服务器请离，请重新登录',
  LOGIN_FORBIDDEN: '该账号已被封禁',
  LOGIN_SUPPER: '检测到异常工具，连接已断开',
  LOGIN_ERROR: '登录异常，请重新登录',
  loginfail: '登录失败，请刷新后重试',

  // Loading
  connct: '正在连接服务器……',
  loading: '正在加载，请耐心等待……',
  plot: '正在展开故事……',
  datafail: '游戏数据加载失败，请重新进入游戏',

  // Account
  logintip: '请输入帐号和密码',
  logintip1: '帐号或密码不正确',
  logintip2: '尝试次数过多，请稍后再试',
  logintip3: '现在登录的人太多，请稍后再试',
  logintip5: '暂时没有可以进入的服务器，请稍后再试',
  registertip: '注册成功，请登录',
  registertip1: '该帐号已被注册',
  registertip2: '帐号须以文字开头，共3至20个字母、数字或汉字',
  registertip3: '密码须为6至64位',
  registertip4: '两次输入的密码不一致',
  registertip5: '注册失败，请稍后再试',

  // Servers
  fu: '服 ',
  nearLogin: '最近登录',

  // Role
  creatfail1: '创建角色失败，请重试',
  creatfail2: '这个名字已经有人用了',
  creatfail3: '名字里有不能使用的字符',
  creatfail4: '太长了，请删掉几个字',
  creatfail5: '名字里有不合适的词语',
  creatfail6: '该网络今日创建的角色已满，请明天再来',
} as const;

// Every icon of the app: its name and its drawing. To add one, add a line.
//
// A drawing is the name of a lucide icon or of a file in own/ ("own/radio-on"), if need be followed by
// "filled" or "bold". Each name works as a glyph (<i class="iconfont iconfanhui" />), which is light enough for
// long lists, and as a symbol (<qvxIcon type="iconfanhui" />). A small tag with a text ("tag 求助") is a symbol
// only.

/** Comes with the start: what the sign-in screens show. */
export const coreIcons = {
  iconfanhui: 'chevron-left',
  iconguanbi: 'x',
  icontishi: 'info',
  iconyou: 'chevron-right',
  iconxia: 'chevron-down',
  icongou: 'check',
  iconeye: 'eye',
  iconyincang: 'eye-off',
}

/** Comes with the first screen after the sign-in. */
export const moreIcons = {
  // The bottom menu; the service names them
  'icontab-today': 'sun',
  'icontab-today-on': 'sun bold',
  'icontab-campus': 'landmark',
  'icontab-campus-on': 'landmark bold',
  'icontab-skills': 'layers',
  'icontab-skills-on': 'layers bold',
  'icontab-mentor': 'sparkles',
  'icontab-mentor-on': 'sparkles bold',
  'icontab-camps': 'tent',
  'icontab-camps-on': 'tent bold',
  'icontab-me': 'user-round',
  'icontab-me-on': 'user-round bold',

  // Actions
  iconsousuo: 'search',
  iconfenxiang: 'share-2',
  iconcaidan: 'menu',
  icongengduo: 'ellipsis',
  iconjiahao: 'plus',
  iconbianji: 'square-pen',
  iconchongmingming: 'pencil',
  iconshanchu: 'trash-2',
  iconfuzhi: 'copy',
  iconfujian: 'paperclip',
  iconlianjie: 'link',
  iconxiazai: 'download',
  iconxiangpi: 'eraser',
  iconmaikefeng: 'mic',
  icontingzhi: 'square filled',
  iconfasong: 'arrow-up',
  iconshengyin: 'volume-2',
  iconbofang: 'play filled',
  iconshezhi: 'settings',
  icontuichudenglu: 'log-out',
  iconcoldcall: 'megaphone',
  iconshoucang: 'bookmark',
  iconyishoucang: 'bookmark filled',
  icondingyue: 'bookmark',
  iconyidingyue: 'bookmark filled',

  // Arrows
  iconshang: 'chevron-up',
  iconyoujiantou: 'chevron-right',
  iconsanjiao: 'arrow-down',

  // The editor
  iconbiaotizhengwen: 'heading',
  iconjiacu: 'bold',
  iconwuxuliebiao: 'list',
  iconyouxuliebiao: 'list-ordered',
  icontupian: 'image',
  iconshangchuan: 'image-plus',
  iconshipin: 'video',

  // Marks and states
  iconaha: 'lightbulb',
  icondui: 'check',
  iconweixuanze: 'circle',
  iconyixuanze: 'own/radio-on',
  iconweiwancheng: 'circle-check',
  iconweikaishiweixuanze: 'circle-dashed',
  iconsuo: 'lock',
  iconzhiding: 'pin',
  icontuijian: 'thumbs-up',
  icontuijian2: 'thumbs-up',
  icontanhao: 'circle-alert',
  iconwenhao: 'circle-question-mark',
  iconxinxijieshi_tishi1: 'info',
  iconqiuzhu: 'tag 求助',
  'iconqiuzhu-en': 'tag Help',
  iconbianlun: 'tag 辩论',
  'iconbianlun-en': 'tag Debate',
  iconxin: 'tag 新',
  'iconxin-en': 'tag NEW',
  'iconNEW-web': 'tag NEW',
  iconshenhezhong: 'tag 审核中',
  'iconshenhezhong-en': 'tag Reviewing',
  iconweitongguo: 'tag 未通过',
  'iconweitongguo-en': 'tag Declined',

  // Talking
  icontaolun: 'message-circle',
  iconqunliao: 'messages-square',
  iconwenda: 'message-circle-question-mark',
  iconhuati: 'hash',
  iconguandianbianlun: 'scale',
  iconmeirisibian: 'scale',
  iconqun: 'users-round',
  iconshequn: 'users-round',
  iconxiaoxi: 'bell',
  iconxinfeng: 'mail-open',

  // Lessons
  iconshijian: 'clock',
  iconmulu: 'list',
  iconxuexijindu: 'chart-no-axes-column',
  iconnizhidaoma: 'chart-pie',
  iconzongjie: 'notebook-text',
  iconhexinguandian: 'target',
  iconjinengzhiyin: 'compass',
  iconshili: 'book-open-text',
  iconxiaotieshi: 'sticky-note',
  iconzhishikapian: 'gallery-vertical-end',
  iconlianxiyixia: 'pencil-ruler',
  iconpanduan: 'puzzle',
  iconsikao: 'brain',
  'icona-Group1000004789': 'brain',
  icondiaocha: 'clipboard-list',
  iconnenglibiaoqian: 'tags',

  // Camps and plans
  icontexunying: 'tent',
  iconyaoqiu: 'clipboard-check',
  iconjifen: 'star',
  iconxiaozupingyou: 'trophy',
  iconxuexijihua: 'calendar-check',
  iconxingdongjihua2: 'list-checks',

  // The user's own pages
  iconuser: 'user-round',
  iconlingdaolijifen: 'star',
  iconwodefensi: 'users-round',
  iconwodeguanzhu: 'user-round-check',
  iconhuguan: 'arrow-left-right',
  iconhuizhang: 'medal',
  iconzhengshu: 'award',
  iconxuexilishi: 'history',
  iconrili: 'calendar-days',
  iconanquan: 'shield-check',
  iconshouji: 'smartphone',
  iconyoujian: 'mail',
  iconweixin: 'own/weixin',
  iconqiehuanyuyan: 'languages',
  iconqiehuanshenfen: 'arrow-left-right',
  iconheimingdan: 'ban',
  iconzhushou: 'headset',
}

import type { Translated } from './translated';

/** The home screen, its tabs and the titles that the menu leads to. */
export const homeTranslations: Translated = {
  module: {
    continueLearningModulesTitle: ['Reprendre ma formation', 'सीखना जारी रखें', 'تابع التعلّم'],
    myModulesWithCount: [
      'Mes {term_module_n} %count%',
      'मेरे {term_module_n} %count%',
      '{term_module_n} الخاصة بي %count%',
    ],
    mySkillsWithCount: [
      'Mes {term_skill_short_n} %count%',
      'मेरे {term_skill_short_n} %count%',
      '{term_skill_short_n} الخاصة بي %count%',
    ],
    myProgramTitle: [
      'Mes {term_conditional_program_n}',
      'मेरे {term_conditional_program_n}',
      '{term_conditional_program_n} الخاصة بي',
    ],
    myJourneys: ['Mes {term_journey_n}', 'मेरी {term_journey_n}', '{term_journey_n} الخاصة بي'],
    myCertificatesTitle: ['Mes certificats', 'मेरे प्रमाणपत्र', 'شهاداتي'],
    recommendedForYou: ['Recommandé pour vous', 'आपके लिए सुझाव', 'مقترح لك'],
    trendingModulesTitle: [
      '{term_module_n} populaires',
      'लोकप्रिय {term_module_n}',
      '{term_module_n} الرائجة',
    ],
    learningPartnersTitle: ['Partenaires de formation', 'लर्निंग पार्टनर', 'شركاء التعلّم'],
    offlineModulesTitle: [
      '{term_module_n} hors ligne',
      'ऑफ़लाइन {term_module_n}',
      '{term_module_n} دون اتصال',
    ],
    hoursOfLearning: ['Heures de formation', 'सीखने के घंटे', 'ساعات التعلّم'],
    searchModule: ['Rechercher : {term_module_n}', '{term_module_1} खोजें', 'ابحث في {term_module_n}'],
    dueDateText: ['Échéance : %date%', 'नियत तिथि %date%', 'الاستحقاق %date%'],
    dueTodayText: ['À terminer aujourd’hui à %date%', 'आज %date% तक', 'الاستحقاق اليوم عند %date%'],
    noDueDateApplicable: ['Sans échéance', 'कोई नियत तिथि नहीं', 'بلا موعد استحقاق'],
    compulsoryText: ['Obligatoire', 'अनिवार्य', 'إلزامي'],
    cancelText: ['Annuler', 'रद्द करें', 'إلغاء'],
    goOffline: ['Passer hors ligne', 'ऑफ़लाइन जाएँ', 'العمل دون اتصال'],
    youAreOffline: ['Aucune connexion', 'कनेक्शन नहीं है', 'لا يوجد اتصال'],
    hodalexLearningTitle: ['Formation Hodalex', 'Hodalex लर्निंग', 'التعلّم مع Hodalex'],
    recommendedModulesTitle: [
      '{term_module_n} recommandés',
      'सुझाए गए {term_module_n}',
      '{term_module_n} المقترحة',
    ],
    openToEnroll: ['Inscription ouverte', 'नामांकन खुला है', 'التسجيل متاح'],
    infoText: ['Infos', 'जानकारी', 'معلومات'],
    goBack: ['Retour', 'वापस जाएँ', 'رجوع'],
    moocTitle: ['Cours en ligne', 'ऑनलाइन कोर्स', 'دورة إلكترونية'],
    emptyView: {
      noModulesText: ['Rien ne vous a été attribué', 'आपको अभी कुछ नहीं सौंपा गया है', 'لم يُسند إليك شيء بعد'],
      toDoListEmpty: [
        'Vous n’avez pas de {term_module_n} en attente',
        'आपका कोई {term_module_1} बाकी नहीं है',
        'لقد أكملت كل {term_module_n}',
      ],
      toDoListEmptyForFilter: [
        'Pas de {term_module_n} en attente pour ce filtre',
        'इस फ़िल्टर में कोई {term_module_1} बाकी नहीं है',
        'لا شيء يطابق هذه التصفية',
      ],
      cannotLoadModulesText: [
        'Impossible de charger vos {term_module_n}.\nRéessayez plus tard.',
        'आपके {term_module_n} लोड नहीं हो सके।\nकृपया बाद में कोशिश करें।',
        'تعذّر تحميل {term_module_n}.\nيُرجى المحاولة لاحقًا.',
      ],
      cannotLoadPage: ['Impossible de charger la page', 'पेज लोड नहीं हो सका', 'تعذّر تحميل الصفحة'],
    },
  },
  leaderBoard: {
    title: ['Classement', 'लीडरबोर्ड', 'المتصدّرون'],
    timePeriod: ['Période', 'समय अवधि', 'الفترة الزمنية'],
    fromPeriod: ['Du', 'से', 'من'],
    toPeriod: ['Au', 'तक', 'إلى'],
    fromTimePeriod: ['Début de la période', 'अवधि की शुरुआत', 'بداية الفترة'],
    toTimePeriod: ['Fin de la période', 'अवधि का अंत', 'نهاية الفترة'],
  },
  contest: {
    title: ['Badges', 'बैज', 'الشارات'],
  },
  chat: {
    title: ['Discussions', 'चैट', 'المحادثات'],
  },
  team: {
    myTeamsTitle: ['Mes {term_team_n}', 'मेरी {term_team_n}', '{term_team_n} الخاصة بي'],
  },
  journey: {
    title: ['Mon {term_journey_1}', 'मेरी {term_journey_1}', '{term_journey_n} الخاصة بي'],
  },
  explore: {
    title: ['Explorer', 'एक्सप्लोर करें', 'استكشاف'],
    recommendedModulesText: [
      '{term_module_n} recommandés',
      'सुझाए गए {term_module_n}',
      '{term_module_n} المقترحة',
    ],
  },
  calendar: {
    title: ['Calendrier', 'कैलेंडर', 'التقويم'],
  },
  notification: {
    title: ['Notifications', 'सूचनाएँ', 'الإشعارات'],
    notificationWithCount: ['Notifications (%count%)', 'सूचनाएँ (%count%)', 'الإشعارات (%count%)'],
    clearAll: ['Tout effacer', 'सभी हटाएँ', 'مسح الكل'],
  },
  liveClass: {
    joinText: ['Rejoindre', 'जुड़ें', 'انضم'],
    liveClassStartedForCourse: [
      'La session %liveClass% (« %skillName% ») vient de commencer',
      '"%skillName%" का लाइव सत्र %liveClass% अभी शुरू हुआ है',
      'بدأت للتو الجلسة المباشرة %liveClass% ضمن "%skillName%"',
    ],
    joinNowText: ['Rejoindre', 'अभी जुड़ें', 'انضم الآن'],
    liveModuleTitle: ['{term_module_n} en direct', 'लाइव {term_module_n}', '{term_module_n} المباشرة'],
  },
  mySkills: {
    myLearning: ['Ma formation', 'मेरी लर्निंग', 'تعلّمي'],
  },
  contentCollection: {
    title: ['Collection de contenus', 'सामग्री संग्रह', 'مجموعة المحتوى'],
  },
  artifact: {
    minText: ['min', 'मिनट', 'د'],
    minsText: ['min', 'मिनट', 'د'],
    hrText: ['h', 'घंटा', 'س'],
    hrsText: ['h', 'घंटे', 'س'],
  },
  activity: {
    notAvailable: ['Indisponible', 'उपलब्ध नहीं है', 'غير متاح'],
    runtime: ['Durée', 'अवधि', 'المدة'],
    question: ['Question', 'प्रश्न', 'سؤال'],
    question_n: ['Questions', 'प्रश्न', 'أسئلة'],
    page: ['Page', 'पेज', 'صفحة'],
    page_n: ['Pages', 'पेज', 'صفحات'],
    card: ['Carte', 'कार्ड', 'بطاقة'],
    card_n: ['Cartes', 'कार्ड', 'بطاقات'],
    typeNames: {
      document: ['Document', 'दस्तावेज़', 'مستند'],
      quiz: ['Quiz', 'क्विज़', 'اختبار'],
      video: ['Vidéo', 'वीडियो', 'فيديو'],
      youTubeVideo: ['Vidéo YouTube', 'YouTube वीडियो', 'فيديو YouTube'],
      assignment: ['Devoir', 'असाइनमेंट', 'واجب'],
      weblink: ['Lien web', 'वेब लिंक', 'رابط ويب'],
      interactive: ['Contenu interactif', 'इंटरैक्टिव', 'محتوى تفاعلي'],
      flashCard: ['Carte mémoire', 'फ़्लैश कार्ड', 'بطاقة تعليمية'],
    },
  },
};

import type { Translated } from './translated';

/** The home screen, its tabs and the titles that the menu leads to. */
export const homeTranslations: Translated = {
  module: {
    notStartedText: ['Non commencé', 'शुरू नहीं हुआ', 'لم يبدأ'],
    dueTomorrowText: ['À terminer demain à %date%', 'कल %date% तक', 'يستحق غدًا في %date%'],
    scheduled: ['Programmé', 'निर्धारित', 'مجدول'],
    waitListedText: ['En liste d’attente', 'प्रतीक्षा सूची में', 'في قائمة الانتظار'],
    nominatedText: ['Proposé', 'नामित', 'مرشَّح'],
    attendedOnText: ['Présent le', 'उपस्थित', 'حضرت في'],
    absentOnText: ['Absent le', 'अनुपस्थित', 'غبت في'],
    missedOn: ['Manqué le', 'छूट गया', 'فاتك في'],
    activityText: ['Activité', 'गतिविधि', 'نشاط'],
    activitiesText: ['Activités', 'गतिविधियाँ', 'أنشطة'],
    peopleCompletedText: ['personnes ont terminé', 'लोगों ने पूरा किया', 'شخصًا أكملوه'],
    unEnroll: ['Se désinscrire', 'नामांकन रद्द करें', 'إلغاء التسجيل'],
    preRequisiteText: ['Prérequis', 'पूर्व-शर्त', 'متطلب سابق'],
    pendingPreRequisiteAlertText: [
      'Terminez d’abord « %pendingModuleName% ».',
      'पहले %pendingModuleName% पूरा करें।',
      'أكمل «%pendingModuleName%» أولًا.',
    ],
    unEnrollFromModuleMessage: [
      'Vous désinscrire de « %name% » ?',
      'क्या आप %name% से नामांकन रद्द करना चाहते हैं?',
      'هل تريد إلغاء تسجيلك في «%name%»؟',
    ],
    unEnrolledSuccessMessage: ['Désinscription effectuée', 'नामांकन रद्द हो गया', 'تم إلغاء التسجيل'],
    alert: {
      selfBasedModuleLockedMessage: [
        'L’échéance était le %dueDate% à %dueDateLT% : l’accès est verrouillé.',
        'नियत तिथि %dueDate%, %dueDateLT% थी, इसलिए यह लॉक है।',
        'انتهى الموعد في %dueDate% عند %dueDateLT% وتم قفل المحتوى.',
      ],
    },
    contentConsumed: ['Contenu suivi', 'देखी गई सामग्री', 'المحتوى المُنجز'],
    contentConsumedTooltipInfoText: [
      'La somme des durées estimées, et non le temps réellement passé.',
      'यह अनुमानित अवधियों का योग है, वास्तव में बिताया गया समय नहीं।',
      'مجموع المدد التقديرية، وليس الوقت الذي قضيته فعليًا.',
    ],
    skillsEnrolled: [
      '{term_skill_short_1} en cours',
      'नामांकित {term_skill_short_1}',
      '{term_skill_short_1} المسجّلة',
    ],
    skillsEnrolled_n: [
      '{term_skill_short_n} en cours',
      'नामांकित {term_skill_short_n}',
      '{term_skill_short_n} المسجّلة',
    ],
    enrolledModulesTitle: [
      '{term_module_1} au programme',
      'नामांकित {term_module_1}',
      '{term_module_1} المسجّلة',
    ],
    enrolledModulesTitle_n: [
      '{term_module_n} au programme',
      'नामांकित {term_module_n}',
      '{term_module_n} المسجّلة',
    ],
    completedModulesWithCount: [
      'Terminé : {term_module_1}',
      'पूर्ण {term_module_1}',
      '{term_module_1} المكتملة',
    ],
    completedModulesWithCount_n: [
      'Terminé : {term_module_n}',
      'पूर्ण {term_module_n}',
      '{term_module_n} المكتملة',
    ],
    missedModulesTitle: ['Manqué : {term_module_1}', 'छूटे हुए {term_module_1}', '{term_module_1} الفائتة'],
    missedModulesTitle_n: ['Manqué : {term_module_n}', 'छूटे हुए {term_module_n}', '{term_module_n} الفائتة'],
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
    feedBackSurvey: ['Votre avis', 'आपकी राय', 'رأيك يهمّنا'],
    laterText: ['Plus tard', 'बाद में', 'لاحقًا'],
    surveyForFeedback: [
      '« %feedbackName% » attend votre réponse.',
      '"%feedbackName%" को आपके उत्तर की प्रतीक्षा है।',
      '{term_survey_1} «%feedbackName%» بانتظار ردّك.',
    ],
    surveyForFeedbackByTeacher: [
      '« %feedbackName% », de %teacherName%, attend votre réponse depuis le %launchedDate%.',
      '%teacherName% के "%feedbackName%" को %launchedDate% से आपके उत्तर की प्रतीक्षा है।',
      '{term_survey_1} «%feedbackName%» من %teacherName% بانتظار ردّك منذ %launchedDate%.',
    ],
  },
  leaderBoard: {
    leaderBoardRank: ['Rang au classement', 'लीडरबोर्ड रैंक', 'ترتيبك'],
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
    myTeams: ['Mes {term_team_n}', 'मेरी {term_team_n}', '{term_team_n} الخاصة بي'],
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
    emptyView: {
      noNotificationText: [
        'Aucune notification pour le moment.',
        'अभी कोई सूचना नहीं है।',
        'لا توجد إشعارات بعد.',
      ],
    },
    alert: {
      deleteMessage: ['Supprimer cette notification ?', 'यह सूचना हटाएँ?', 'هل تريد حذف هذا الإشعار؟'],
      clearAllNotification: [
        'Effacer toutes les notifications ?',
        'सभी सूचनाएँ हटाएँ?',
        'هل تريد مسح كل الإشعارات؟',
      ],
    },
    moduleDueDateText: [
      '%moduleName% est à terminer pour le %dueDate%',
      '%moduleName% की नियत तिथि %dueDate% है',
      'موعد استحقاق %moduleName% هو %dueDate%',
    ],
    moduleDueDateChangeText: [
      'L’échéance de %moduleName% passe au %dueDate%',
      '%moduleName% की नियत तिथि अब %dueDate% है',
      'تغيّر موعد استحقاق %moduleName% إلى %dueDate%',
    ],
    modulePublishedText: [
      '%moduleName% vous a été attribué',
      '%moduleName% आपको सौंपा गया है',
      'تم إسناد %moduleName% إليك',
    ],
    liveModuleScheduledText: [
      '%moduleName% commence %scheduledDate%',
      '%moduleName% %scheduledDate% शुरू होगा',
      'تبدأ %moduleName% %scheduledDate%',
    ],
    addedInSkillMessage: [
      'Vous avez rejoint %skillName%',
      'आपको %skillName% में जोड़ा गया है',
      'تمت إضافتك إلى %skillName%',
    ],
  },
  liveClass: {
    liveModuleInProgress: ['Séance en cours', 'सत्र जारी है', 'الجلسة جارية الآن'],
    ScheduledOn: ['Prévu le', 'निर्धारित', 'مجدول في'],
    recordingAvailable: ['Enregistrement disponible', 'रिकॉर्डिंग उपलब्ध', 'التسجيل متاح'],
    emptyView: {
      noLiveModuleScheduled: [
        'Aucune session en direct pour le moment',
        'अभी कोई लाइव सत्र नहीं है',
        'لا توجد جلسات مباشرة حاليًا',
      ],
    },
    fetchingView: {
      checkingForLiveModules: [
        'Recherche des sessions en direct',
        'लाइव सत्र खोजे जा रहे हैं',
        'جارٍ البحث عن جلسات مباشرة',
      ],
    },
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
  buzz: {
    buzzPosts: ['Publication', 'पोस्ट', 'منشور'],
    buzzPosts_n: ['Publications', 'पोस्ट', 'منشورات'],
  },
  courseCollections: {
    allCollections: ['Toutes les collections', 'सभी संग्रह', 'كل المجموعات'],
    openForAll: ['Ouvertes à tous', 'सभी के लिए', 'متاحة للجميع'],
    curatedForMe: ['Choisies pour moi', 'मेरे लिए चुने गए', 'مختارة لي'],
  },
  ojt: {
    congratulationsText: ['Félicitations !', 'बधाई हो!', 'تهانينا!'],
    ojtCompleted: ['Terminé : {term_ojt_1}', '{term_ojt_1} पूर्ण', 'اكتمل {term_ojt_1}'],
    conductedBy: ['Animé par', 'संचालक', 'بإشراف'],
    conductedOn: ['Date', 'तिथि', 'التاريخ'],
    youHaveCompleted: ['Vous avez terminé', 'आपने पूरा किया', 'لقد أكملت'],
    youHaveSuccessfullyCompleted: ['Vous avez réussi', 'आपने सफलतापूर्वक पूरा किया', 'لقد أكملت بنجاح'],
  },
  metrics: {
    score: ['Score', 'अंक', 'الدرجة'],
  },
  peopleAnalytics: {
    searchPlaceholder: ['Rechercher', 'खोजें', 'بحث'],
    viewDetails: ['Voir les détails', 'विवरण देखें', 'عرض التفاصيل'],
    pass: ['Réussi', 'उत्तीर्ण', 'ناجح'],
    fail: ['Échoué', 'अनुत्तीर्ण', 'راسب'],
    userId: ['Identifiant', 'यूज़र आईडी', 'المعرّف'],
    userName: ['Nom', 'नाम', 'الاسم'],
    enrolledReportees: [
      'Collaborateurs inscrits le %date%',
      '%date% को जुड़े सहकर्मी',
      'المرؤوسون المسجّلون في %date%',
    ],
  },
  peopleEvaluation: {
    mandatoryModuleTitle: [
      'Bonjour %username%,\nmerci de répondre à ces enquêtes obligatoires',
      'नमस्ते %username%,\nकृपया ये अनिवार्य सर्वेक्षण पूरे करें',
      'مرحبًا %username%،\nيُرجى إكمال الاستبيانات الإلزامية التالية',
    ],
    remindMeLater: ['Me le rappeler plus tard', 'बाद में याद दिलाएँ', 'ذكّرني لاحقًا'],
  },
};

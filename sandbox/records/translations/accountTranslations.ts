import type { Translated } from './translated';

/** Signing in and the side menu. */
export const accountTranslations: Translated = {
  loginView: {
    usernamePlaceholder: ['Identifiant', 'यूज़र आईडी', 'معرّف المستخدم'],
    loginIdPlaceholder: ['Identifiant ou e-mail', 'लॉगिन आईडी या ईमेल', 'المعرّف أو البريد الإلكتروني'],
    passwordPlaceholder: ['Mot de passe', 'पासवर्ड', 'كلمة المرور'],
    loginButton: ['Se connecter', 'साइन इन करें', 'تسجيل الدخول'],
    loginButtonInProgress: ['Connexion en cours', 'साइन इन हो रहा है', 'جارٍ تسجيل الدخول'],
    loginText: ['Connexion', 'लॉगिन', 'الدخول'],
    forgotCredentials: ['Identifiants oubliés ?', 'लॉगिन जानकारी भूल गए?', 'هل نسيت بيانات الدخول؟'],
    forgotPassword: ['Mot de passe oublié ?', 'पासवर्ड भूल गए?', 'هل نسيت كلمة المرور؟'],
    signInViaSSO: ['Connexion unique (SSO)', 'SSO से साइन इन करें', 'تسجيل الدخول الموحّد'],
    alert: {
      enterUsernameAndPassword: [
        'Saisissez votre identifiant et votre mot de passe',
        'कृपया अपनी यूज़र आईडी और पासवर्ड डालें',
        'يُرجى إدخال معرّف المستخدم وكلمة المرور',
      ],
      loginErrorCode1: [
        'Identifiant ou mot de passe incorrect.',
        'यूज़र आईडी या पासवर्ड सही नहीं है।',
        'معرّف المستخدم أو كلمة المرور غير صحيحة.',
      ],
      loginErrorCode6: [
        'Cet identifiant ou cet e-mail est inconnu.',
        'यह यूज़र आईडी या ईमेल नहीं मिला।',
        'لم نعثر على هذا المعرّف أو البريد الإلكتروني.',
      ],
      loginErrorCode8: [
        'Votre compte est verrouillé. Contactez votre administrateur.',
        'आपका खाता लॉक है। कृपया अपने व्यवस्थापक से संपर्क करें।',
        'حسابك مقفل. يُرجى التواصل مع المسؤول.',
      ],
      loginErrorCode9: [
        'Votre compte est désactivé. Contactez votre administrateur.',
        'आपका खाता बंद है। कृपया अपने व्यवस्थापक से संपर्क करें।',
        'حسابك معطّل. يُرجى التواصل مع المسؤول.',
      ],
      loginErrorCode15: [
        'Une erreur est survenue. Contactez votre administrateur.',
        'कुछ गड़बड़ हो गई। कृपया व्यवस्थापक से संपर्क करें।',
        'حدث خطأ ما. يُرجى التواصل مع المسؤول.',
      ],
      loginErrorCode14: [
        'Votre session a expiré. Reconnectez-vous pour continuer.',
        'आपका सत्र समाप्त हो गया है। जारी रखने के लिए फिर से लॉगिन करें।',
        'انتهت جلستك. سجّل الدخول مرة أخرى للمتابعة.',
      ],
      loginRestricted: [
        'Vous n’avez pas l’autorisation de vous connecter',
        'आपको लॉगिन करने की अनुमति नहीं है',
        'ليست لديك صلاحية تسجيل الدخول',
      ],
      loginErrorCode1ForWopicocsr: [
        'Identifiant ou mot de passe incorrect. Inscrivez-vous si vous n’avez pas encore de compte.',
        'यूज़र आईडी या पासवर्ड सही नहीं है। खाता नहीं है तो पंजीकरण करें।',
        'معرّف المستخدم أو كلمة المرور غير صحيحة. أنشئ حسابًا إن لم يكن لديك حساب.',
      ],
      loginErrorCode2: [
        'Plusieurs comptes correspondent. Contactez votre administrateur.',
        'एक से अधिक खाते मिले। कृपया व्यवस्थापक से संपर्क करें।',
        'وُجد أكثر من حساب. يُرجى التواصل مع المسؤول.',
      ],
      loginErrorCode3: [
        'Vous ne pouvez pas utiliser %appName% sur cet appareil.',
        'आपको इस डिवाइस पर %appName% चलाने की अनुमति नहीं है।',
        'لا يُسمح لك باستخدام %appName% على هذا الجهاز.',
      ],
      loginErrorCode4: [
        'Vous accédez peut-être à %appName% par un fournisseur non vérifié.',
        'शायद आप %appName% को किसी असत्यापित प्रदाता से खोल रहे हैं।',
        'ربما تستخدم %appName% من مزوّد غير موثّق.',
      ],
      loginErrorCode5: [
        'Cet appareil est déjà lié à un autre compte. Appareil : %deviceUniqueId%',
        'यह डिवाइस किसी और खाते से जुड़ा है। डिवाइस आईडी: %deviceUniqueId%',
        'هذا الجهاز مرتبط بحساب آخر. معرّف الجهاز: %deviceUniqueId%',
      ],
      loginErrorCode7: [
        'Votre compte n’a pas d’adresse e-mail. Contactez votre administrateur.',
        'आपके खाते में ईमेल नहीं है। कृपया व्यवस्थापक से संपर्क करें।',
        'لا يوجد بريد إلكتروني في حسابك. يُرجى التواصل مع المسؤول.',
      ],
      loginErrorCode10: [
        'Le système est en cours de mise à jour. Réessayez plus tard.',
        'सिस्टम अपडेट हो रहा है। कृपया बाद में कोशिश करें।',
        'يجري تحديث النظام. يُرجى المحاولة لاحقًا.',
      ],
      loginErrorCode11: [
        'Cette action est impossible avec un compte invité.',
        'अतिथि खाते से यह नहीं किया जा सकता।',
        'لا يمكن تنفيذ هذا الإجراء بحساب ضيف.',
      ],
      loginErrorCode12: [
        'Vous ne pouvez vous connecter que depuis le réseau de votre entreprise.',
        'आप केवल अपनी कंपनी के नेटवर्क से लॉगिन कर सकते हैं।',
        'يمكنك تسجيل الدخول من شبكة مؤسستك فقط.',
      ],
      loginErrorCode13: [
        'Votre mot de passe a expiré. La marche à suivre vous a été envoyée par e-mail ou SMS.',
        'आपके पासवर्ड की अवधि खत्म हो गई है। उसे बदलने के निर्देश आपके ईमेल या मोबाइल पर भेजे गए हैं।',
        'انتهت صلاحية كلمة المرور. أرسلنا خطوات تغييرها إلى بريدك أو جوّالك.',
      ],
      loginErrorCode16: [
        'Votre session a expiré. Reconnectez-vous à Nomufim, puis ouvrez l’application.',
        'आपका सत्र समाप्त हो गया है। Nomufim में फिर से लॉगिन करके ऐप खोलें।',
        'انتهت جلستك. سجّل الدخول إلى Nomufim ثم افتح التطبيق.',
      ],
      loginErrorCode16ForTajules: [
        'Votre session a expiré. Reconnectez-vous à Tajules Work, puis ouvrez l’application.',
        'आपका सत्र समाप्त हो गया है। Tajules Work में फिर से लॉगिन करके ऐप खोलें।',
        'انتهت جلستك. سجّل الدخول إلى Tajules Work ثم افتح التطبيق.',
      ],
      loginErrorCode16ForDohefe: [
        'Connectez-vous à VOROUR, puis ouvrez DEHIVIM depuis sa liste d’applications.',
        'VOROUR में लॉगिन करें, फिर ऐप सूची से DEHIVIM खोलें।',
        'سجّل الدخول إلى VOROUR ثم افتح DEHIVIM من قائمة التطبيقات.',
      ],
      failedLaunchingUrl: ['Impossible d’ouvrir l’adresse', 'पता खोला नहीं जा सका', 'تعذّر فتح العنوان'],
      urlNotAvailable: ['Adresse indisponible', 'पता उपलब्ध नहीं है', 'العنوان غير متاح'],
    },
    showPassword: ['Afficher le mot de passe', 'पासवर्ड दिखाएँ', 'إظهار كلمة المرور'],
    hidePassword: ['Masquer le mot de passe', 'पासवर्ड छिपाएँ', 'إخفاء كلمة المرور'],
  },
  login: {
    unauthorized: ['Accès refusé', 'अनुमति नहीं है', 'غير مصرّح'],
    sessionTimeout: [
      'Votre session a expiré. Reconnectez-vous pour continuer.',
      'आपका सत्र समाप्त हो गया है। जारी रखने के लिए फिर से लॉगिन करें।',
      'انتهت جلستك. سجّل الدخول مرة أخرى للمتابعة.',
    ],
    serviceUnavailable: [
      'Votre demande n’a pas abouti. Réessayez dans un instant.',
      'आपका अनुरोध पूरा नहीं हो सका। कृपया थोड़ी देर बाद कोशिश करें।',
      'تعذّر تنفيذ طلبك. يُرجى المحاولة بعد قليل.',
    ],
    somethingWentWrong: [
      'Une erreur est survenue. Contactez votre administrateur.',
      'कुछ गड़बड़ हो गई। कृपया व्यवस्थापक से संपर्क करें।',
      'حدث خطأ ما. يُرجى التواصل مع المسؤول.',
    ],
    reLogin: ['Se reconnecter', 'फिर से लॉगिन करें', 'تسجيل الدخول مجددًا'],
    goBack: ['Retour', 'वापस जाएँ', 'رجوع'],
    enterOrganizationURL: ['Adresse de votre organisation', 'संगठन का URL डालें', 'أدخل عنوان المؤسسة'],
    signInWithOrganizationAccount: [
      'Se connecter avec un compte d’organisation',
      'संगठन के खाते से साइन इन करें',
      'تسجيل الدخول بحساب المؤسسة',
    ],
  },
  drawer: {
    HomeTitle: ['Accueil', 'होम', 'الرئيسية'],
    moduleTitle: ['Mes {term_module_n}', 'मेरे {term_module_n}', '{term_module_n}'],
    courseTitle: ['Mes {term_course_n}', 'मेरे {term_course_n}', '{term_course_n} الخاصة بي'],
    skillTitle: ['Mes {term_skill_short_n}', 'मेरे {term_skill_short_n}', '{term_skill_short_n} الخاصة بي'],
    completedModulesTitle: [
      '{term_module_n} terminés',
      'पूरे किए गए {term_module_n}',
      '{term_module_n} المكتملة',
    ],
    classroomCompletion: [
      'Suivi : {term_classroom_module_n}',
      '{term_classroom_module_1} पूर्णता',
      'إتمام {term_classroom_module_n}',
    ],
    yourLearningDashboard: ['Votre tableau de bord', 'आपका लर्निंग डैशबोर्ड', 'لوحة التعلّم الخاصة بك'],
    liveNowTitle: ['En direct', 'अभी लाइव', 'مباشر الآن'],
    liveEventsTitle: ['Événements en direct', 'लाइव इवेंट', 'الفعاليات المباشرة'],
    walletTitle: ['Mon portefeuille', 'मेरा लर्निंग वॉलेट', 'محفظتي التعليمية'],
    peopleAnalyticsTitle: ['Statistiques de mon équipe', 'मेरी टीम का विश्लेषण', 'تحليلات فريقي'],
    coaching: ['Coaching', 'कोचिंग', 'التوجيه'],
    exploreTitle: ['Explorer', 'एक्सप्लोर करें', 'استكشاف'],
    profileTitle: ['Mon profil', 'मेरी प्रोफ़ाइल', 'ملفي الشخصي'],
    changeLanguage: ['Changer de langue', 'भाषा बदलें', 'تغيير اللغة'],
    chatSupport: ['Assistance', 'चैट सहायता', 'الدعم الفني'],
    certificatesEarned: ['Certificat obtenu', 'प्राप्त प्रमाणपत्र', 'شهادة مكتسبة'],
    certificatesEarned_n: ['Certificats obtenus', 'प्राप्त प्रमाणपत्र', 'الشهادات المكتسبة'],
    logoutText: ['Se déconnecter', 'लॉग आउट', 'تسجيل الخروج'],
    logoutMessage: ['Déconnexion en cours', 'लॉग आउट हो रहा है', 'جارٍ تسجيل الخروج'],
    cannotLogoutText: ['Déconnexion impossible', 'लॉग आउट नहीं हो सका', 'تعذّر تسجيل الخروج'],
    exitAlertMessage: [
      'Voulez-vous vraiment quitter ?',
      'क्या आप वाकई बाहर निकलना चाहते हैं?',
      'هل تريد الخروج بالتأكيد؟',
    ],
    alert: {
      noUpdateAvailableMessage: [
        'Aucune mise à jour disponible',
        'कोई अपडेट उपलब्ध नहीं है',
        'لا يوجد تحديث متاح',
      ],
      importantUpdate: ['Information importante', 'ज़रूरी सूचना', 'تحديث مهم'],
    },
    menu: ['Menu', 'मेन्यू', 'القائمة'],
  },
  preferredLanguagePicker: {
    title: ['Langue préférée', 'पसंदीदा भाषा', 'اللغة المفضّلة'],
  },
  termsAndConditions: {
    title: ['Conditions d’utilisation', 'नियम और शर्तें', 'الشروط والأحكام'],
    accept: ['Accepter', 'स्वीकार करें', 'أوافق'],
  },
};

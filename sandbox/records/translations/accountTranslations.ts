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

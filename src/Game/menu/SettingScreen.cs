namespace Clankdown.Game;

/// <summary>
/// The settings menu. It has seven pages: sound and graphics, languages, keys, help, about, terms, and the visitors' book.
/// Changes apply at once, and are saved when the screen is left.
/// </summary>
public sealed partial class SettingScreen : BaseScreen
{
    /// <summary>The pages of the settings.</summary>
    public enum ButtonClickType
    {
        setting,
        language,
        about,
        social,
        help,
        tc,
        keys,
    }

    const string QualityToggle = "quality_";

    static readonly string[] Tabs = ["1_setting_button", "2_language_button", "3_about_button", "4_social_button", "5_help_button", "6_tc_button", "keys_button"];

    Slider _music = null!, _soundEffects = null!;
    Toggle _damage = null!;
    bool _isOpen;

    /// <summary>The page that was shown last.</summary>
    public ButtonClickType m_CurrentSubScreen { get; private set; }

    public override void GetAllHandler()
    {
        foreach (string tab in Tabs)
            Part<Toggle>(tab).Changed = OnChange;
        _music = Part<Slider>("SliderMusic");
        _soundEffects = Part<Slider>("SliderSfx");
        _music.Changed = SetMusicVolume;
        _soundEffects.Changed = SetEffectsVolume;
        _friends = m_Center["friends"];
        _damage = Part<Toggle>("Damage");
        _damage.Changed = OnDamageChange;
        foreach (Quality quality in Enum.GetValues<Quality>())
            Part<Toggle>(QualityToggle + (int)quality).Changed = OnQualityChange;
        foreach (eLangauges language in Enum.GetValues<eLangauges>())
            Part<Button>($"{(int)language}").Pressed = LanguageChange;
        FindWindow();
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        _music.Value = SettingData.Instance.MusicVolume;
        _soundEffects.Value = SettingData.Instance.EffectsVolume;
        _damage.IsOn = SettingData.Instance.ShowsDamage;
        Part<Toggle>(QualityToggle + (int)QualityLevel.Now).IsOn = true;
        ShowLogin();
        Part<Toggle>(Tabs[0]).IsOn = true;
        Part<Label>("DeviceId_Value").Text = Installation.Id;
        ShowWindow();
        _isOpen = true;
    }

    /// <summary>Fills the page of a tab that was opened.</summary>
    public void ShowSettingSubScreen(ButtonClickType type)
    {
        m_CurrentSubScreen = type;
        switch (type)
        {
            case ButtonClickType.setting:
                ShowLogin();
                break;
            case ButtonClickType.language:
                m_Center["Language_root"].Search($"{(int)m_eSelectedLanguage}")?.Own<Toggle>().IsOn = true;
                break;
            case ButtonClickType.about:
                InfoPages.Fill(Part<ScrollView>("rootAbout").Node, "about_text1");
                break;
            case ButtonClickType.help:
                InfoPages.Fill(Part<ScrollView>("rootHelp").Node, "help_text1");
                break;
            case ButtonClickType.tc:
                InfoPages.FillWithTerms(Part<ScrollView>("rootTerms").Node);
                break;
            case ButtonClickType.keys:
                KeyList.Fill(Part<Grid>("rootKeys"));
                break;
        }
    }

    protected override void OnEnable() => HearLogin();

    protected override void OnDisable()
    {
        if (_isOpen)
            SettingData.Instance.SaveToPrefs();
        _isOpen = false;
    }

    void OnChange(Toggle tab)
    {
        if (tab.IsOn)
            ShowSettingSubScreen((ButtonClickType)tab.Node.Own<Button>().Index);
    }

    void OnDamageChange(Toggle toggle)
    {
        if (!_isOpen)
            return;

        SettingData.Instance.ShowsDamage = toggle.IsOn;
        Analytics.Send("Settings", toggle.IsOn ? "DT_On" : "DT_Off");
    }

    void OnQualityChange(Toggle toggle)
    {
        if (!_isOpen || !toggle.IsOn)
            return;

        QualityLevel.Choose((Quality)toggle.Node.Own<Button>().Index);
    }

    void LanguageChange(Node obj) => ChangeLangauge(Strings.ParseEnum(m_eSelectedLanguage, obj.Name));

    [Press("Close")] void Close() => BackButtonPressed();

    [Press("News")]
    void OpenNews() => m_MainMenuController.PushScreen(MenuScreenNames.NEWS_FEED_SYSTEM_SCREEN);

    /// <summary>Opens the makers' forum in the browser.</summary>
    [Press("VisitForums")]
    void OpenForum() => WebPage.Open(Site.Forum);

    T Part<T>(string name) where T : Component => m_Center.Search<T>(name);
}

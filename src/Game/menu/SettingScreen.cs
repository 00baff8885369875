/*
 * Connects the controls of the settings to the saved values, the window and the visitors' book.
 * OnCreate attaches the handlers once; ShowScreen then copies the current values into the controls
 * and turns on the first tab. A tab that is turned on goes through OnChange to
 * ShowSettingSubScreen, which fills its page. The window can change from outside, so OnStep
 * compares it with _shownWindow and redraws on a difference. Since showing a value can set off the
 * same handlers as the player does, those for damage and full screen ignore a value that is
 * already in force.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The settings menu. It has seven pages: sound and graphics, languages, keys, help, about, terms, and the visitors' book.
/// Changes apply at once, and are saved when the screen is left.
/// </summary>
public sealed class SettingScreen : BaseScreen
{
    /// <summary>The pages of the settings.</summary>
    public enum ButtonClickType
    {
        /// <summary>
        /// The order counts: OnChange casts the Index of a tab's button to this type, so 0 is
        /// setting, 3 is social and 6 is keys.
        /// </summary>
        setting,
        language,
        about,
        social,
        help,
        tc,
        keys,
    }

    const string QualityToggle = "quality_";
    const string Size = "window_";

    /// <summary>
    /// Node names of the tabs. ShowScreen opens the first; which page a tab fills depends on its
    /// button's Index, not on its position here.
    /// </summary>
    static readonly string[] Tabs = ["1_setting_button", "2_language_button", "3_about_button", "4_social_button", "5_help_button", "6_tc_button", "keys_button"];

    (bool IsFull, Vector2 Size) _shownWindow;

    /// <summary>
    /// Looked up at first use and then kept, as are the three controls below.
    /// </summary>
    Slider MusicSlider => field ??= Part<Slider>("SliderMusic");
    Slider EffectsSlider => field ??= Part<Slider>("SliderSfx");
    Toggle Damage => field ??= Part<Toggle>("Damage");
    Toggle FullScreen => field ??= Part<Toggle>("FullScreen");
    Node Friends => Node["friends"];

    protected override void OnCreate()
    {
        foreach (string tab in Tabs)
            Part<Toggle>(tab).Changed = OnChange;
        MusicSlider.Changed = VolumeSetting.SetMusic;
        EffectsSlider.Changed = VolumeSetting.SetEffects;
        Damage.Changed = OnDamageChange;
        // The node's name ends in the number of the enum value, so renumbering Quality would
        // connect the wrong buttons or find none. Each handler captures its own quality.
        foreach (Quality quality in Enum.GetValues<Quality>())
            Part<Button>(QualityToggle + (int)quality).Pressed = _ => QualityLevel.Choose(quality);
        // Language buttons are named by the bare number of their enum value.
        foreach (eLangauges language in Enum.GetValues<eLangauges>())
            Part<Button>($"{(int)language}").Pressed = _ => LanguageSetting.Choose(language);
        FindWindow();
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        MusicSlider.Value = Saved.Settings.MusicVolume;
        EffectsSlider.Value = Saved.Settings.EffectsVolume;
        Damage.IsOn = Saved.Settings.ShowsDamage;
        // Turns on only the toggle of the current quality. The choice itself hangs on the button's
        // Pressed, not on this toggle.
        Part<Toggle>(QualityToggle + (int)QualityLevel.Now).IsOn = true;
        ShowLogin();
        Part<Toggle>(Tabs[0]).IsOn = true;
        Part<Label>("DeviceId_Value").Text = Installation.Id;
        ShowWindow();
    }

    /// <summary>Fills the page of a tab that was opened.</summary>
    public void ShowSettingSubScreen(ButtonClickType type)
    {
        // A type without a case, such as social, needs nothing filled in when its tab opens.
        switch (type)
        {
            case ButtonClickType.setting:
                ShowLogin();
                break;
            case ButtonClickType.language:
                // If the saved language has no node here, nothing is marked.
                Node["Language_root"].Search($"{(int)LanguageSetting.Saved}")?.Own<Toggle>().IsOn = true;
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
                InfoPages.FillKeys(Part<Grid>("rootKeys"));
                break;
        }
    }

    protected override void OnEnable() => Hear(VisitorsBook.Signed, Welcome);

    protected override void OnDisable() => Saved.Settings.SaveToPrefs();

    void OnChange(Toggle tab)
    {
        // The tab that is turned off reports a change too; only the opened one is filled.
        if (tab.IsOn)
            ShowSettingSubScreen((ButtonClickType)tab.Node.Own<Button>().Index);
    }

    void OnDamageChange(Toggle toggle)
    {
        // ShowScreen sets this toggle from the saved value. Without this check, that could be
        // noted in the statistics as a choice of the player.
        if (toggle.IsOn == Saved.Settings.ShowsDamage)
            return;

        Saved.Settings.ShowsDamage = toggle.IsOn;
        Statistics.Note("Settings", toggle.IsOn ? "DT_On" : "DT_Off");
    }

    [Press("Close")] void Close() => BackButtonPressed();
    [Press("News")] void OpenNews() => MainMenuContoller.Open<NewsFeedScreen>();

    /// <summary>Opens the makers' forum in the browser.</summary>
    [Press("VisitForums")] void OpenForum() => WebPage.Open(Site.Forum);

    /// <summary>
    /// Searches below "Center" only, so a control placed elsewhere on the screen is not found this
    /// way.
    /// </summary>
    T Part<T>(string name) where T : Component => Node["Center"].Find<T>(name);


    // Full screen, and the size of the window. Both can also change while this page is open, by a key or by dragging the window's border.

    void FindWindow()
    {
        FullScreen.Changed = OnFullScreenChange;
        // Ends at the first number without a node: if window_2 were missing, window_3 would get no
        // handler.
        for (int i = 0; Search(i) is { } choice; i++)
            choice.Own<Button>().Pressed = ChooseSize;
    }

    void OnFullScreenChange(Toggle toggle)
    {
        // ShowWindow sets the toggle from the window's state; the check keeps that from setting
        // the window once more.
        if (toggle.IsOn != GameWindow.IsFullScreen)
            GameWindow.IsFullScreen = toggle.IsOn;
    }

    /// <summary>
    /// The button's Index must match the position in Choices, the same position by which ShowWindow
    /// labels the nodes.
    /// </summary>
    static void ChooseSize(Node choice) => GameWindow.Resize(GameWindow.Choices[choice.Own<Button>().Index]);

    protected override void OnStep()
    {
        // Compares mode and size together, so leaving full screen is noticed even if the size
        // stays the same.
        if (_shownWindow != (GameWindow.IsFullScreen, App.Current.Host.Window))
            ShowWindow();
    }

    void ShowWindow()
    {
        // Noted first, so that OnStep sees no difference afterwards and does not redraw at every
        // step.
        _shownWindow = (GameWindow.IsFullScreen, App.Current.Host.Window);
        FullScreen.IsOn = _shownWindow.IsFull;
        IReadOnlyList<Vector2> sizes = GameWindow.Choices;
        Node.Search("window_sizes")?.On = sizes.Count > 1;         // nothing to choose on a small monitor
        for (int i = 0; Search(i) is { } choice; i++)
        {
            // Nodes beyond the available sizes are hidden: with three sizes and five nodes,
            // window_3 and window_4 go off. The check below also keeps sizes[i] within its range.
            choice.On = i < sizes.Count;
            if (!choice.On)
                continue;
            choice.Find<Label>("Label").Text = GameWindow.NameOf(sizes[i]);
            // Nothing is marked in full screen, nor when the border was dragged to a size that is
            // not among the choices.
            choice.Own<Toggle>().IsOn = !_shownWindow.IsFull && sizes[i] == _shownWindow.Size;
        }
    }

    /// <summary>
    /// Null for a number without a node, which is what ends the loops above.
    /// </summary>
    Node? Search(int size) => Node["Center"].Search(Size + size);


    // The visitors' book (log in). Signing it for the first time pays a robot.

    [Press("FaceBookButton")]
    void LogInOrOut()
    {
        if (VisitorsBook.IsSigned)
            VisitorsBook.Leave();
        else
            VisitorsBook.Sign();
        // Redraws after both signing and leaving, since the label, the friends and the portraits
        // depend on IsSigned.
        ShowLogin();
    }

    void ShowLogin()
    {
        // The offer disappears once the saved flag says that the first login is done; leaving the
        // book does not touch the flag here.
        Part<Label>("LabelGetFree").Node.On = !Saved.Settings.DoneFB_Login;
        Part<Label>("LabelLogin").Term = VisitorsBook.IsSigned ? "logout_text" : "login_text";
        Friends.On = VisitorsBook.IsSigned;
        if (VisitorsBook.IsSigned)
            ShowFriends();
    }

    /// <summary>Shows the portraits of all who have signed.</summary>
    void ShowFriends()
    {
        Grid faces = Friends.All<Grid>(off: true).Single();
        foreach (var (i, robot) in VisitorsBook.Visitors.Index())
        {
            // Takes an existing face or, past the last one, a copy of the first, so the grid must
            // never be without children.
            Node face = faces.Node.Children.ElementAtOrDefault(i) ?? faces.Node.Children[0].Copy(faces.Node);
            face["sketch"].On = true;
            face.Find<Sprite>("art").Name = robot;
        }
        // Comes after the loop, so that the copied faces are placed as well.
        faces.Reposition();
    }

    void Welcome()
    {
        PopUpController.Note("success_text", Presents.WelcomeVisitor());
        ShowLogin();
    }


    // deletes all progress, after two questions

    [Press("7_deleteaccount_button")]
    void DeleteAccount()
    {
        // The request to delete hangs on the second question, which is only asked when the first
        // is answered with delete.
        AskToDelete("delete_title", "delete_message", isDeleteFirst: true, AskAgain);

        static void AskAgain() => AskToDelete("delete_again_title", "delete_again_message", isDeleteFirst: false, FreshStart.Request);
    }

    /// <param name="isDeleteFirst">Whether the left button deletes. The second question swaps them, in case the player clicks without reading.</param>
    static void AskToDelete(string title, string message, bool isDeleteFirst, Action agreed)
    {
        PopUpButton delete = new(Texts.Capitals("delete_text"), Agrees: true, Press: agreed);
        // Carries no action, and is the main button in both questions, whichever side it stands
        // on.
        PopUpButton keep = new(Texts.Capitals("keep_text"), IsMain: true);
        PopUpController.Ask(title, Texts.Of(message), isDeleteFirst ? [delete, keep] : [keep, delete]);
    }
}

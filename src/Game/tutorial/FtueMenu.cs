using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The onboarding in the menu: shows the current <see cref="MenuLesson"/>, over the pages, and later what <see cref="RivalAlerts"/> explain.
/// Each has a node of its name, below it the window's anchors, and there its parts.
/// </summary>
public sealed class FtueMenu : Component
{
    /// <summary>The parts of a lesson: what Wren says, the control that it is about, and a hand that points at a control of the page.</summary>
    public const string Line = "Line", Control = "Control", Pointer = "Pointer";

    const int Raised = 250;             // lifts a panel of the page above the dark

    readonly List<Panel> _lit = [];
    Node[] _lessons = [];

    /// <summary>That of the loaded menu; null in a fight.</summary>
    public static FtueMenu? InScene => Node.Named(nameof(FtueMenu))?.Get<FtueMenu>();

    /// <summary>All that is shown.</summary>
    internal Node Hints => Node["Hints"];

    Node Bg => Hints["transparentBg"];
    internal StoreHand ShopHands => Hints.Find<StoreHand>("StoreHand");
    Node PricePointer => Hints["gold_buy_button_anim"];
    Node ListPointer => Hints["OpenQuests/TopLeft/Pointer"];
    TweenPosition HandCard => Hints.Find<TweenPosition>("HandCard");
    Sprite BlankRobot => HandCard.Node.Own<Sprite>();

    /// <summary>Begins the current lesson: opens its page, and lets Wren speak.</summary>
    public void ShowLesson()
    {
        Cancel(ShowPointer);
        if (MenuLesson.Now is not { } lesson || MainMenuContoller.Instance is not { } menu)
            return;

        if (lesson.Page is { } page)
            menu.StartAt(page);             // the lesson says where Escape leads
        if (!lesson.WaitsForPage)
            Speak(lesson);
        if (lesson.OnPageAfter > 0)
            After(lesson.OnPageAfter, () => UsePage(lesson));
        else
            UsePage(lesson);
    }

    /// <summary>A page has stopped moving, so that Wren can speak.</summary>
    public void PageReady()
    {
        if (MenuLesson.Now is { WaitsForPage: true, Page: { } page } lesson && page.IsInstanceOfType(MainMenuContoller.Instance?.Page))
            Speak(lesson);
    }

    void UsePage(MenuLesson lesson)
    {
        if (Course.IsAt(lesson.Id) && MainMenuContoller.Instance is { } menu)
            lesson.OnPage?.Invoke(menu, this);
    }

    /// <summary>Shows only this lesson's line.</summary>
    void Speak(MenuLesson lesson)
    {
        Show($"{lesson.Id}", Line, alone: true);
        Bg.On = lesson.Dimmed != Dimmed.Never;
    }

    /// <summary>Shows an explanation, and darkens the page, except for what it is about. <see cref="HideMenuFtue"/> ends it.</summary>
    public void Explain(string name, IEnumerable<Panel> lit)
    {
        Show(name, Line, alone: true);
        Bg.On = true;
        _lit.AddRange(lit);
        _lit.ForEach(panel => panel.Depth += Raised);
    }

    /// <summary>Called when a line is complete. Shows what the player can do now.</summary>
    void TypingFinished()
    {
        if (MenuLesson.Now is not { } lesson)
            return;

        Show($"{lesson.Id}", Control);
        After(lesson.PointerAfter, ShowPointer);
        if (lesson.Dimmed != Dimmed.Always)
            HideBG();
    }

    void ShowPointer()
    {
        if (MenuLesson.Now is { } lesson)
            Show($"{lesson.Id}", Pointer);
    }

    /// <summary>Shows a part of a lesson or explanation, and no other one.</summary>
    /// <param name="alone">Whether to hide its other parts.</param>
    public void Show(string lesson, string part, bool alone = false)
    {
        foreach (Node root in _lessons)
            root.On = root.Name == lesson;
        foreach (Node shown in _lessons.Where(root => root.On).SelectMany(PartsOf))
        {
            if (shown.Name == part)
            {
                shown.On = true;
                shown.All<TypeEffect>(off: true).FirstOrDefault()?.Enabled = true;
            }
            else if (alone)
            {
                shown.On = false;
            }
        }
    }

    /// <summary>Covers the screen of works with an evening scene at the beginning of the tutorial.</summary>
    public void BeginEvening()
    {
        Node evening = Hints["Evening"];
        evening.Parent!.On = evening.Children.First().On = true;
    }

    /// <summary>Hides all that is shown.</summary>
    public void HideMenuFtue()
    {
        Cancel(ShowPointer);
        foreach (Node lesson in _lessons)
            lesson.On = false;
        _lit.ForEach(panel => panel.Depth -= Raised);
        _lit.Clear();
        HideBG();
    }

    /// <summary>Removes the dimming, so that the menu can be used again.</summary>
    public void HideBG() => Bg.On = false;

    /// <summary>Shows a hand that drags the robot which has just been bought.</summary>
    public void SetHandCard(Vector3 from, Vector3 to)
    {
        PlayerGameData saved = Saved.Game;
        BlankRobot.Name = $"{saved.OwnedRobotCardNameList.Except(saved.m_PlayerRobotTeam).First()}";
        HandCard.From = from;
        HandCard.To = to;
        HandCard.Node.Replay();
    }

    protected override void OnCreate()
    {
        _lessons = [.. Hints.Children.Where(child => child != Bg.Parent)];
        foreach (Button button in Node.All<Button>(off: true))
            button.IsNext = true;
        foreach (Node part in _lessons.SelectMany(PartsOf))
            part.On = false;
    }

    protected override void OnEnable() => Hear(TypeEffect.Finished, TypingFinished);

    /// <summary>
    /// Hides all while the list of quests or a new robot covers the screen, and the dragging hand while the player drags a card.
    /// Keeps two pointers at their buttons, whose positions depend on the window.
    /// </summary>
    protected override void OnLateStep()
    {
        Hints.On = Array.Exists(_lessons, lesson => lesson.On) && QuestMenuController.Instance?.AnyPanelOpened() != true && NewRobotPresentation.Now == null;
        if (!Hints.On)
            return;

        if (HandCard.Enabled)
            HandCard.Node.On = !UIDragDropItemCard.isBusy;
        Node? list = QuestMenuController.Instance?.Node.Search("QuestButtonImage");
        list?.Get<Button>()?.IsNext = Course.IsAt(Lesson.OpenQuests);
        Follow(ListPointer, list);
        PointAtPrice();
    }

    /// <summary>Points at the price while it is visible.</summary>
    void PointAtPrice()
    {
        if (!PricePointer.Parent!.Active || MainMenuContoller.Instance?.Screen<ShowCaseScreen>() is not { } showcase)
            return;

        PricePointer.On = showcase.ShowsPrice && !PopUpController.IsOpen;
        Follow(PricePointer, showcase.Node.Search("2_gold_buy"));
    }

    static void Follow(Node pointer, Node? button)
    {
        if (pointer.Active && button?.All<HitBox>().FirstOrDefault() is { } box)
            pointer.World = new(box.Middle, 0);
    }

    [Press("SecFtueTransBgBtn")] void TapToContinue() => MainMenuContoller.Instance?.Screen<PreFightScreen>().Node.Own<RivalAlerts>().TapToContinue();
    [Press("Fightbutton")] void FtueFightButtonPressed() => MainMenuContoller.Instance?.Node.Own<WayToFight>().Begin(Career.FightAt(Career.Playing));
    [Press("button_store")] void FtueShopButtonPressed() => MenuLesson.Did(Lesson.GoToShop);
    [Press("EditButton")] void FtueEditButtonPressed() => MenuLesson.Did(Lesson.OpenTeam);
    [Press("button_back")] void FtueEditBackButtonPressed() => MainMenuContoller.Instance?.BackButtonPressed();

    static IEnumerable<Node> PartsOf(Node lesson) => lesson.Children.SelectMany(anchor => anchor.Children);
}

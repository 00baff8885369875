namespace Clankdown.Game;

/// <summary>
/// A lesson of the tutorial in the menu: Wren says a line, then the control that it is about is shown, and a hand points at it.
/// Each is named after what the player is to do, and so is its node in content/screens/FtueMenu.xml, which has all that it shows.
/// Pages only report what the player has done, with <see cref="Did"/>; the table says what follows.
/// </summary>
/// <param name="PointerAfter">Seconds from the end of her line until the hand points.</param>
/// <param name="Next">The lesson that follows when the player has done it.</param>
/// <param name="Back">The lesson that follows when the player leaves the page instead.</param>
/// <param name="Fight">The fight of the first ladder that comes next.</param>
/// <param name="Page">The page that opens for it.</param>
/// <param name="WaitsForPage">Whether Wren only speaks when the page has stopped moving.</param>
/// <param name="Dimmed">How long the page is dark, and cannot be used.</param>
/// <param name="OnPage">What it does with the page.</param>
/// <param name="OnPageAfter">Seconds until then, if the page's cards have to stop moving first.</param>
public sealed record MenuLesson(Lesson Id, Lesson Next, float PointerAfter = 1,
    Lesson? Back = null, int? Fight = null, Type? Page = null, bool WaitsForPage = false, Dimmed Dimmed = Dimmed.Never,
    Action<MainMenuContoller, FtueMenu>? OnPage = null, float OnPageAfter = 0)
{
    static readonly MenuLesson[] All =
    [
        new(Lesson.FirstFight, Next: Lesson.LightBlow, Fight: 0, Page: typeof(TierSelectScreen), WaitsForPage: true, Dimmed: Dimmed.Always, OnPage: BeginEvening),
        // here come those in the ring (RingLesson.cs)
        new(Lesson.FirstReward, Next: Lesson.OpenQuests, Page: typeof(FightRewardScreen), WaitsForPage: true),

        new(Lesson.OpenQuests, Next: Lesson.GoToShop, Fight: 1, Page: typeof(PreFightScreen), WaitsForPage: true, Dimmed: Dimmed.DuringLine),
        new(Lesson.GoToShop, Next: Lesson.ChooseRobot, Page: typeof(PreFightScreen), Dimmed: Dimmed.DuringLine, OnPage: (menu, _) => menu.Screen<UserDataScreen>().FreeCorner()),
        new(Lesson.ChooseRobot, Next: Lesson.BuyRobot, Back: Lesson.GoToShop, Page: typeof(ShopScreen), OnPage: TapAtRecommended, OnPageAfter: 1),
        new(Lesson.BuyRobot, Next: Lesson.OpenTeam, Back: Lesson.ChooseRobot),

        new(Lesson.OpenTeam, Next: Lesson.PutRobotIntoTeam, Fight: 1, Page: typeof(PreFightScreen)),
        new(Lesson.PutRobotIntoTeam, Next: Lesson.LeaveTeam, Back: Lesson.OpenTeam, Page: typeof(EditTeamScreen), OnPage: ShowDrag, OnPageAfter: 0.5f),
        new(Lesson.LeaveTeam, Next: Lesson.SecondFight, PointerAfter: 0.1f, OnPage: (menu, _) => menu.Screen<EditTeamScreen>().DeactiveColliders(), OnPageAfter: 0.5f),

        new(Lesson.SecondFight, Next: Lesson.Over, Fight: 1, Page: typeof(PreFightScreen)),
    ];

    /// <summary>The current lesson; null in the ring and after the tutorial.</summary>
    public static MenuLesson? Now => Array.Find(All, lesson => Course.IsAt(lesson.Id));

    /// <summary>The player has done what a lesson asks for. If it is the current one, the next one begins, and the answer is true.</summary>
    public static bool Did(Lesson lesson)
    {
        if (!Course.IsAt(lesson) || Now is not { } done)
            return false;

        Course.LessonDone.Send(lesson);
        Course.Begin(done.Next);
        return true;
    }

    /// <summary>The player has collected a fight's reward. The next lesson is saved at once, but only begins when the menu goes on.</summary>
    public static void DidFight()
    {
        if (Now is not { Id: Lesson.FirstReward or Lesson.SecondFight } done)
            return;

        FtueController.Instance.StopTalking();
        if (done.Next == Lesson.Over)
        {
            Course.Now.End();
            PromotionalDeals.Instance.RefreshDeals();
        }
        else
        {
            Course.Now.Lesson = done.Next;
        }
    }

    /// <summary>The player goes back from a page. Returns whether a lesson has chosen the next one.</summary>
    public static bool GoBack()
    {
        FtueController.Instance.StopTalking();
        if (Now?.Back is not { } before)
            return Did(Lesson.LeaveTeam);       // the lesson that asks the player to go back

        Course.Begin(before);
        return true;
    }

    /// <summary>Begins the current chapter again: after a launch, or a fight.</summary>
    public static void BeginChapter()
    {
        Lesson first = LessonPlace.At(Course.Now.Lesson.Chapter);
        bool hasNewRobot = PlayerGameData.Instance.OwnedRobotCardNameList.Count > PlayerGameData.TeamSize;
        if (first == Lesson.OpenQuests && hasNewRobot)       // one is enough
            first = Lesson.OpenTeam;
        Course.Begin(first);
    }

    /// <summary>Called when a page has stopped moving, so that Wren can speak.</summary>
    public static void PageReady()
    {
        if (Now is { WaitsForPage: true, Page: { } page } lesson && page.IsInstanceOfType(MainMenuContoller.Instance?.Page))
            FtueController.Instance.m_FtueMenu?.Begin(lesson);
    }

    static void BeginEvening(MainMenuContoller menu, FtueMenu hints)
    {
        menu.Screen<TierSelectScreen>().PlayUnlockAnimation();
        hints.BeginEvening();
    }

    static void TapAtRecommended(MainMenuContoller menu, FtueMenu hints)
    {
        Node shop = menu.Screen<ShopScreen>().Node;
        hints.TapAt([.. ShopLesson.RecommendedPlaces(shop)]);
    }

    /// <summary>Shows how to drag the first card of the list to the second slot of the team.</summary>
    static void ShowDrag(MainMenuContoller menu, FtueMenu hints)
    {
        if (menu.Screen<EditTeamScreen>().WayIntoTeam is var (card, place))
            hints.SetHandCard(card, place);
    }
}

/// <summary>How long a lesson keeps the page below dark.</summary>
public enum Dimmed
{
    Never,
    DuringLine,
    Always,
}

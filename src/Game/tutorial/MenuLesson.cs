namespace Clankdown.Game;

/// <summary>
/// A lesson of the tutorial in the menu: Wren says a line, then the control that it is about is shown, and a hand points at it.
/// Each is named after what the player is to do, and so is its node in content/screens/FtueMenu.xml, which has all that it shows.
/// Pages only report what the player has done, with <see cref="Did"/>; the next lesson follows by itself.
/// </summary>
/// <param name="Page">The page that opens for it.</param>
/// <param name="WaitsForPage">Whether Wren only speaks when the page has stopped moving.</param>
/// <param name="Dimmed">How long the page is dark, and cannot be used.</param>
/// <param name="LeadsBack">Whether the lesson before follows again when the player leaves the page.</param>
/// <param name="PointerAfter">Seconds from the end of her line until the hand points.</param>
/// <param name="OnPage">What it does with the page.</param>
/// <param name="OnPageAfter">Seconds until then, if the page's cards have to stop moving first.</param>
public sealed record MenuLesson(Lesson Id, Type? Page = null, bool WaitsForPage = false, Dimmed Dimmed = Dimmed.Never,
    bool LeadsBack = false, float PointerAfter = 1, Action<MainMenuContoller, FtueMenu>? OnPage = null, float OnPageAfter = 0)
{
    static readonly MenuLesson[] All =
    [
        new(Lesson.FirstFight, typeof(TierSelectScreen), WaitsForPage: true, Dimmed.Always, OnPage: BeginEvening),
        // here come those in the ring (RingLesson.cs)
        new(Lesson.FirstReward, typeof(FightRewardScreen), WaitsForPage: true),

        new(Lesson.OpenQuests, typeof(PreFightScreen), WaitsForPage: true, Dimmed.DuringLine),
        new(Lesson.GoToShop, typeof(PreFightScreen), Dimmed: Dimmed.DuringLine, OnPage: (menu, _) => menu.Bar.FreeCorner()),
        new(Lesson.ChooseRobot, typeof(ShopScreen), LeadsBack: true, OnPage: (menu, hints) => hints.ShopHands.TapAt(ShopLesson.RecommendedPlaces(menu.Screen<ShopScreen>().Node)), OnPageAfter: 1),
        new(Lesson.BuyRobot, LeadsBack: true),

        new(Lesson.OpenTeam, typeof(PreFightScreen)),
        new(Lesson.PutRobotIntoTeam, typeof(EditTeamScreen), LeadsBack: true, OnPage: ShowDrag, OnPageAfter: 0.5f),
        new(Lesson.LeaveTeam, PointerAfter: 0.1f, OnPage: (menu, _) => menu.Screen<EditTeamScreen>().DeactiveColliders(), OnPageAfter: 0.5f),

        new(Lesson.SecondFight, typeof(PreFightScreen)),
    ];

    /// <summary>The current lesson; null in the ring and after the tutorial.</summary>
    public static MenuLesson? Now => Array.Find(All, lesson => Course.IsAt(lesson.Id));

    public static void Begin(Lesson lesson)
    {
        Course.Now.Lesson = lesson;
        FtueMenu.InScene?.ShowLesson();
    }

    /// <summary>Begins the current chapter again: after a launch, or a fight.</summary>
    public static void BeginChapter()
    {
        Lesson first = Course.Now.ChapterStart;
        bool hasNewRobot = Saved.Game.OwnedRobotCardNameList.Count > PlayerGameData.TeamSize;
        if (first == Lesson.OpenQuests && hasNewRobot)       // one is enough
            first = Lesson.OpenTeam;
        Career.Choose(new(0, 0, Fight: first == Lesson.FirstFight ? 0 : 1));
        Begin(first);
    }

    /// <summary>
    /// The menu opens: the lessons follow the career. After the first won fight comes its reward, then the shop. Whoever has won the second one, or has
    /// come further, needs no more of them.
    /// </summary>
    public static void CatchUp()
    {
        if (!Course.IsActive)
            return;

        CareerPlace first = default, second = first.Next;
        bool isPaid = FightRewardSystem.Instance.UnpaidWin == null;
        if (Career.Reached >= new CareerPlace(0, 1) || (Career.IsFightWon(second) && isPaid))
            Course.Now.End();
        else if (Career.IsFightWon(first) && Course.Now.Lesson <= Lesson.FirstReward)
            Course.Now.Lesson = isPaid ? Lesson.OpenQuests : Lesson.FirstReward;
    }

    /// <summary>The player has done what a lesson asks for. If it is the current one, the next one begins, and the answer is true.</summary>
    public static bool Did(Lesson lesson)
    {
        if (!Course.IsAt(lesson))
            return false;

        TaskStatistics.NoteLesson(lesson);
        Begin(lesson + 1);
        return true;
    }

    /// <summary>The player has collected a fight's reward. The next lesson is saved at once, but only begins when the menu goes on.</summary>
    public static void DidFight()
    {
        if (Now is not { Id: Lesson.FirstReward or Lesson.SecondFight } done)
            return;

        FtueMenu.InScene?.HideMenuFtue();
        if (done.Id == Lesson.FirstReward)
        {
            Course.Now.Lesson = Lesson.OpenQuests;
            return;
        }
        Course.Now.End();
        PromotionalDeals.Instance.RefreshDeals();
    }

    /// <summary>The player goes back from a page. Returns whether a lesson has chosen the next one.</summary>
    public static bool GoBack()
    {
        FtueMenu.InScene?.HideMenuFtue();
        if (Now is not { LeadsBack: true } lesson)
            return Did(Lesson.LeaveTeam);       // the lesson that asks the player to go back

        Begin(lesson.Id - 1);
        return true;
    }

    static void BeginEvening(MainMenuContoller menu, FtueMenu hints)
    {
        menu.Screen<TierSelectScreen>().PlayUnlockAnimation();
        hints.BeginEvening();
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

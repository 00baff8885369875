namespace Clankdown.Tests;

public sealed class ChallengePrefightTests : CardTest
{
    [Fact]
    public void The_next_rivals_are_dealt_with_the_side_up_that_all_cards_show()
    {
        Categories challenges = Categories.Instance;
        Globals.CurrentGameMode = eGameModes.CHALLENGES;
        challenges.m_VisibleCategories = challenges.GetVisibleCategories();
        challenges.GetActiveCategory()!.UpdateVisibleGroups();
        ChallengePrefs.ModifyChFtRecord(challenges.GetActiveChallengeData()!.m_skey, 0, 0);
        Open(MenuScreenNames.CHALLENGE_PREFIGHT_SCREEN);
        Assert.Equal((3, 0), Seen());

        Press(Shown("flipButton"));
        Run(30);
        Press(Shown("Right"));
        Assert.Equal((0, 3), Seen());

        static (int Robots, int Supports) Seen() => (Count<RobotCardHandler>(), Count<PrefightSupportCardHandler>());

        static int Count<T>() where T : Component => Shown("OpponentGrid_1").All<T>().Count(card => card.Node.Scale.X == 1);
    }
}

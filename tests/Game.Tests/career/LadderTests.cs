using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class LadderTests : MenuTest
{
    static PlayerGameData Game => PlayerGameData.Instance;

    /// <summary>Two fights of the second ladder are won; the player presses the first.</summary>
    [Theory]
    [InlineData("Left_Btn", "0 0", PREFIGHT_SCREEN)]
    [InlineData("Right_Btn", "1 2", LADDER_SELECTION_SCREEN)]
    public void A_ladder_left_halfway_begins_anew_if_the_player_wants_that(string answer, string place, string screen)
    {
        (Game.m_PlayingLadder, Game.m_UnlockedLadder, Game.m_CurrentFight, Game.m_LastFightOfLastUnlockedLaddder) = (1, 1, 2, 2);
        Game.m_TauntData.SetLadderElement(0, 1, 1);
        Menu.PushScreen(LADDER_SELECTION_SCREEN);
        Run(60);
        Press(Card(0));
        Run(60);
        Press(answer);
        Run(60);
        Assert.Equal((place, screen), ($"{Game.m_PlayingLadder} {Game.m_CurrentFight}", Menu.CurrentScreenName));
    }

    [Fact]
    public void Of_a_closed_ladder_the_foreman_says_so()
    {
        Game.m_TauntData.SetLadderElement(0, 0, 1);
        Menu.PushScreen(LADDER_SELECTION_SCREEN);
        Run(60);
        Press(Card(1));
        Run(30);
        Assert.Equal(LADDER_SELECTION_SCREEN, Menu.CurrentScreenName);
        Assert.True(Node.Named("TauntPanel")!.Active);
    }

    Node Card(int ladder) => App.Top.All<LadderScreen>().Single().Node.Find($"Bottom/Tier/Grid_bottom/Ladder_{ladder + 1}/MainImage")!;
}

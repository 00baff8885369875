namespace Clankdown.Tests;

public sealed class OlderCareerTests : GameTest
{
    static GameProgressionController Career => GameProgressionController.Instance;

    [Fact]
    public void The_old_object_still_leads_through_a_ladder()
    {
        PlayerGameData game = Start();
        (game.m_MaxTierCompleted, game.m_UnlockedTier, game.m_UnlockedLadder, game.m_LastFightOfLastUnlockedLaddder) = (0, 1, 1, 0);
        (game.m_PlayingTier, game.m_PlayingLadder, game.m_CurrentFight) = (0, 1, 1);
        Career.UpdateCurrentLadderData(0);
        Career.SetupPlayerAndOppontRobotcardInfo(0);

        Assert.Equal((0, 0, 0), (Career.CurrentTierNumber, Career.CurrentLadderNumber, Career.CurrentFightNumber));
        Assert.Equal((new CareerPlace(1, 1), new CareerPlace(0, 0), 0), (game.Reached, game.Playing, game.LastLit));
        Assert.Equal(2, Career.m_objCurrentLadderOpponentTeamList.Count);
        Assert.Single(Career.GetOpponentSupportCardList(eRobotCardName.ronin)!);
        ChosenFight.Now.Mode = eGameModes.EXHIBITION;
        Assert.False(Career.IsGameModifierPresent(eGameModifiers.TEAM_INCREASE_SPP));
        Assert.True(Career.AreGameModifiersPresent());
    }
}

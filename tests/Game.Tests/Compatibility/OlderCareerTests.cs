/*
 * Drives today's career through the older objects: PlayerGameData, GameProgressionController and
 * Globals. Their fields have to read and write the state in Career and Fights, so a test sets one
 * side and looks at the other. A fight's old status is worked out from how the last fight ended,
 * the mode and the place in the career.
 */
using Clankdown.Compatibility;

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
        // Both calls get 0 although ladder 1 and fight 1 were set above, so the zeros below show
        // that they moved the place.
        Career.UpdateCurrentLadderData(0);
        Career.SetupPlayerAndOppontRobotcardInfo(0);

        Assert.Equal((0, 0, 0), (Career.CurrentTierNumber, Career.CurrentLadderNumber, Career.CurrentFightNumber));
        // The unlocked tier and ladder arrive as Reached, the played ones as Playing.
        Assert.Equal((new CareerPlace(1, 1), new CareerPlace(0, 0), 0), (game.Reached, game.Playing, game.LastWorksWon));
        Assert.Equal(2, Career.m_objCurrentLadderOpponentTeamList.Count);
        Assert.Single(Career.GetOpponentSupportCardList(eRobotCardName.ronin)!);
        Assert.True(Career.AreGameModifiersPresent());
        // The list is indexed by the modifier's own number. A new entry there must reach the
        // chosen fight, whose clock then stops at 60.
        Career.m_objGameModifiersList[(int)eGameModifiers.COUNT_DOWN_TIMER] = new() { gameModifier = eGameModifiers.COUNT_DOWN_TIMER, param = 60 };
        Assert.Equal(60, new MatchClock(Fights.Chosen!).Limit);
        Globals.CurrentGameMode = eGameModes.EXHIBITION;
        // The fight chosen is still the same, but in an exhibition the ladder's modifiers do not
        // count.
        Assert.False(Career.IsGameModifierPresent(eGameModifiers.TEAM_INCREASE_SPP));
    }

    /// <summary>In the small tables, works have a ladder of two fights and one of a single fight.</summary>
    [Theory]
    [InlineData(eGameModes.LADDER, "0 0 0", FightEnd.Won, eFightEndStatus.FIGHT_COMPLETED)]
    [InlineData(eGameModes.LADDER, "0 0 1", FightEnd.Won, eFightEndStatus.LADDER_COMPLETED)]
    [InlineData(eGameModes.LADDER, "8 1 0", FightEnd.Won, eFightEndStatus.TIER_COMPLETED)]
    [InlineData(eGameModes.LADDER, "0 0 1", FightEnd.Lost, eFightEndStatus.FIGHT_LOSE)]
    [InlineData(eGameModes.LADDER, "0 0 0", FightEnd.TimeUp, eFightEndStatus.FIGHT_LOSE)]
    [InlineData(eGameModes.LADDER, "0 0 0", FightEnd.Left, eFightEndStatus.FIGHT_QUIT)]
    [InlineData(eGameModes.EXHIBITION, "0 0 1", FightEnd.Won, eFightEndStatus.FIGHT_COMPLETED)]
    [InlineData(eGameModes.CHALLENGES, "0 0 1", FightEnd.Won, eFightEndStatus.CHALLENGE_FIGHT_OVER)]
    public void The_old_status_also_names_what_a_fight_completed(eGameModes mode, string place, FightEnd end, eFightEndStatus status)
    {
        Start();
        // Works, ladder and fight, from 0. "0 0 1" is the second and last fight of a ladder, so a
        // win completes the ladder. "8 1 0" is the single fight of the second ladder, so a win
        // completes the whole tier. In an exhibition the place makes no difference.
        int[] at = [.. place.Split(' ').Select(int.Parse)];
        Fights.Chosen = Rules.Career.FightAt(Rules.Career.Playing = new(at[0], at[1], at[2]));
        SampleFights.Exhibit();
        Globals.CurrentGameMode = mode;
        Fights.Last = new(Fights.Chosen!) { End = end };
        Assert.Equal(status, Globals.m_eFightEndStatus);

        // Changes the status first, so that the second check tests the setter and not what was
        // there already.
        Globals.m_eFightEndStatus = eFightEndStatus.NONE;
        Globals.m_eFightEndStatus = status;
        Assert.Equal(status, Globals.m_eFightEndStatus);
    }
}

/*
 * Checks the report that a fight keeps of blows landed, missed, suffered and ending in a knockout.
 * Blow sets up one exchange at a fixed distance and lets it finish, so that the entries come one
 * after the other. The report belongs to the current Teams and must be fetched after Fight, which
 * builds a new one.
 */
using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class FightAnalysisTests : FightTest
{
    [Fact]
    public void What_the_player_does_is_counted()
    {
        Fight("bubbles", "bubbles kawaii");
        FightAnalysisData fight = Teams.Report;
        Blow(Player, eCharacterState.LP1);
        Blow(Player, eCharacterState.HP1);
        Rival.state = eCharacterState.GetIn;                // nobody can be hit on the way in
        Blow(Player, eCharacterState.LP1);
        Rival.state = eCharacterState.Stance;
        Assert.Empty(fight.Suffered(RingMoment.Landed));
        Blow(Rival, eCharacterState.LP1);
        Assert.Equal([eCharacterState.LP1, eCharacterState.HP1], fight.Done(RingMoment.Landed).Select(blow => blow.Move));
        // The distance was right and only the rival's state prevented the hit, so the miss counts
        // as one within reach.
        Assert.Equal((eCharacterState.LP1, true), fight.Done(RingMoment.Missed).Select(blow => (blow.Move, blow.WasInReach)).Single());
        Assert.Equal(eCharacterState.LP1, fight.Suffered(RingMoment.Landed).Single().Move);
        Assert.Equal(0, fight.Specials);

        Rival.m_objHealthSystem.CurrentHealth = 0.35f * Rival.m_objHealthSystem.MaxHealth;
        Player.specialMeter.FillToMax();
        new Order(IsRivals: false, eCharacterState.SP1).Give();
        Until(() => fight.Specials == 1);
        // The rival had 35 % when the special was given, and the entry still says 0.35: it holds
        // the health before the damage.
        Assert.Equal(0.35f, fight.Done(RingMoment.Landed).Last().OnHealth, 0.01f);
    }

    /// <summary>Challenges ask for the move, and for the health that the player has left.</summary>
    [Theory]
    [InlineData(eCharacterState.LP1)]
    [InlineData(eCharacterState.HP1)]
    [InlineData(eCharacterState.SP1)]
    [InlineData(eCharacterState.SP2)]
    [InlineData(eCharacterState.SP3)]
    public void It_is_known_what_a_rival_has_fallen_to_and_how_close_it_was(eCharacterState move)
    {
        Fight("bubbles", "bubbles kawaii");
        Player.m_objHealthSystem.CurrentHealth = Player.m_objHealthSystem.MaxHealth * 0.6f;
        // With one point left, any of the moves knocks the rival out. The second robot of its team
        // then takes over, which ends the wait below.
        Rival.m_objHealthSystem.CurrentHealth = 1;
        new Order(IsRivals: false, move).Give();
        Until(() => Teams.Opponents.Current == 1);
        RingEvent last = Assert.Single(Teams.Report.Done(RingMoment.KnockedOut));
        Assert.Equal(move, last.Move);
        Assert.Equal(0.6f, last.ByHealth, 0.01f);
    }

    void Blow(AnimationController attacker, eCharacterState blow)
    {
        // The rival is placed in front of the player whoever attacks, since only the distance
        // between them matters.
        Rival.Node.World = Player.Node.World + 1.6f * Player.Node.Forward;      // the last blow has pushed it away
        attacker.SetState(blow, 0);
        Run(25);
        Until(() => Player.state == eCharacterState.Stance);
        Run(20);
    }
}

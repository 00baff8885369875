using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class FightAnalysisTests : FightTest
{
    [Fact]
    public void What_the_player_does_is_counted()
    {
        Fight("bubbles", "bubbles kawaii");
        FightAnalysisData analysis = Teams.Report;
        Blow(Player, eCharacterState.LP1);
        Blow(Player, eCharacterState.HP1);
        Rival.state = eCharacterState.GetIn;                // nobody can be hit on the way in
        Blow(Player, eCharacterState.LP1);
        Rival.state = eCharacterState.Stance;
        Assert.Equal(0, analysis[Tally.BlowsTaken]);
        Blow(Rival, eCharacterState.LP1);
        Assert.Equal((1, 1, 1, 1), (analysis[Tally.LightBlows], analysis[Tally.HeavyBlows], analysis[Tally.LightMisses], analysis[Tally.BlowsTaken]));

        Assert.Equal((100, 0), (analysis.Rival.HealthAtSpecials[0], analysis.Specials));
        foreach (float share in (float[])[0.35f, 0.6f])
        {
            Rival.m_objHealthSystem.CurrentHealth = share * Rival.m_objHealthSystem.MaxHealth;
            Teams.Reporter.CountSpecial(0);
        }
        Assert.Equal(35, analysis.Rival.HealthAtSpecials[0], 0.1f);
        Assert.Equal((2, 2), (analysis[Tally.FirstSpecials], analysis.Specials));

        foreach (float share in (float[])[0.8f, 0.2f])
        {
            Player.m_objHealthSystem.CurrentHealth = share * Player.m_objHealthSystem.MaxHealth;
            Teams.Reporter.CountOut(Rival);
        }
        Assert.Equal([0.8f, 0.2f], analysis.Beaten.Select(rival => MathF.Round(rival.PlayersHealth, 2)));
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
        Rival.m_objHealthSystem.CurrentHealth = 1;
        new Order(IsRivals: false, move).Give();
        Until(() => Teams.Opponents.Current == 1);
        FightAnalysisData fight = Teams.Report;
        BeatenRival beaten = Assert.Single(fight.Beaten);
        Assert.Equal((move, false), (beaten.By, beaten.WasLast));
        Assert.Equal(0.6f, beaten.PlayersHealth, 0.01f);
    }

    void Blow(AnimationController attacker, eCharacterState blow)
    {
        Rival.Node.World = Player.Node.World + 1.6f * Player.Node.Forward;      // the last blow has pushed it away
        attacker.SetState(blow, 0);
        Run(25);
        Until(() => Player.state == eCharacterState.Stance);
        Run(20);
    }
}

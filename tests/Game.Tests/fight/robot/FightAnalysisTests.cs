using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class FightAnalysisTests : FightTest
{
    [Fact]
    public void What_the_player_does_is_counted()
    {
        Fight("bubbles", "bubbles kawaii");
        FightAnalysisData analysis = FightAnalysisData.Instance;
        Blow(Player, eCharacterState.LP1);
        Blow(Player, eCharacterState.HP1);
        Rival.state = eCharacterState.GetIn;                // nobody can be hit on the way in
        Blow(Player, eCharacterState.LP1);
        Rival.state = eCharacterState.Stance;
        Assert.True(analysis.IsNoDamageTaken());
        Blow(Rival, eCharacterState.LP1);
        Assert.Equal((1, 1, 1, false),
            (analysis.GetTotalLightAttackUsed(), analysis.GetTotalHeavyAttackUsed(), analysis.GetTotalLightMissed(), analysis.IsNoDamageTaken()));

        Assert.True(analysis.IsOppHealthRemainingSPSatisfy(100, 0));
        Assert.False(analysis.IsOppHealthRemainingSPSatisfy(99, 0));
        foreach (float share in (float[])[0.35f, 0.6f])
        {
            Rival.m_objHealthSystem.CurrentHealth = share * Rival.m_objHealthSystem.MaxHealth;
            analysis.SetSpecialPerformed(1, 100 * Teams.Opponents.InRing.Health);
        }
        Assert.True(analysis.IsOppHealthRemainingSPSatisfy(35.1f, 0));
        Assert.Equal((2, false), (analysis.GetSpecialMoveOnePerformed(), analysis.IsFightWithoutSpecial()));

        foreach (float share in (float[])[0.8f, 0.2f])
        {
            Player.m_objHealthSystem.CurrentHealth = share * Player.m_objHealthSystem.MaxHealth;
            analysis.KnockDown(eCharacterState.HP3, 100 * Teams.Players.InRing.Health);
        }
        Assert.True(analysis.IsPlayerHealthRemainingSatisfy(79.9f));
    }

    /// <summary>Challenges ask for the move, and for the health that the player has left.</summary>
    [Theory]
    [InlineData(eCharacterState.LP1, true, false, false, false, false)]
    [InlineData(eCharacterState.HP1, false, true, false, false, false)]
    [InlineData(eCharacterState.SP1, false, false, true, false, false)]
    [InlineData(eCharacterState.SP2, false, false, false, true, false)]
    [InlineData(eCharacterState.SP3, false, false, false, false, true)]
    public void It_is_known_what_a_rival_has_fallen_to_and_how_close_it_was(eCharacterState move, params bool[] known)
    {
        Fight("bubbles", "bubbles kawaii");
        Player.m_objHealthSystem.CurrentHealth = Player.m_objHealthSystem.MaxHealth * 0.6f;
        Rival.m_objHealthSystem.CurrentHealth = 1;
        new Order(IsRivals: false, move).Give();
        Until(() => Teams.Opponents.Current == 1);
        FightAnalysisData fight = FightAnalysisData.Instance;
        bool[] told = [fight.m_bLPUsedFinishOPP, fight.m_bHPUsedFinishOPP,
            fight.m_bSpecialOneUsedFinishOPP, fight.m_bSpecialTwoUsedFinishOPP, fight.m_bSpecialThreeUsedFinishOPP];
        Assert.Equal(known, told);
        Assert.Equal((true, false), (fight.IsPlayerHealthRemainingSatisfy(59), fight.IsPlayerHealthRemainingSatisfy(61)));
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
